import { createNavigationContainerRef } from '@react-navigation/native';
import type { ParamListBase } from '@react-navigation/native';

export const rootNavigationRef = createNavigationContainerRef<ParamListBase>();

/** The focused route's name, "" before there is one. */
export const getCurrentRouteName = (): string =>
  (rootNavigationRef.isReady() && rootNavigationRef.getCurrentRoute()?.name) || '';
