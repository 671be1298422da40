import type { MKImageProps } from '@/components/atoms/MKImage';
import { getCountryIconFromCatalogRegion } from '@/localization/localeChoices';
import { accountScreenRowTexts } from '@/localization/texts/accountScreenRowTexts';
import type { AccountRowItem } from '@/localization/texts/accountScreenRowTexts';
import { getWebViewByKeyword } from '@/localization/webPages';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { useSetUserDateTimeFlag } from '@/session/hooks';

import { openAppStoreRatingPromptModal } from '../rateTheApp/openAppStoreRatingPromptModal';
import { useShouldShowRateTheApp } from '../rateTheApp/useShouldShowRateTheApp';
import { AccountScreenRow } from './AccountScreenRow';
import { LoginInvitation, UserInfo } from './ShopperBlocks';

const makeIcon = (image: MKImageProps['image']): MKImageProps => ({
  'aria-hidden': true,
  image,
  mRpx: 10,
  size: 32,
});

/** Renders a row of the account tab. Rows that need an icon or action of their own are listed here. */
export function AccountRow({ row, onPressLogin }: { row: AccountRowItem; onPressLogin: () => void }) {
  const { your_account_web_views, our_promise_web_views, ...rows } = accountScreenRowTexts;
  switch (row.label) {
    case rows.userInfo:
      return <UserInfo />;
    case rows.login:
      return <LoginInvitation onPress={onPressLogin} />;
    case rows.region:
      return <AccountScreenRow {...row} mkImageProps={makeIcon(getCountryIconFromCatalogRegion())} />;
    case rows.loyaltyProgram:
      return <AccountScreenRow {...row} mkImageProps={makeIcon('loyalty')} />;
    case your_account_web_views.track.label:
      return <TrackRow row={row} />;
    case your_account_web_views.rate.label:
      return <RateRow row={row} />;
    case our_promise_web_views.feedback.label:
      return <AccountScreenRow {...row} />;
    default:
      return <AccountScreenRow {...row} mkImageProps={row.iconKey && makeIcon(row.iconKey)} />;
  }
}

function TrackRow({ row }: { row: AccountRowItem }) {
  const { navigate } = useRootNavigation();
  const open = () => navigate('WebViewScreen', getWebViewByKeyword('track-order'));
  return <AccountScreenRow {...row} mkImageProps={makeIcon('track')} onPress={open} />;
}

function RateRow({ row }: { row: AccountRowItem }) {
  const shouldShowRateTheApp = useShouldShowRateTheApp();
  const setUserDateTimeFlag = useSetUserDateTimeFlag();
  if (!shouldShowRateTheApp) return null;

  const open = () =>
    openAppStoreRatingPromptModal({
      eventNameKey: 'rateAppTap',
      wouldRateAppOnPress: () => void setUserDateTimeFlag('lastManuallyRatedApp'),
    });
  return <AccountScreenRow {...row} mkImageProps={makeIcon('feedback')} onPress={open} />;
}
