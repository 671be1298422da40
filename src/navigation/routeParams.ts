/* eslint-disable @typescript-eslint/no-empty-object-type */

/**
 * The parameters of every route that can be gone to, or undefined. Each feature adds its routes beside its
 * route table:
 *
 *     declare module '@/navigation/routeParams' {
 *       interface RootStackRoutes { SizeGuideScreen: { productId: number } }
 *     }
 */
export interface RootStackRoutes {}
export interface HomeTabRoutes {}
export interface ShopTabRoutes {}
export interface ClassicCheckoutRoutes {}
export interface NewCheckoutRoutes {}
/** Routes above everything else, the main stack among them. */
export interface MainRoutes {}

/** The navigation library takes types only, no interfaces. */
type ParamsOf<Routes> = { [Name in keyof Routes]: Routes[Name] };

export type RootStackParams = ParamsOf<RootStackRoutes>;
export type HomeTabParams = ParamsOf<HomeTabRoutes>;
export type ShopTabParams = ParamsOf<ShopTabRoutes>;
export type ClassicCheckoutParams = ParamsOf<ClassicCheckoutRoutes>;
export type NewCheckoutParams = ParamsOf<NewCheckoutRoutes>;
export type MainParams = ParamsOf<MainRoutes>;

/** A page within a navigator that is itself a route: opened in place of the navigator's first, or alone. */
export type NestedTarget = { screen: string; params?: object } | { state: { routes: { name: string }[] } };

/** What follows the route's name in a call that opens it. */
export type ParamsArgument<Params> = undefined extends Params ? [params?: Params] : [params: Params];

/** A route of the main stack with its parameters. */
export type RouteTarget = {
  [Name in keyof RootStackParams]: { name: Name; params: RootStackParams[Name] };
}[keyof RootStackParams];
