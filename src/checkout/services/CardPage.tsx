import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { ErrorComponent } from '@/components/molecules/errors/ErrorComponent';
import { useIsMounted } from '@/hooks/useIsMounted';
import { useRetryOnline } from '@/hooks/useRetryOnline';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import { shippingOptionsTexts } from '@/localization/texts/shippingOptionsTexts';
import { WebView } from '@/platform/webView';
import type { WebViewHandle, WebViewProps } from '@/platform/webView/types';

import {
  addMessageEventListenerJS,
  CCWebViewOperations,
  getCCFormValidity,
  getPostPaymentInstrumentResults,
  isMessageFromPaymentGateway,
  makePaymentGatewayUrl,
  postCompletedFormJS,
  readCardPageMessage,
} from './cardPageProtocol';
import {
  getAmountsFromPatchedCheckout,
  getSelectedPaymentInstrument,
  putPaymentDetailsToInstrument,
} from './instruments';
import type { Payer, PaymentInstrument } from './instruments';
import type { CheckoutResponse } from './order';

/** "complete": the card can be added. "failed": there is no page, and a button that loads it again. */
export type CardPageState = 'loading' | 'failed' | 'incomplete' | 'complete' | 'adding';

export type CardPageHandle = {
  /** Adds the card that was typed. */
  submit(): void;
};

type Props = {
  ref?: Ref<CardPageHandle>;
  checkout: CheckoutResponse;
  payer: Payer;
  /** Keeps the card for the shopper's next orders. */
  createToken: boolean;
  /** Makes the page as high as its form, for a place that scrolls. Otherwise it fills its place. */
  growsWithForm?: boolean;
  onStateChange: (state: CardPageState) => void;
  onCardAdded: (instrument: PaymentInstrument) => void;
  /** The card could not be added. The shopper may try again. */
  onFailure: () => void;
};

const MIN_HEIGHT = 328;
/** How long, in ms, adding a card may take before it counts as failed. */
const TIME_LIMIT = 30000;

/** The payment gateway's card form. A card that was typed there is attached to the order's payment. */
export const CardPage = (props: Props) => (
  <PageOfOrder key={props.checkout.checkoutOrder.paymentIntentId} {...props} />
);

function PageOfOrder({
  ref,
  checkout,
  payer,
  createToken,
  growsWithForm = false,
  onStateChange,
  onCardAdded,
  onFailure,
}: Props) {
  const { paymentIntentId } = checkout.checkoutOrder;
  const page = useRef<WebViewHandle>(null);
  const isMounted = useIsMounted();
  const [height, setHeight] = useState(MIN_HEIGHT);
  const [step, setStep] = useState<'loading' | 'failed' | 'typing' | 'adding'>('loading');
  /** As the page has told last, also while a card is being added. */
  const [isFormValid, setIsFormValid] = useState(false);
  const state: CardPageState = step === 'typing' ? (isFormValid ? 'complete' : 'incomplete') : step;
  useEffect(() => onStateChange(state), [state, onStateChange]);

  /** Set by the first card that is added: a double tap can add the card twice, and the second one is ignored. */
  const isTaken = useRef(false);

  const takeCard = async (instrumentId: string) => {
    isTaken.current = true;
    setStep('adding');
    const ids = { paymentIntentId, instrumentId };
    const amounts = getAmountsFromPatchedCheckout(checkout);
    try {
      await putPaymentDetailsToInstrument({ ...ids, payer, amounts, createToken });
      const instrument = await getSelectedPaymentInstrument(ids);
      if (isMounted.current) onCardAdded(instrument);
    } catch {
      isTaken.current = false;
      if (!isMounted.current) return;
      setStep('typing');
      onFailure();
    }
  };

  const handleMessage: WebViewProps['onMessage'] = ({ nativeEvent }) => {
    const message = readCardPageMessage(nativeEvent);
    const neededHeight = message?.payload?.data?.height;
    if (neededHeight) setHeight(Math.max(neededHeight, MIN_HEIGHT));
    if (!message || !isMessageFromPaymentGateway(message)) return;

    const validity = getCCFormValidity(message);
    if (validity.shouldValidateCC) setIsFormValid(validity.isFormValid);
    if (isTaken.current) return;
    // The page doesn't answer for a form that has become invalid just before it was sent.
    if (validity.shouldValidateCC && !validity.isFormValid) setStep('typing');
    if (message.operation !== CCWebViewOperations.ADD_CC_INSTRUMENT) return;
    const { success, instrumentId } = getPostPaymentInstrumentResults(message);
    if (success) void takeCard(instrumentId);
    // The gateway's form shows the error itself.
    else setStep('typing');
  };

  const giveUp = useEffectEvent(() => {
    if (isTaken.current) return;
    setStep('typing');
    onFailure();
  });
  useEffect(() => {
    if (step !== 'adding') return undefined;
    const timer = setTimeout(giveUp, TIME_LIMIT);
    return () => clearTimeout(timer);
  }, [step]);

  useImperativeHandle(
    ref,
    () => ({
      submit() {
        page.current?.injectJavaScript(postCompletedFormJS);
        setStep('adding');
      },
    }),
    [],
  );

  const reportFailedLoad = (webViewErrorType: string) => (event: { nativeEvent: object }) => {
    // On phones the event is a native object whose extra members can't be serialised: only its fields are copied.
    const details = { ...event.nativeEvent };
    bugsnagHandleError({
      error: new Error(JSON.stringify(details)),
      customMessage: 'creditCardWebViewRender',
      extraData: { ...details, webViewErrorType },
    });
    setStep('failed');
  };

  /** The system may renew a page that was filled in, which is empty then. */
  const begin = () => {
    setIsFormValid(false);
    // A browser also tells so of a page that it could not get.
    setStep(current => (current === 'failed' || isTaken.current ? current : 'typing'));
  };

  const retry = () => setStep('loading');
  useRetryOnline(step === 'failed', retry);

  const renderPage = () => {
    if (step === 'failed') {
      return <ErrorComponent bodyText={shippingOptionsTexts.errorWithCreditCard} onCtaButtonPress={retry} />;
    }
    return (
      <WebView
        aria-label={reviewOrderTexts.allPaymentOptions.CreditCard}
        injectedJavaScript={addMessageEventListenerJS}
        javaScriptEnabled
        onError={reportFailedLoad('Generic WebView Error')}
        onHttpError={reportFailedLoad('HTTP Error')}
        onLoad={begin}
        onMessage={handleMessage}
        ref={page}
        renderLoading={() => <FullHeightLoading />}
        scrollEnabled={!growsWithForm}
        source={{ uri: makePaymentGatewayUrl(paymentIntentId) }}
        startInLoadingState
        userAgent="mk-mobile-app"
      />
    );
  };
  return <View style={growsWithForm ? { height } : styles.filling}>{renderPage()}</View>;
}

const styles = StyleSheet.create({ filling: { flex: 1 } });
