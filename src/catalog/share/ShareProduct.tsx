import { MKImage } from '@/components/atoms/MKImage';
import { OpTouch } from '@/components/atoms/OpTouch';
import { createHitSlopSq } from '@/styles/records';

import type { ProductDetails } from '../model/types';
import { shareProduct } from './shareProduct';

type Props = { product?: ProductDetails; disabled?: boolean };

const HIT_SLOP = createHitSlopSq(10);

export function ShareProduct({ product, disabled }: Props) {
  // What fails ends the sharing; the shopper sees that no sheet opens.
  const handleSharePress = () => product && shareProduct(product).catch(() => undefined);
  return (
    <OpTouch disabled={!product || disabled} hitSlop={HIT_SLOP} mRpx={20} onPress={handleSharePress}>
      <MKImage image="paperAirplaneShare" resizeMode="contain" size={20} />
    </OpTouch>
  );
}
