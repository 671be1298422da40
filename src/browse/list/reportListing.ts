import { createBranchUniversalObject, logBranchEvent } from '@/platform/deepLinks';
import type { ListingEntry } from '@/catalog/model/types';

/** How many products stand for a list. */
const REPORTED_PRODUCTS = 3;

const describeProduct = ({ id, price }: ListingEntry) =>
  createBranchUniversalObject({
    canonicalIdentifier: String(id),
    properties: { contentMetadata: { sku: String(id), price: String(price), quantity: 1 } },
  });

type View = { entries: readonly ListingEntry[]; categories: string; contextType?: string };

/** Reports the shown products to the deep-link service, in the background. */
export async function logViewItems({ entries, categories, contextType = '' }: View): Promise<void> {
  try {
    const contentItems = await Promise.all(entries.slice(0, REPORTED_PRODUCTS).map(describeProduct));
    const params = { customData: { categories, contextType } };
    await logBranchEvent({ eventName: 'ViewItems', params, contentItems });
  } catch {
    // Only marketing campaigns need this event.
  }
}
