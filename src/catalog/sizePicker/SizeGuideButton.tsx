import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { sizeGuideTexts } from '@/localization/texts/sizeGuideTexts';
import { rootNavigate } from '@/navigation/rootNavigation';
import { LARGE_HIT_SLOP } from '@/styles/buttons';

import { useSizeGuideForProductId } from '../sizeGuide/useSizeGuideForProductId';

/** The way to the size guide, for products that have one. */
export function SizeGuideButton({ productId }: { productId: number }) {
  const { data } = useSizeGuideForProductId(productId);
  if (!data) return null;
  return (
    <OpTouch
      alignItems="center"
      flexDirection="row"
      hitSlop={LARGE_HIT_SLOP}
      onPress={() => rootNavigate('SizeGuideScreen', { productId })}>
      <MKImage image="sizeRuler" resizeMode="contain" size={18} />
      <MKText mLpx={5} size={4} text={sizeGuideTexts.navTitle} />
    </OpTouch>
  );
}
