import { useLayoutEffect, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { logEventWithParams } from '@/analytics/events';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKImage } from '@/components/atoms/MKImage';
import { MKInput } from '@/components/atoms/MKInput';
import { MKPicker } from '@/components/atoms/MKPicker';
import { MKText } from '@/components/atoms/MKText';
import { KeyboardAvoidingScrollView } from '@/components/molecules/form/KeyboardAvoidingScrollView';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import { FlashBanner } from '@/components/molecules/overlays/FlashBanner';
import type { FlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { MKTagTabs } from '@/components/molecules/tabs/MKTagTabs';
import { doRedeemReward, getUnusedRewardCode } from '@/loyalty/unusedRewards';
import { useLoyaltyAPI } from '@/loyalty/useLoyaltyAPI';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { useLeaveWhenDone } from '@/navigation/useDisableNav';
import { useIsUserLoggedIn } from '@/session/hooks';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';
import { ButtonStyles } from '@/styles/buttons';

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

/** "refused": the platform doesn't take this code. "failed": nobody knows whether it would. */
export type PromoCodeOutcome = 'applied' | 'refused' | 'failed';

type Props = {
  /** The checkouts call these by different names. */
  labels: { title: string; apply: string; applyPoints: string };
  isLoyaltyEnabled?: boolean;
  /** Says itself what is wrong, in the banner. */
  submitPromoCode: (code: string) => Promise<PromoCodeOutcome>;
  isProcessing: boolean;
  banner: Pick<FlashBannerProps, 'visible' | 'text' | 'hideBanner'>;
  showBanner: (text: string) => void;
  buttonTestID: string;
};

/** Where a promo code is typed, or made of a member's points. It closes when the order has the code. */
export function PromoCodePage({
  labels,
  isLoyaltyEnabled = true,
  submitPromoCode,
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
  // Points that were spent on a code are not lost when the order didn't get it.
  const [promoCode, setPromoCode] = useState(useStoreSelector(({ user }) => getUnusedRewardCode(user)));
  const [isWrong, setIsWrong] = useState(false);
  const [selectedTab, setSelectedTab] = useState(texts.enterPromoCode);
  const [isRedeeming, setIsRedeeming] = useState(false);
  const isBusy = isProcessing || isRedeeming;
  const close = useLeaveWhenDone(isBusy, () => navigation.goBack());

  const title = hasTabs ? labels.title : texts.enterPromoCode;
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);

  const changeCode = (code: string) => {
    setPromoCode(code);
    setIsWrong(false);
  };
  const submit = async (code: string) => {
    const outcome = code === '' ? 'refused' : await submitPromoCode(code);
    setIsWrong(outcome === 'refused');
    if (outcome === 'applied') close();
  };
  const redeem = async () => {
    const { selected } = picker;
    const { userDetails } = loyalty;
    picker.closePicker();
    if (!selected || !userDetails) return;
    logEventWithParams('loyaltyCheckoutRedeem', { couponRedeemed: selected.name });
    setIsRedeeming(true);
    try {
      const code = await dispatch(doRedeemReward(selected, userDetails));
      changeCode(code);
      await submit(code);
      void loyalty.refetchUserDetails();
    } catch {
      showBanner(texts.errorRedeemingReward);
    }
    setIsRedeeming(false);
  };

  const isPromoTab = !hasTabs || selectedTab === texts.enterPromoCode;
  const getAction = () => {
    if (isPromoTab) return { text: labels.apply, onPress: () => void submit(promoCode) };
    if (picker.hasEnoughPointsToRedeem) return { text: texts.redeemReward, onPress: () => void redeem() };
    return { text: texts.returnToCheckout, onPress: close };
  };
  const tabs = [
    { text: texts.enterPromoCode, isActive: isPromoTab, onPress: setSelectedTab },
    { text: labels.applyPoints, isActive: !isPromoTab, onPress: setSelectedTab, disabled: loyalty.isError },
  ];

  return (
    <MKContainer>
      <FlashBanner {...banner} useDefaultPaddingV />
      <KeyboardAvoidingScrollView keyboardShouldPersistTaps="handled" useDefaultPadding>
        {hasTabs && <MKTagTabs rootStyle={styles.tabs} tagConfigs={tabs} />}
        {isPromoTab ? (
          <MKInput
            autoCapitalize="characters"
            autoCorrect={false}
            autoFocus
            containerStyle={styles.field}
            error={isWrong}
            errorMessage={texts.errorMessage}
            inputTestID="promoCodeInput"
            isCustomInput
            label={promoCode && texts.promoCode}
            onChangeText={changeCode}
            onSubmitEditing={() => {
              Keyboard.dismiss();
              void submit(promoCode);
            }}
            placeholder={texts.promoCode}
            returnKeyType="done"
            stateKey="promoCode"
            value={promoCode}
          />
        ) : (
          <>
            <MKText mTpx={24} text={texts.youHaveXPoints(picker.userPoints)} />
            {picker.hasEnoughPointsToRedeem ? (
              <MKInput
                RightElement={<MKImage dimensions={styles.arrow} image="arrowDropdown" />}
                containerStyle={styles.field}
                inputTestID="selectRewardDropdownInput"
                // The picker fills it.
                onChangeText={() => undefined}
                onPress={picker.openPicker}
                placeholder={texts.selectRewardAmount}
                stateKey="applyOrbiskPoints"
                value={picker.selected?.name ?? ''}
              />
            ) : (
              <MKText text={texts.youDontHaveEnoughPointsToRedeem} />
            )}
          </>
        )}
      </KeyboardAvoidingScrollView>
      <MKBottomButtonContainer>
        <MKButton
          {...getAction()}
          containerStyle={ButtonStyles.full}
          disabled={isBusy}
          disableType="spin"
          testID={buttonTestID}
        />
      </MKBottomButtonContainer>
      <MKPicker {...picker.pickerProps} isVisible={!isPromoTab && picker.pickerProps.isVisible} />
    </MKContainer>
  );
}

const styles = StyleSheet.create({
  arrow: { height: 4, position: 'absolute', right: 12, width: 8 },
  field: { marginTop: 24 },
  tabs: { justifyContent: 'space-around', marginTop: 16 },
});
