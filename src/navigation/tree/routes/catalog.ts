import { sizeGuideTexts } from '@/localization/texts/sizeGuideTexts';

import type { RootStackTable } from '../../createRouteStack';
import { lazyScreen } from '../../lazyScreen';

export type CatalogRoutes = {
  ProductDetailsScreen: { productId: number; productName?: string };
  SizeGuideScreen: { productId: number };
};

export const catalogRoutes: RootStackTable<CatalogRoutes> = {
  ProductDetailsScreen: {
    screen: lazyScreen(
      async () => (await import('@/catalog/productPage/ProductDetailsScreen')).ProductDetailsScreen,
    ),
    needsParams: true,
    // The screen sets the rest of its header.
    options: () => ({ title: '' }),
  },
  SizeGuideScreen: {
    screen: lazyScreen(async () => (await import('@/catalog/sizeGuide/SizeGuideScreen')).SizeGuideScreen),
    needsParams: true,
    options: () => ({ title: sizeGuideTexts.navTitle }),
  },
};
