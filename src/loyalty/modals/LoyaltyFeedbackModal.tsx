/*
 * Collects a star rating and an optional comment, and sends them with the member's email address.
 * The modal holds both values in one `opinion` object, while the two inputs below keep no state
 * and report changes through callbacks. Submitting hands the opinion to the shared modal request.
 * On success the caller gets a message to show and the modal closes; on failure the modal stays
 * open with the input in place.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { logEvent } from '@/analytics/events';
import { MKImage } from '@/components/atoms/MKImage';
import { MKInput } from '@/components/atoms/MKInput';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { shopContacts } from '@/localization/shopContacts';
import { useUserEmail } from '@/session/hooks';

import { GoldButton, SerifText } from '../look';
import { submitLoyaltyFeedbackForm } from '../requests';
import { LoyaltyModal, useModalRequest, ModalStyles } from './LoyaltyModal';

/**
 * The disclaimer is put together once, when the module loads, so a later change of `supportEmail`
 * wouldn't reach it.
 */
export const loyaltyFeedbackModalTexts = {
  disclaimer: `We value your feedback, and will use your suggestions to make Vantrel the best loyalty program in the business. As always, please email us at ${shopContacts.supportEmail} with any questions about your account.`,
  q1: 'How would you rate the Mirelka Vantrel Loyalty Program?',
  q2: 'Do you have any suggestions for improving the Vantrel Loyalty Program?',
  feedbackMultilineInput: 'Type response',
  submitLabel: 'SUBMIT',
  errorMessage: 'Oops, something went wrong. Please try again.',
  successMessage: 'Thanks for your feedback!',
};
const texts = loyaltyFeedbackModalTexts;

interface Props {
  visible: boolean;
  title: string;
  /**
   * Called on dismissal and also after a successful submission.
   */
  onRequestClose: () => void;
  onShowSuccessMessage: (text: string) => void;
}

/** A rating of 0 means none: the form can't be sent yet. */
const NO_OPINION = { rating: 0, feedback: '' };

/**
 * Asks members for feedback on the programme. The input survives a failed request, and is cleared when the modal is
 * dismissed.
 */
export function LoyaltyFeedbackModal({ visible, title, onRequestClose, onShowSuccessMessage }: Props) {
  // A member without a known address can still send feedback; the address is then ''.
  const email = useUserEmail() ?? '';
  // Rating and text share one object, so each change handler has to spread the current one to keep
  // the other half. A press on star 4 turns { rating: 0, feedback: 'Nice' } into { rating: 4,
  // feedback: 'Nice' }.
  const [opinion, setOpinion] = useState(NO_OPINION);
  const { mutate, isSending, banner } = useModalRequest({
    name: 'submitLoyaltyFeedback',
    visible,
    send: submitLoyaltyFeedbackForm,
    // The thanks are left to the caller, because this modal closes right away and its own banner
    // goes with it.
    onSuccess: () => {
      onShowSuccessMessage(texts.successMessage);
      onRequestClose();
    },
    failureText: texts.errorMessage,
  });
  // Resetting the rating to 0 also disables the submit button again. A request that is already
  // running keeps the values that `submit` gave it.
  const close = () => {
    setOpinion(NO_OPINION);
    onRequestClose();
  };
  // The button lets this run only with a rating from 1 to 5, but the feedback text may be empty.
  const submit = () => {
    logEvent('loyaltySubmitFeedback');
    mutate({ ...opinion, email });
  };
  return (
    <LoyaltyModal
      banner={banner}
      name="LoyaltyFeedbackModal"
      onRequestClose={close}
      title={title}
      visible={visible}>
      <SerifText color="gray101s" lineHeight={26} size={1} text={texts.disclaimer} />
      <LoyaltyRatingInput
        label={texts.q1}
        onRatingChange={rating => setOpinion({ ...opinion, rating })}
        rating={opinion.rating}
      />
      <LoyaltyFeedbackInput
        feedback={opinion.feedback}
        label={texts.q2}
        onFeedbackChange={feedback => setOpinion({ ...opinion, feedback })}
      />
      <GoldButton
        disabled={opinion.rating === 0 || isSending}
        disableType={isSending ? 'spin' : 'default'}
        mTpx={32}
        onPress={submit}
        text={texts.submitLabel}
      />
    </LoyaltyModal>
  );
}

/**
 * The values are sent as the rating itself. 0 must stay out of the list, since it stands for no
 * rating.
 */
const STARS = [1, 2, 3, 4, 5];

type RatingProps = { label: string; rating: number; onRatingChange: (rating: number) => void };

/**
 * Colour and accessibility state follow different rules: stars up to the rating are coloured, but
 * only the one equal to it is checked, as in a radio group. With a rating of 3, stars 1 to 3 are
 * coloured and star 3 is checked. Pressing the current star again keeps the rating, so it can't
 * return to 0 from here.
 */
const LoyaltyRatingInput = ({ label, rating, onRatingChange }: RatingProps) => (
  <View style={ModalStyles.field}>
    <MKText lineHeight={24} semiBold text={label} />
    <View accessibilityRole="radiogroup" aria-label={label} style={styles.stars}>
      {STARS.map(star => (
        <OpTouch
          accessibilityLabel={star === 1 ? '1 star' : `${star} stars`}
          accessibilityRole="radio"
          aria-checked={star === rating}
          key={star}
          onPress={() => onRatingChange(star)}
          shouldDebounce={false}
          style={styles.star}>
          <MKImage image="star" size={24} tintColor={star <= rating ? 'loyaltyPrimary' : 'gray204s'} />
        </OpTouch>
      ))}
    </View>
  </View>
);

type FeedbackProps = { label: string; feedback: string; onFeedbackChange: (feedback: string) => void };

const LoyaltyFeedbackInput = ({ label, feedback, onFeedbackChange }: FeedbackProps) => (
  <View style={ModalStyles.field}>
    <MKText lineHeight={24} mBpx={12} semiBold text={label} />
    <MKInput
      inputStyle={styles.feedback}
      multiline
      onChangeText={onFeedbackChange}
      placeholder={texts.feedbackMultilineInput}
      stateKey="feedback"
      value={feedback}
    />
  </View>
);

/**
 * At its full width of 156 the row gives each of the five touchables 31.2, which leaves 3.6 on
 * either side of a 24 wide star. The margin of -3 makes up for most of that, so the first star
 * nearly lines up with the label. The padding makes a touchable 44 high.
 */
const styles = StyleSheet.create({
  /** The touchables are larger than the stars. */
  stars: { flexDirection: 'row', marginHorizontal: -3, marginTop: 4, maxWidth: 156 },
  star: { alignItems: 'center', flex: 1, paddingVertical: 10 },
  feedback: { height: 120 },
});
