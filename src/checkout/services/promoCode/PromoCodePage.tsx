import { useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { logEventWithParams } from '@/analytics/events';
import { getRefusal } from '@/api/errors/failureKinds';
import { DropdownArrow } from '@/components/atoms/input/DropdownArrow';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKInput } from '@/components/atoms/MKInput';
import { MKPicker } from '@/components/atoms/MKPicker';
import { MKText } from '@/components/atoms/MKText';
import { KeyboardAvoidingScrollView } from '@/components/molecules/form/KeyboardAvoidingScrollView';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import { FlashBanner } from '@/components/molecules/overlays/FlashBanner';
import type { FlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { MKTagTabs } from '@/components/molecules/tabs/MKTagTabs';
import { useBusy } from '@/hooks/useBusy';
import type { LoyaltyRedemptionOption, LoyaltyUserDetails } from '@/loyalty/requests';
import { doDeclineReward, doJudgeReward, doRedeemReward, getUnusedRewardCode } from '@/loyalty/unusedRewards';
import { useLoyaltyAPI } from '@/loyalty/useLoyaltyAPI';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { useLeaveWhenDone } from '@/navigation/useDisableNav';
import { leaveSentField } from '@/platform/sentField';
import { useIsUserLoggedIn } from '@/session/hooks';
import { rememberMember } from '@/session/signedInMember';
import { getShopperId } from '@/session/slices/profile';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';
import { ButtonStyles } from '@/styles/buttons';
import { LOW_BANNER_PTEXT } from '@/styles/typeScales';

import { useRewardPicker } from './useRewardPicker';

/** The loyalty programme is for English-speaking members, and so is this page. */
const texts = {
  enterPromoCode: 'Enter Promo Code',
  errorMessage: 'Please enter a valid promo code',
  errorRedeemingReward: 'Error redeeming reward',
  promoCode: 'Promo Code',
  redeemReward: 'Redeem Reward',
  returnToCheckout: 'Return to Checkout',
  selectRewardAmount: 'Select Reward Amount',
  youDontHaveEnoughPointsToRedeem: "\nYou don't have enough points to redeem just yet.",
  youHaveXPoints: (count: number) => `You have ${count} point${count === 1 ? '' : 's'}`,
};

export type PromoCodeOutcome = {
  /** "refused": the platform objects to this code. "failed": it hasn't judged the code, which may still be valid. */
  result: 'applied' | 'refused' | 'failed';
  /** The platform's words. */
  reason?: string;
};

type Props = {
  /** The checkouts call these by different names. */
  labels: { title: string; apply: string; applyPoints: string };
  isLoyaltyEnabled?: boolean;
  /** Shows its own error message in the banner. */
  submitPromoCode: (code: string) => Promise<PromoCodeOutcome>;
  /** Called before a typed code is submitted, but not for a code that was just bought with points. */
  onCodeTyped?: (code: string) => void;
  /** Disables the button until there is a code or a reward. Otherwise a press shows what is missing. */
  waitsForChoice?: boolean;
  isProcessing: boolean;
  banner: Pick<FlashBannerProps, 'visible' | 'text' | 'hideBanner'>;
  showBanner: (text: string) => void;
  buttonTestID: string;
};

type PointsProps = ReturnType<typeof useRewardPicker> & { isLoading: boolean };

/** The member's points, and the field that chooses a reward for them. */
function Points({ isLoading, userPoints, hasEnoughPointsToRedeem, openPicker, selected }: PointsProps) {
  if (isLoading) return <LoadingSpinner style={styles.spinner} />;
  return (
    <>
      <MKText mTpx={24} text={texts.youHaveXPoints(userPoints)} />
      {hasEnoughPointsToRedeem ? (
        <MKInput
          RightElement={<DropdownArrow />}
          containerStyle={styles.field}
          inputTestID="selectRewardDropdownInput"
          onPress={openPicker}
          placeholder={texts.selectRewardAmount}
          stateKey="applyOrbiskPoints"
          value={selected?.name ?? ''}
        />
      ) : (
        <MKText text={texts.youDontHaveEnoughPointsToRedeem} />
      )}
    </>
  );
}

/**
 * Takes a typed promo code, or turns a member's points into one. The page closes when the code has been applied. It begins
 * anew when somebody else has signed in, in another browser tab say: its code belongs to one shopper.
 */
export const PromoCodePage = (props: Props) => (
  <ShopperPage key={useStoreSelector(({ user }) => getShopperId(user))} {...props} />
);

/** What was typed or pasted into the offered code, wherever the cursor was. It takes the place of that code. */
function findAddition(offeredCode: string, text: string): string | undefined {
  const length = text.length - offeredCode.length;
  if (length <= 0) return undefined;
  for (let start = offeredCode.length; start >= 0; start--) {
    const end = start + length;
    if (text.slice(0, start) + text.slice(end) === offeredCode) return text.slice(start, end);
  }
  return undefined;
}

function ShopperPage({
  labels,
  isLoyaltyEnabled = true,
  submitPromoCode,
  onCodeTyped,
  waitsForChoice = false,
  isProcessing,
  banner,
  showBanner,
  buttonTestID,
}: Props) {
  const navigation = useRootNavigation();
  const dispatch = useStoreDispatch();
  const isLoggedIn = useIsUserLoggedIn();
  const hasTabs = isLoggedIn && isLoyaltyEnabled;
  const loyalty = useLoyaltyAPI(isLoggedIn, isLoyaltyEnabled);
  const picker = useRewardPicker(loyalty);
  /** Was bought with points earlier but not used in an order. */
  const offeredCode = useStoreSelector(({ user }) => getUnusedRewardCode(user));
  const [promoCode, setPromoCode] = useState(offeredCode);
  const [refusal, setRefusal] = useState<{ code: string; reason: string }>();
  const [selectedTab, setSelectedTab] = useState(texts.enterPromoCode);
  const [isRedeeming, redeemReward] = useBusy((reward: LoyaltyRedemptionOption, member: LoyaltyUserDetails) =>
    dispatch(doRedeemReward(reward, member)),
  );
  const isBusy = isProcessing || isRedeeming;
  const [close] = useLeaveWhenDone(isBusy, () => navigation.goBack());

  const title = hasTabs ? labels.title : texts.enterPromoCode;
  useLayoutEffect(
    // Without the text beside the back arrow of iOS there is room for the whole title.
    () => navigation.setOptions({ title, headerBackButtonDisplayMode: 'minimal' }),
    [navigation, title],
  );

  const changeCode = (code: string) => {
    setPromoCode(code);
    if (code === '') void dispatch(doDeclineReward());
  };
  const changeText = (text: string) => {
    const added = findAddition(offeredCode, text);
    changeCode(added?.trim() ? added : text);
  };
  const submit = async (code: string) => {
    const { result, reason }: PromoCodeOutcome =
      code === '' ? { result: 'refused' } : await submitPromoCode(code);
    setRefusal(result === 'refused' ? { code, reason: reason || texts.errorMessage } : undefined);
    if (result !== 'failed') void dispatch(doJudgeReward(code, result === 'refused'));
    if (result === 'applied') close();
    return result;
  };
  const submitTyped = () => {
    if (isBusy) return;
    const code = promoCode.trim();
    onCodeTyped?.(code);
    void submit(code);
  };
  const redeem = async () => {
    const { selected } = picker;
    const { userDetails } = loyalty;
    picker.closePicker();
    if (!selected || !userDetails) return;
    logEventWithParams('loyaltyCheckoutRedeem', { couponRedeemed: selected.name });
    const isSameMember = rememberMember();
    try {
      const code = await redeemReward(selected, userDetails);
      if (!isSameMember()) return;
      changeCode(code);
      // Shows the code in its field, where it can be submitted again.
      if ((await submit(code)) !== 'applied') setSelectedTab(texts.enterPromoCode);
    } catch (error) {
      if (isSameMember()) showBanner(getRefusal(error)?.message || texts.errorRedeemingReward);
    }
    void loyalty.refetchUserDetails();
  };

  /** The next code may be typed before the answer to the last one has come. */
  const isRefused = refusal?.code === promoCode.trim();
  const isPromoTab = !hasTabs || selectedTab === texts.enterPromoCode;
  const getAction = () => {
    if (isPromoTab) return { text: labels.apply, onPress: submitTyped, isReady: promoCode !== '' };
    if (picker.hasEnoughPointsToRedeem) {
      return { text: texts.redeemReward, onPress: () => void redeem(), isReady: !!picker.selected };
    }
    return { text: texts.returnToCheckout, onPress: close, isReady: true };
  };
  const { isReady, ...action } = getAction();
  const hasNoLoyalty = loyalty.isError || !(loyalty.isLoading || loyalty.redemptionOptions);
  const tabs = [
    { text: texts.enterPromoCode, isActive: isPromoTab, onPress: setSelectedTab },
    { text: labels.applyPoints, isActive: !isPromoTab, onPress: setSelectedTab, disabled: hasNoLoyalty },
  ];

  return (
    <MKContainer>
      <FlashBanner {...banner} mkTextProps={LOW_BANNER_PTEXT} useDefaultPaddingV />
      <KeyboardAvoidingScrollView keyboardShouldPersistTaps="handled" useDefaultPadding>
        {hasTabs && <MKTagTabs rootStyle={styles.tabs} tagConfigs={tabs} />}
        {isPromoTab ? (
          <MKInput
            autoCapitalize="characters"
            autoCorrect={false}
            autoFocus
            containerStyle={hasTabs ? styles.field : styles.fieldBelowBanner}
            error={isRefused}
            errorMessage={refusal?.reason}
            inputTestID="promoCodeInput"
            isCustomInput
            label={promoCode && texts.promoCode}
            onChangeText={changeText}
            onSubmitEditing={() => {
              leaveSentField();
              submitTyped();
            }}
            placeholder={texts.promoCode}
            returnKeyType="done"
            stateKey="promoCode"
            value={promoCode}
          />
        ) : (
          <Points isLoading={loyalty.isLoading} {...picker} />
        )}
      </KeyboardAvoidingScrollView>
      <MKBottomButtonContainer>
        <MKButton
          {...action}
          containerStyle={ButtonStyles.full}
          disabled={isBusy || (waitsForChoice && !isReady)}
          disableType={isBusy ? 'spin' : 'default'}
          testID={buttonTestID}
        />
      </MKBottomButtonContainer>
      <MKPicker {...picker.pickerProps} isVisible={!isPromoTab && picker.pickerProps.isVisible} />
    </MKContainer>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: 24 },
  /** Where it stands under the tabs too. */
  fieldBelowBanner: { marginTop: 64 },
  spinner: { alignSelf: 'center', marginTop: 24 },
  /** Both fit into one line of the smallest phone. */
  tabs: { justifyContent: 'space-around', marginHorizontal: -8, marginTop: 16 },
});
