import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { ParamListBase } from '@react-navigation/native';

import type { HomeTabParams, MainParams, ParamsArgument, RootStackParams } from './routeParams';

/** Navigation for code outside screens. These functions do nothing before the navigation is mounted. */
export const rootNavigationRef = createNavigationContainerRef<ParamListBase>();

type AppParams = RootStackParams & HomeTabParams & MainParams;

/** Navigates to a route. If it is already open, goes back to it. */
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

/** Opens a route on top of the main stack, even if it is already open below. */
export function rootNavigationPush<Name extends keyof RootStackParams>(
  name: Name,
  ...[params]: ParamsArgument<RootStackParams[Name]>
): void {
  if (!rootNavigationRef.isReady()) return;
  const top = rootNavigationRef.getRootState();
  // A page above the main stack would cover the new one.
  if (top?.index) rootNavigationRef.dispatch({ ...StackActions.popToTop(), target: top.key });
  rootNavigationRef.dispatch(StackActions.push(name, params));
}

/** The focused route of the innermost navigator. */
export const getCurrentRouteData = () =>
  rootNavigationRef.isReady() ? rootNavigationRef.getCurrentRoute() : undefined;

/** "" before there is a route. */
export const getCurrentRouteName = (): string => getCurrentRouteData()?.name ?? '';

export const getCurrentRouteOptions = () =>
  rootNavigationRef.isReady() ? rootNavigationRef.getCurrentOptions() : undefined;

/** Calls the listener for the current route, and whenever the navigation state changes. */
export function followRoutes(listener: () => void): () => void {
  const stop = rootNavigationRef.addListener('state', listener);
  // The first route may already be open.
  if (rootNavigationRef.isReady()) listener();
  return stop;
}
