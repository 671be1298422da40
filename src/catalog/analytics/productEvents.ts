import { logEventWithParams } from '@/analytics/events';
import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { createBranchUniversalObject, logBranchEvent } from '@/platform/deepLinks';

import type { Product, ProductDetails } from '../model/types';
import { getFirebasePDPItemEventParams } from './itemParams';

/** A tap on a tile that opens the product; `tapContext` names where the tile was. */
export function logProductTap(product: Product, tapContext = 'Product Tap'): void {
  const params = getFirebasePDPItemEventParams(product);
  const [{ item_id: productId, item_brand: brand, item_name: productName }] = params.items;
  logEventWithParams('productTap', { productId, brand, productName, tapContext });
  void safelyLogFirebase(() => firebaseAnalytics.logViewItem(params), 'logProductTap');
}

async function logBranchView({ result, price }: ProductDetails) {
  const id = String(result.id);
  const formattedPrice = price?.formattedPriceWithoutCurrency ?? '';
  const content = await createBranchUniversalObject({
    canonicalIdentifier: id,
    properties: { contentMetadata: { sku: id, price: formattedPrice, quantity: 1 } },
  });
  await logBranchEvent({
    eventName: 'ViewItem',
    params: { customData: { name: result.shortDescription, number: id, price: formattedPrice } },
    contentItems: content,
  });
}

/** Logs the first view of a product page, in the background. */
export async function logProductView(details: ProductDetails): Promise<void> {
  void safelyLogFirebase(
    () => firebaseAnalytics.logViewItem(getFirebasePDPItemEventParams(details)),
    'logProductView',
  );
  await logBranchView(details).catch(() => undefined);
}
