import { sizeGuideTexts } from '@/localization/texts/sizeGuideTexts';

import { lazyScreen } from '../../lazyScreen';
import type { RootStackTable } from '../../routeTable';

declare module '@/navigation/routeParams' {
  interface RootStackRoutes {
    ProductDetailsScreen: { productId: number; productName?: string };
    SizeGuideScreen: { productId: number };
  }
}

export const catalogRoutes: RootStackTable<'ProductDetailsScreen' | 'SizeGuideScreen'> = {
  ProductDetailsScreen: {
    screen: lazyScreen(
      async () => (await import('@/catalog/productPage/ProductDetailsScreen')).ProductDetailsScreen,
    ),
    needsParams: true,
    // The screen sets the rest of its header.
    options: () => ({ headerTitle: '' }),
  },
  SizeGuideScreen: {
    screen: lazyScreen(async () => (await import('@/catalog/sizeGuide/SizeGuideScreen')).SizeGuideScreen),
    needsParams: true,
    options: () => ({ title: sizeGuideTexts.navTitle }),
  },
};
