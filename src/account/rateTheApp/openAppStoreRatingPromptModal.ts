import { logEvent, logEventWithParams } from '@/analytics/events';
import { hideAlert, setAlertProps, updateAlertProps } from '@/components/organisms/alert/slice';
import { accountScreenRowTexts } from '@/localization/texts/accountScreenRowTexts';
import { accountScreenTexts } from '@/localization/texts/accountScreenTexts';
import { commonTexts } from '@/localization/texts/commonTexts';
import { rootNavigationPush } from '@/navigation/rootNavigation';
import { openStoreRating } from '@/platform/rating';
import { getStore } from '@/store/getStore';

type Options = {
  eventNameKey: 'postCheckoutRating' | 'rateAppTap';
  /** Rate within the app where the phone can, not on the store's page. */
  preferInApp?: boolean;
  wouldRateAppOnPress?: () => void;
  wouldGiveFeedbackOnPress?: () => void;
  wouldNotGiveFeedbackOnPress?: () => void;
};

function openFeedbackPage() {
  const { label, url = '' } = accountScreenRowTexts.our_promise_web_views.feedback;
  rootNavigationPush('WebViewScreen', { label, url });
}

async function rate(preferInApp: boolean) {
  const hasOpened = await openStoreRating({ preferInApp });
  getStore().dispatch(hasOpened ? hideAlert() : setAlertProps({ title: accountScreenTexts.recommendError }));
}

/** Asks whether the shopper would recommend the app. Who would may rate it, who wouldn't may say why. */
export function openAppStoreRatingPromptModal({
  eventNameKey,
  preferInApp = false,
  wouldRateAppOnPress,
  wouldGiveFeedbackOnPress,
  wouldNotGiveFeedbackOnPress,
}: Options): void {
  const { dispatch } = getStore();

  const askForFeedback = () =>
    dispatch(
      updateAlertProps({
        title: accountScreenTexts.wouldYouFeedback,
        buttonProps: {
          text: commonTexts.no,
          onPress: () => {
            logEventWithParams('rateAppInteraction', { wouldRecommend: 'false', wouldGiveFeedback: 'false' });
            wouldNotGiveFeedbackOnPress?.();
          },
        },
        button2Props: {
          text: commonTexts.yes,
          onPress: () => {
            logEventWithParams('rateAppInteraction', { wouldRecommend: 'false', wouldGiveFeedback: 'true' });
            openFeedbackPage();
            wouldGiveFeedbackOnPress?.();
          },
        },
      }),
    );

  logEvent(eventNameKey);
  dispatch(
    setAlertProps({
      title: accountScreenTexts.wouldYouRecommend,
      disableCloseX: true,
      disableAutoClose: false,
      buttonProps: { text: commonTexts.no, onPress: askForFeedback },
      button2Props: {
        text: commonTexts.yes,
        onPress: () => {
          wouldRateAppOnPress?.();
          logEventWithParams('rateAppInteraction', { wouldRecommend: 'true', wouldGiveFeedback: 'N/A' });
          void rate(preferInApp);
        },
      },
    }),
  );
}
