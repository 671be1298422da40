import { logShare } from '@/analytics/events';
import { constants } from '@/api/constants';
import { MKImage } from '@/components/atoms/MKImage';
import { OpTouch } from '@/components/atoms/OpTouch';
import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { getCurrencyCodeFromRegion } from '@/localization/locale';
import { shareShoeTexts } from '@/localization/texts/shareShoeTexts';
import { createBranchUniversalObject, logBranchEvent } from '@/platform/deepLinks';
import type { LinkContent } from '@/platform/deepLinks/types';
import { share } from '@/platform/share';
import { createHitSlopSq } from '@/styles/records';

import { getPDPImages } from '../model/images';
import type { ProductDetails } from '../model/types';

type Props = { product?: ProductDetails; disabled?: boolean; setFlashBannerProps?: SetFlashBannerProps };

const HIT_SLOP = createHitSlopSq(10);

export function ShareProduct({ product, disabled, setFlashBannerProps }: Props) {
  const handleSharePress = async () => {
    if (!product) return;
    // What fails ends the sharing; the shopper sees that no sheet opens.
    const means = await shareProduct(product).catch(() => undefined);
    // A browser without a sheet has nothing to show that the link was taken.
    if (means === 'copy') setFlashBannerProps?.({ visible: true, text: shareShoeTexts.linkCopied });
  };
  return (
    <OpTouch disabled={!product || disabled} hitSlop={HIT_SLOP} mRpx={20} onPress={handleSharePress}>
      <MKImage image="paperAirplaneShare" resizeMode="contain" size={20} />
    </OpTouch>
  );
}

/** The product's page on the shop's web site. */
const createPDPShareUrl = (slug: string): string => `${constants.tenant_url}/shopping/${slug}`;

function describe({ result, price, slug }: ProductDetails, canonicalUrl = createPDPShareUrl(slug)) {
  return {
    canonicalIdentifier: canonicalUrl,
    canonicalUrl,
    title: result.shortDescription,
    contentDescription: result.description,
    contentMetadata: {
      price: price && String(price.priceExclTaxes),
      currency: getCurrencyCodeFromRegion(),
      productName: result.shortDescription,
      productBrand: result.brand.name,
      // By it the app finds the product when the link opens it.
      customMetadata: { simpleskuId: String(result.id) },
    },
  };
}

/** Offers the product's link to other apps. Gives how it was shared; nothing when the shopper thought better. */
export async function shareProduct(product: ProductDetails): Promise<string | undefined> {
  const properties = { ...describe(product), contentImageUrl: getPDPImages('carousel', product)[0] };
  const content = await createBranchUniversalObject({
    canonicalIdentifier: properties.canonicalIdentifier,
    properties,
  });
  try {
    return await shareContent(product, content);
  } finally {
    content.release();
  }
}

async function shareContent({ result, slug }: ProductDetails, content: LinkContent) {
  const { url } = await content
    .generateShortUrl({}, {})
    // The page's own address leads to the product too.
    .catch(() => ({ url: createPDPShareUrl(slug) }));

  const { title } = shareShoeTexts;
  const message = shareShoeTexts.formatString(shareShoeTexts.message, {
    productName: result.shortDescription,
  });
  const { wasShared, activityType = 'method not available' } = await share({ title, message, url });
  if (!wasShared) return undefined;

  logShare({ method: activityType, item_id: String(result.id), content_type: result.brand.name });
  const params = { description: result.description ?? '' };
  await logBranchEvent({ eventName: 'Share', params, contentItems: content }).catch(() => undefined);
  return activityType;
}
