import { createContentParser } from '../content/createContentParser';
import { readField, readList, readListing, readTallImage, readText } from '../content/readers';
import type { CMSImage, ListingReference } from '../content/readers';
import type { ContentComponent } from '../content/requests';

/** A row of a list, under the label that editors gave it. */
export interface ShopListing extends Pick<ListingReference, 'listingType' | 'listingId'> {
  listingLabel: string;
  slug?: string;
}

interface ShopTileData extends ListingReference {
  label: string;
  /** Height by width. */
  image: CMSImage;
}

export interface ShopSection {
  title: string;
  data: ShopTileData[];
}

export interface ShopGroup {
  groupLabel: string;
  listings: ShopListing[];
}

interface ShopTab {
  routeName: string;
  tabLabel: string;
}

/** One tab at the top of the shop, told apart by the way in which it shows its links. */
export type ShopTabLayout = ShopTab &
  (
    | { name: 'mobileShopTabColumnListLayout'; sections: ShopSection[] }
    | { name: 'mobileShopTabSectionListLayout'; groups: ShopGroup[] }
    | { name: 'mobileShopTabListLayout'; listings: ShopListing[] }
  );

const readTab = (component: ContentComponent): ShopTab => ({
  routeName: readText(component, 'routeName'),
  tabLabel: readText(component, 'tabLabel'),
});

const componentFromShopTile = (component: ContentComponent): ShopTileData => ({
  ...readListing(readField(component, 'setOrCategoryOrCuratedSelection'), [
    'slug',
    'curatedSelection',
    'category',
  ]),
  label: readText(component, 'title'),
  image: readTallImage(component, 'image'),
});

const componentFromShopTabColumnLayout = (component: ContentComponent): ShopSection => ({
  title: readText(component, 'tabLabel'),
  data: readList(component, 'mobileShopTiles').map(componentFromShopTile),
});

const componentFromShopTabColumnListLayout = (component: ContentComponent): ShopTabLayout => ({
  ...readTab(component),
  name: 'mobileShopTabColumnListLayout',
  sections: readList(component, 'mobileShopTabColumnLayoutSection').map(componentFromShopTabColumnLayout),
});

function groupedRow(component: ContentComponent): ShopListing {
  const { listingType, listingId, slug } = readListing(component, ['slug', 'category']);
  return { listingLabel: component.name ?? '', listingType, listingId, slug };
}

const componentFromShopTabSectionListLayout = (component: ContentComponent): ShopTabLayout => ({
  ...readTab(component),
  name: 'mobileShopTabSectionListLayout',
  groups: readList(component, 'mobileProductSetGroups').map(group => ({
    groupLabel: readText(group, 'groupLabel'),
    listings: readList(group, 'setsOrCategories').map(groupedRow),
  })),
});

/** Plain lists know no slugs. */
function plainRow(component: ContentComponent): ShopListing {
  const { listingType, listingId } = readListing(component, ['category']);
  return { listingLabel: component.name ?? '', listingType, listingId };
}

const componentFromShopTabListLayout = (component: ContentComponent): ShopTabLayout => ({
  ...readTab(component),
  name: 'mobileShopTabListLayout',
  listings: readList(component, 'setsOrCategories').map(plainRow),
});

/** The shop's tabs, by the editors' names for their layouts. */
export const parseShopCMSDataToComponentData = createContentParser<ShopTabLayout>({
  mobileShopTabColumnListLayout: componentFromShopTabColumnListLayout,
  mobileShopTabSectionListLayout: componentFromShopTabSectionListLayout,
  mobileShopTabListLayout: componentFromShopTabListLayout,
});

/** The pages within a tab of the shop. */
export type ShopTabParams = {
  ShopByCategoriesScreen: { groups: ShopGroup[] };
  AllBrandsScreen: { listings: ShopListing[] };
  ShopTabSubcategoryScreen: { parentListing: ShopListing };
};
