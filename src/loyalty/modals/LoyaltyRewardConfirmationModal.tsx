/*
 * Asks the member to confirm a reward, redeems it and shows the promo code in the same modal. The
 * caller opens it by passing `rewardData`, of which a local copy feeds the texts. The content then
 * follows the state of the shared modal request: a confirmation at first, the code and a return
 * button after success, a retry button after an error. The user details are refetched after
 * success and failure alike, as the balance may have changed in both cases.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { logEvent, logEventWithParams } from '@/analytics/events';
import { MKText } from '@/components/atoms/MKText';
import { copyText } from '@/platform/clipboard';

import { GoldButton, GoldFrame, SerifText } from '../look';
import { redeemReward } from '../redeemReward';
import type { LoyaltyRedemptionOption, LoyaltyUserDetails } from '../requests';
import { LoyaltyModal, useModalRequest } from './LoyaltyModal';

export const texts = {
  redeemNow: 'Redeem Now',
  // The fallback applies until a first reward has been passed, while the modal is still hidden.
  pleaseConfirmTheFollowing: (reward?: LoyaltyRedemptionOption) =>
    reward
      ? `Please confirm the following:\n\nRedeem ${reward.amount} Vantrel Points for ${reward.name} Online`
      : 'No reward selected',
  success: ({ amount, name }: LoyaltyRedemptionOption) =>
    `Success!\n\nYou have redeemed ${amount} Vantrel Points for ${name} Mirelka Online\n\n` +
    'In order to use your Orbisk Points, please copy and paste the promo code below and apply the "Promo Code" field in checkout.',
  redemption: (name: string) => `${name} Mirelka Online`,
  copy: 'Copy',
  copied: 'Copied!',
  promoCodeCopied: 'Promo Code Copied!',
  errorRedeemingReward: 'Error redeeming reward',
  returnToOrbisk: 'RETURN TO VANTREL',
  tryAgain: 'TRY AGAIN',
};

interface Props {
  /** The modal is visible while there is one. */
  rewardData?: LoyaltyRedemptionOption;
  /**
   * Its history tells `redeemReward` which promo codes the member already had, so that a new one
   * can be recognised.
   */
  userDetails: LoyaltyUserDetails;
  closeModal: () => void;
  refetchUserDetails: () => void;
}

/** Spends points on a reward, and shows its promo code. */
export function LoyaltyRewardConfirmationModal({
  rewardData,
  userDetails,
  closeModal,
  refetchUserDetails,
}: Props) {
  // Keeps the reward visible while the modal slides out.
  const [reward, setReward] = useState(rewardData);
  // Setting state during rendering makes React render again before it shows anything, so a new
  // reward never appears with the previous one's text. The comparison ends the repetition, and an
  // undefined `rewardData` leaves the last reward in place.
  if (rewardData && rewardData !== reward) setReward(rewardData);

  const { variables, status, isSending, data, mutate, banner, showBanner } = useModalRequest({
    name: 'redeemReward',
    visible: !!rewardData,
    send: (option: LoyaltyRedemptionOption) => redeemReward(option, userDetails),
    onSuccess: refetchUserDetails,
    failureText: texts.errorRedeemingReward,
  });

  // The request may still belong to another reward, whose modal was dismissed.
  const isOwn = variables?.id === reward?.id;
  // If reward 7 is sent and dismissed and reward 9 is opened, the ids differ, so 9 gets its
  // confirmation and not the code of 7. Before any request both ids can be undefined and thus
  // equal; the status check covers that case.
  const redeemed = isOwn && status === 'success' ? reward : undefined;
  // Serves the retry button too. `redeemReward` then looks for the code of an unanswered attempt
  // before it spends points again. The `onError` passed to `mutate` runs in addition to the one in
  // `useModalRequest`, which shows the banner.
  const redeem = () => {
    if (!reward) return;
    logEventWithParams('loyaltyRedeemConfirm', { couponRedeemed: reward.name });
    // The points may have been spent on another device.
    mutate(reward, { onError: refetchUserDetails });
  };
  return (
    <LoyaltyModal
      banner={banner}
      name="LoyaltyRewardConfirmationModal"
      onRequestClose={closeModal}
      title={texts.redeemNow}
      visible={!!rewardData}>
      <SerifText
        color="gray101s"
        lineHeight={26}
        size={1}
        text={redeemed ? texts.success(redeemed) : texts.pleaseConfirmTheFollowing(reward)}
      />
      {redeemed && data && (
        <PromoCode
          code={data}
          onCopied={() => showBanner(texts.promoCodeCopied)}
          rewardName={redeemed.name}
        />
      )}
      <GoldButton
        disabled={isSending}
        disableType="spin"
        mTpx={32}
        onPress={redeemed ? closeModal : redeem}
        testID={texts.redeemNow}
        text={
          redeemed ? texts.returnToOrbisk : isOwn && status === 'error' ? texts.tryAgain : texts.redeemNow
        }
      />
    </LoyaltyModal>
  );
}

type PromoCodeProps = { code: string; rewardName: string; onCopied: () => void };

/**
 * Rendered only for a code that isn't empty. After one successful copy the text can no longer be
 * pressed.
 */
function PromoCode({ code, rewardName, onCopied }: PromoCodeProps) {
  const [isCopied, setIsCopied] = useState(false);
  // The event counts presses, including those whose copy fails. After a failure `isCopied` stays
  // false, so the member can press again.
  const copy = async () => {
    logEvent('loyaltyCouponCopy');
    try {
      // Awaited so that a rejection reaches the catch and "Copied!" appears only once the text has
      // been copied.
      await copyText(code);
    } catch {
      return; // The code is still there to be copied by hand.
    }
    setIsCopied(true);
    onCopied();
  };
  return (
    <GoldFrame style={styles.code}>
      <MKText
        color="gray101s"
        hOrP="h"
        onPress={isCopied ? undefined : () => void copy()}
        size={5}
        textAlign="center"
        text={
          <>
            {code}{' '}
            <MKText
              color={isCopied ? 'gray101s' : 'loyaltyPrimary'}
              text={isCopied ? texts.copied : texts.copy}
              underline={!isCopied}
            />
          </>
        }
      />
      <MKText color="gray101s" mTpx={8} size={3} text={texts.redemption(rewardName)} textAlign="center" />
    </GoldFrame>
  );
}

const styles = StyleSheet.create({ code: { alignItems: 'center', marginTop: 32, padding: 32 } });
