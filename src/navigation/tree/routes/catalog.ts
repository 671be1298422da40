import { sizeGuideTexts } from '@/localization/texts/sizeGuideTexts';

import type { RootStackTable } from '../../routeTable';
import { standIn } from './standIns';

declare module '@/navigation/routeParams' {
  interface RootStackRoutes {
    ProductDetailsScreen: { productId: number; productName?: string };
    SizeGuideScreen: { productId: number };
  }
}

export const catalogRoutes: RootStackTable<'ProductDetailsScreen' | 'SizeGuideScreen'> = {
  ProductDetailsScreen: { screen: standIn, needsParams: true },
  SizeGuideScreen: { screen: standIn, needsParams: true, options: () => ({ title: sizeGuideTexts.navTitle }) },
};
