import { createNavigatorFactory, StackRouter, useNavigationBuilder } from '@react-navigation/native';
import type { ReactNode } from 'react';

function PlainNavigator({ children }: { children: ReactNode }) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, { children });
  const { key } = state.routes[state.index]!;
  return <NavigationContent>{descriptors[key]!.render()}</NavigationContent>;
}

/** Shows the top route of a stack and nothing else: no header, no motion that a test would wait for. */
export const PlainStack = createNavigatorFactory(PlainNavigator)();
