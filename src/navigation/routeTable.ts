import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';

import type { RootStackParams } from './routeParams';
import type { LazyScreen } from './lazyScreen';

type RootStackRoute<Params> = {
  screen: LazyScreen | ComponentType;
  /** What the route's header and behaviour have beyond the defaults of the stack. */
  options?: (params: Params) => StackNavigationOptions;
  // Links from outside may name a route, and open only those that need nothing more.
} & (undefined extends Params ? { needsParams?: false } : { needsParams: true });

/** The routes that a feature adds to the main stack. */
export type RootStackTable<Name extends keyof RootStackParams> = {
  [Key in Name]: RootStackRoute<RootStackParams[Key]>;
};
