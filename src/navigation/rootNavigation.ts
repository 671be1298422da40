import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { ParamListBase } from '@react-navigation/native';

import type { HomeTabParams, MainParams, ParamsArgument, RootStackParams } from './routeParams';

/** The navigation as a whole, for code that belongs to no screen. Nothing here fails before there is one. */
export const rootNavigationRef = createNavigationContainerRef<ParamListBase>();

type AppParams = RootStackParams & HomeTabParams & MainParams;

/** Goes to a route: back to it when it is open, else to a new one. */
export function rootNavigate<Name extends keyof AppParams>(
  name: Name,
  ...[params]: ParamsArgument<AppParams[Name]>
): void {
  if (rootNavigationRef.isReady()) rootNavigationRef.dispatch(CommonActions.navigate(name, params));
}

/** Goes back to the screen before, if there is one. */
export function goBack(): void {
  if (rootNavigationRef.isReady() && rootNavigationRef.canGoBack()) rootNavigationRef.goBack();
}

/** Opens a route on top of the main stack, also when it is open already. */
export function rootNavigationPush<Name extends keyof RootStackParams>(
  name: Name,
  ...[params]: ParamsArgument<RootStackParams[Name]>
): void {
  if (!rootNavigationRef.isReady()) return;
  const top = rootNavigationRef.getRootState();
  // A page above the main stack would hide the new one.
  if (top?.index) rootNavigationRef.dispatch({ ...StackActions.popToTop(), target: top.key });
  rootNavigationRef.dispatch(StackActions.push(name, params));
}

/** The route that is looked at, the innermost one. */
export const getCurrentRouteData = () =>
  rootNavigationRef.isReady() ? rootNavigationRef.getCurrentRoute() : undefined;

/** "" before there is a route. */
export const getCurrentRouteName = (): string => getCurrentRouteData()?.name ?? '';

export const getCurrentRouteOptions = () =>
  rootNavigationRef.isReady() ? rootNavigationRef.getCurrentOptions() : undefined;

/** Calls for the route that is open, and whenever what is open changes. */
export function followRoutes(listener: () => void): () => void {
  const stop = rootNavigationRef.addListener('state', listener);
  // The first route may have opened before anybody followed.
  if (rootNavigationRef.isReady()) listener();
  return stop;
}
