import { createBranchUniversalObject, openBranchURL } from '@/platform/deepLinks';
import { pushService } from '@/platform/push';
import { getTimeStamp, setOneSignalTags } from '@/platform/push/tags';
import type { NotificationData } from '@/platform/push/types';

type Tags = Record<string, string | undefined>;

/** A link that the app makes for itself, and the parameters that it will bring. */
type CampaignLink = {
  canonicalIdentifier: string;
  title: string;
  contentDescription: string;
  feature: string;
  params: Record<string, string>;
};

function getAbandonedProductLink(tags: Tags): CampaignLink | undefined {
  const { abandonedProductId: id, abandonedProductSku: sku, abandonedProductName: name } = tags;
  if (!id || !sku || !name) return undefined;
  return {
    canonicalIdentifier: `Abandoned Product PN ${id}`,
    title: `Abandoned Product PN: ${name}`,
    contentDescription: `Abandoned Product PN for id: ${id}, sku: ${sku}`,
    feature: 'product_abandon',
    params: { simpleskuId: id },
  };
}

function getListingParams(
  listingType: string,
  pageKey: string,
  name: string,
): Record<string, string> | undefined {
  switch (listingType) {
    case 'category-by-id':
      return { categoryId: pageKey };
    case 'category-by-slug':
      return { categorySlug: pageKey, categorySlugLabel: name };
    case 'search':
      return { searchKeyword: pageKey };
    case 'set':
      return { setSlugOrId: pageKey, setTitle: name };
    default:
      return undefined;
  }
}

function getCategoryAffinityLink(tags: Tags): CampaignLink | undefined {
  const {
    categoryAffinityPageKey: pageKey,
    categoryAffinityName: name,
    categoryAffinityListingType: type,
  } = tags;
  if (!pageKey || !name || !type) return undefined;
  const params = getListingParams(type, pageKey, name);
  return (
    params && {
      canonicalIdentifier: `Category Affinity PN ${name}`,
      title: `Category Affinity PN: ${name}`,
      contentDescription: `Category Affinity PN: ${name}, pagekey: ${pageKey}`,
      feature: 'category_affinity',
      params,
    }
  );
}

/** By the type of a notification: the link that follows from what the shopper last looked at. */
const linkFromTags: Record<string, (tags: Tags) => CampaignLink | undefined> = {
  abandonedProduct: getAbandonedProductLink,
  categoryAffinity: getCategoryAffinityLink,
};

async function openCampaignLink({
  canonicalIdentifier,
  title,
  contentDescription,
  feature,
  params,
}: CampaignLink) {
  const properties = { title, contentDescription, contentMetadata: { customMetadata: params } };
  const content = await createBranchUniversalObject({ canonicalIdentifier, properties });
  const { url } = await content.generateShortUrl({ feature, channel: 'app' });
  await openBranchURL(url);
}

async function openTarget({ pushNotifType, branchURL }: NotificationData) {
  if (typeof pushNotifType === 'string' && Object.hasOwn(linkFromTags, pushNotifType)) {
    const link = linkFromTags[pushNotifType]!(await pushService.getTags());
    if (link) await openCampaignLink(link);
  } else if (typeof branchURL === 'string' && branchURL) {
    await openBranchURL(branchURL);
  }
}

/** Every notification leads to its screen through a deep link. One that can't be followed opens just the app. */
export async function openNotification(data: NotificationData): Promise<void> {
  setOneSignalTags({ lastTappedPushNotifAt: getTimeStamp() });
  await openTarget(data).catch(() => undefined);
}
