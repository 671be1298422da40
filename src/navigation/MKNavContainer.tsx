import { NavigationContainer } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';

import { rootNavigationRef } from './rootNavigation';

export const MKNavContainer = ({ children }: PropsWithChildren) => (
  <NavigationContainer ref={rootNavigationRef}>{children}</NavigationContainer>
);
