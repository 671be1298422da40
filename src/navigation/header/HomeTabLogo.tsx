import { MKImage } from '@/components/atoms/MKImage';
import { OpTouch } from '@/components/atoms/OpTouch';
import { IOS } from '@/platform/device';
import { convertWidth } from '@/styles/dimensions';
import { createHitSlop } from '@/styles/records';

import { rootNavigate } from '../rootNavigation';

const LOGO = { width: convertWidth(150), height: (convertWidth(150) * 79) / 719 };

const HIT_SLOP = createHitSlop(14, 0, 14, 0);

/** The word mark as a header's title. It leads to the top of the home tab. */
export const HomeTabLogo = () => (
  <OpTouch
    hitSlop={HIT_SLOP}
    mLpx={IOS ? 0 : convertWidth(15)}
    onPress={() => rootNavigate('HomeScreen', { scrollToTop: true })}>
    <MKImage dimensions={LOGO} image="logo" resizeMode="contain" />
  </OpTouch>
);
