import { MKImage } from '@/components/atoms/MKImage';
import { OpTouch } from '@/components/atoms/OpTouch';
import { IOS } from '@/platform/device';
import { convertWidth } from '@/styles/dimensions';

import { rootNavigate } from '../rootNavigation';

const LOGO = { width: convertWidth(150), height: (convertWidth(150) * 79) / 719 };

/** The word mark as a header's title. It leads to the top of the home tab. */
export const HomeTabLogo = () => (
  <OpTouch
    mLpx={IOS ? 0 : convertWidth(15)}
    onPress={() => rootNavigate('HomeScreen', { scrollToTop: true })}>
    <MKImage dimensions={LOGO} image="logo" resizeMode="contain" />
  </OpTouch>
);
