import type { ShopGroup, ShopListing } from './shopLayouts';

/** The pages within a tab of the shop. */
declare module '@/navigation/routeParams' {
  interface ShopTabRoutes {
    ShopByCategoriesScreen: { groups: ShopGroup[] };
    AllBrandsScreen: { listings: ShopListing[] };
    ShopTabSubcategoryScreen: { parentListing: ShopListing };
  }
}
