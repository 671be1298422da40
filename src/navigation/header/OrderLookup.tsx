import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { myOrdersTexts } from '@/localization/texts/myOrdersTexts';
import { getWebViewByKeyword } from '@/localization/webPages';
import { IOS } from '@/platform/device';
import { convertHeight } from '@/styles/dimensions';
import { createHitSlop } from '@/styles/records';

import { rootNavigate } from '../rootNavigation';

const HIT_SLOP = createHitSlop(12, 20, 12, 20);
const COLOR = IOS ? 'hyperlink' : 'steel';

/** Leads to the page on which any order can be looked up. */
export const OrderLookup = () => (
  <OpTouch
    alignItems="center"
    alignSelf="center"
    flexDirection="row"
    hitSlop={HIT_SLOP}
    justifyContent="center"
    mTpx={convertHeight(IOS ? 2.5 : 3.5)}
    onPress={() => rootNavigate('WebViewScreen', getWebViewByKeyword('track-order'))}>
    <MKText
      allowFontScaling={false}
      bold
      color={COLOR}
      mRpx={5}
      text={myOrdersTexts.manualLookup}
      textAlign="center"
    />
    <MKImage image="blackSearch" size={20} tintColor={COLOR} />
  </OpTouch>
);
