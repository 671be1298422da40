import { MKImage } from '@/components/atoms/MKImage';
import { OpTouch } from '@/components/atoms/OpTouch';
import { shareShoeTexts } from '@/localization/texts/shareShoeTexts';
import { createHitSlopSq } from '@/styles/records';

import type { ProductDetails } from '../model/types';
import type { SetFlashBannerProps } from '../types';
import { shareProduct } from './shareProduct';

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
