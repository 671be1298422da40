/*
 * Signs an email address up for the newsletter, then reports the action to the caller so that it
 * can be recorded. `signUp` checks the typed text and passes it, trimmed, to the shared modal
 * request. The button and the keyboard's submit key both lead there, so it repeats checks that the
 * disabled button already makes. The legal links open a web page in a second modal, which `page`
 * controls independently of the form.
 */
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { TextInputInstance } from 'react-native';
import isEmail from 'validator/lib/isEmail';

import { logEvent } from '@/analytics/events';
import { postBluecoreNewsletterOptIn } from '@/analytics/marketing/bluecore';
import { MKInput } from '@/components/atoms/MKInput';
import { MKText } from '@/components/atoms/MKText';
import { WebViewModal } from '@/components/organisms/modals/WebViewModal';
import { resumeSentField } from '@/platform/sentField';
import { settings } from '@/platform/settings';

import { NEWSLETTER } from '../landing/useCampaigns';
import { GoldButton, SerifText } from '../look';
import { LoyaltyModal, useModalRequest, ModalStyles } from './LoyaltyModal';

/**
 * `lowerText` and `and` carry their own spaces at the ends, because they are joined to the links
 * without a separator. The link URLs are built once, when the module loads.
 */
export const texts = {
  newsletterSignup: 'Newsletter Signup',
  upperText:
    'Enter your email address to receive the latest updates from Mirelka and the Vantrel loyalty program.',
  emailAddress: 'Email Address',
  errorMessage: 'Please enter a valid email address',
  lowerText:
    'Opt out at any time by clicking Unsubscribe at the bottom of any of our emails. By signing up you agree with our ',
  termsAndConditions: 'Terms and Conditions',
  and: ' and ',
  privacyPolicy: 'Privacy Policy',
  ctaTitle: 'SIGN UP',
  bannerErrorMessage: 'Oops, something went wrong. Please try again.',
  webviewLinks: {
    termsAndConditions: `${settings.BASE_DOTCOM_URL}/en-us/legal/terms-and-conditions`,
    privacyPolicy: `${settings.BASE_DOTCOM_URL}/en-us/legal/privacy-and-cookies-policy`,
  },
};

export const TEST_IDS = {
  mkInput: 'newsletterSignup_mkInput',
  webviewModal: 'newsletterSignup_webviewModal',
  mkButton: 'newsletterSignup_mkButton',
};

interface Props {
  visible: boolean;
  recordActionAndRefetch: (actionName: string) => void;
  onRequestClose: () => void;
}

/**
 * The field and `signUp` share this check, so the error shown and the decision to send agree.
 * Spaces around an address are accepted here, which is why `signUp` must trim before sending.
 */
const isValidEmail = (text: string) => isEmail(text.trim());

/** Subscribes members to the newsletter, for which they get points. */
export function LoyaltyNewsletterSignup({ visible, recordActionAndRefetch, onRequestClose }: Props) {
  // Kept as typed. Spaces alone therefore enable the button, but `signUp` turns them down.
  const [email, setEmail] = useState('');
  const field = useRef<TextInputInstance>(null);
  /** The URL is kept while the page slides out. */
  const [page, setPage] = useState({ url: '', isOpen: false });
  const { mutate, isSending, banner } = useModalRequest({
    name: 'signUpForNewsletter',
    visible,
    send: postBluecoreNewsletterOptIn,
    // The action is reported only once the opt-in has succeeded, so a failed request never leads
    // to points. It runs even if the modal was dismissed in the meantime.
    onSuccess: () => {
      recordActionAndRefetch(NEWSLETTER);
      onRequestClose();
    },
    failureText: texts.bannerErrorMessage,
  });

  const signUp = () => {
    // The field shows its error only after it has lost the focus.
    field.current?.blur();
    // An empty field also ends here when it is submitted from the keyboard. The focus returns to
    // the field so that the member can correct the address.
    if (!isValidEmail(email)) return resumeSentField(() => field.current?.focus());
    // The button is disabled during a request, but the keyboard's submit key is not. Without this
    // line it could start a second opt-in.
    if (isSending) return;
    logEvent('loyaltyNewsletterSignUp');
    mutate(email.trim());
  };
  // Returns a text element to be nested in the sentence below, so that the link wraps with the
  // words around it.
  const renderLink = (
    text: string,
    event: 'loyaltyNewsletterTerms' | 'loyaltyNewsletterPrivacy',
    url: string,
  ) => (
    <MKText
      color="loyaltyPrimary"
      onPress={() => {
        logEvent(event);
        // URL and visibility change in one update, so the page doesn't open with the address of
        // the link pressed before.
        setPage({ url, isOpen: true });
      }}
      size={3}
      text={text}
      underline
    />
  );
  const { webviewLinks } = texts;
  return (
    <LoyaltyModal
      above={
        <WebViewModal
          mkModalProps={{ onRequestClose: () => setPage({ ...page, isOpen: false }), visible: page.isOpen }}
          url={page.url}
          webViewProps={{ testID: TEST_IDS.webviewModal }}
        />
      }
      banner={banner}
      name="LoyaltyNewsletterSignup"
      onRequestClose={onRequestClose}
      title={texts.newsletterSignup}
      visible={visible}>
      <SerifText color="gray101s" lineHeight={26} size={1} text={texts.upperText} />
      <MKInput
        containerStyle={ModalStyles.field}
        customValidator={isValidEmail}
        errorMessage={texts.errorMessage}
        getRef={instance => (field.current = instance)}
        inputTestID={TEST_IDS.mkInput}
        label={email && texts.emailAddress}
        onChangeText={setEmail}
        onSubmitEditing={() => {
          // The keyboard is dismissed first, because `signUp` may give the focus back to the
          // field. In the opposite order the dismissal could undo that.
          Keyboard.dismiss();
          signUp();
        }}
        placeholder={texts.emailAddress}
        returnKeyType="done"
        stateKey="email"
        value={email}
      />
      <MKText
        color="gray101s"
        lineHeight={20}
        mTpx={16}
        size={3}
        text={
          <>
            {texts.lowerText}
            {renderLink(texts.termsAndConditions, 'loyaltyNewsletterTerms', webviewLinks.termsAndConditions)}
            {texts.and}
            {renderLink(texts.privacyPolicy, 'loyaltyNewsletterPrivacy', webviewLinks.privacyPolicy)}
          </>
        }
      />
      <GoldButton
        backgroundColor={email ? 'loyaltyPrimary' : 'gray101s'}
        disabled={!email || isSending}
        disableType={isSending ? 'spin' : 'default'}
        mTpx={32}
        onPress={signUp}
        testID={TEST_IDS.mkButton}
        text={texts.ctaTitle}
      />
    </LoyaltyModal>
  );
}
