/*
 * Lets a member pick a birth date and sends it to the platform. The text field only displays the
 * date: a press on it opens the picker, and the confirmed date comes back through `selectDate`.
 * The save button passes that date to the shared modal request, whose success refetches the user
 * details and closes the modal. The date stays in state after a failure, so the member can send it
 * again without picking it anew.
 */
import { format } from 'date-fns/format';
import { useState } from 'react';

import { logEvent } from '@/analytics/events';
import { DropdownArrow } from '@/components/atoms/input/DropdownArrow';
import { MKInput } from '@/components/atoms/MKInput';
import { MKText } from '@/components/atoms/MKText';

import { GoldButton, SerifText } from '../look';
import { recordBirthday } from '../requests';
import { DatePicker } from './DatePicker';
import { LoyaltyModal, useModalRequest, ModalStyles } from './LoyaltyModal';

/**
 * `dateFormat` is only shown to the member, as placeholder and label. The value is formatted with
 * the separate date-fns pattern 'MM/dd/yyyy', where upper-case D and Y mean something else, so the
 * two must be changed together but can't be shared.
 */
export const loyaltyBirthdayModalTexts = {
  title: 'Birthday Reward',
  upperText: 'Enter your birthday below for a special gift!',
  ctaTitle: 'SAVE BIRTHDAY',
  dateFormat: 'MM/DD/YYYY',
  bannerErrorMessage: 'Oops, something went wrong. Please try again.',
};
const texts = loyaltyBirthdayModalTexts;

export const TEST_IDS = { mkInput: 'mkInput' };

/**
 * Without a date `formattedDate` is '', which makes the field show its placeholder and hides its
 * label. 9 March 1990 gives '03/09/1990'.
 */
function useBirthdaySelection() {
  const [birthday, setBirthday] = useState<Date>();
  const [isDatePickerOpen, setIsDatePickerOpen] = useState(false);
  return {
    birthday,
    formattedDate: birthday ? format(birthday, 'MM/dd/yyyy') : '',
    isDatePickerOpen,
    selectDate: (date: Date) => {
      setIsDatePickerOpen(false);
      setBirthday(date);
    },
    setDatePickerOpen: () => setIsDatePickerOpen(true),
    setDatePickerClosed: () => setIsDatePickerOpen(false),
  };
}

interface Props {
  /** The campaign's terms. */
  message: string;
  visible: boolean;
  closeModal: () => void;
  refetchUserDetails: () => void;
}

/** Asks members for their birthday, on which they get a gift. */
export function LoyaltyBirthdayModal({ message, visible, closeModal, refetchUserDetails }: Props) {
  const { birthday, formattedDate, selectDate, ...picker } = useBirthdaySelection();
  const { mutate, isSending, banner } = useModalRequest({
    name: 'recordBirthday',
    visible,
    send: recordBirthday,
    // The refetch isn't awaited: the modal closes while the new details are still loading.
    onSuccess: () => {
      refetchUserDetails();
      closeModal();
    },
    failureText: texts.bannerErrorMessage,
  });
  // The picker has its own visibility, so it is closed along with the modal. Otherwise its flag
  // would still be true when the modal is opened again.
  const close = () => {
    picker.setDatePickerClosed();
    closeModal();
  };
  // The button is disabled without a date; the check also narrows `birthday` to a `Date` for
  // `mutate`.
  const save = () => {
    if (!birthday) return;
    logEvent('loyaltyBirthdaySave');
    mutate(birthday);
  };
  return (
    <LoyaltyModal
      above={
        <DatePicker
          date={birthday}
          isVisible={picker.isDatePickerOpen}
          onCancel={picker.setDatePickerClosed}
          onConfirm={date => {
            logEvent('loyaltyBirthdayEnter');
            selectDate(date);
          }}
        />
      }
      banner={banner}
      name="LoyaltyBirthdayModal"
      onRequestClose={close}
      title={texts.title}
      visible={visible}>
      <SerifText color="gray101s" lineHeight={26} size={1} text={texts.upperText} />
      <MKInput
        RightElement={<DropdownArrow />}
        containerStyle={ModalStyles.field}
        inputTestID={TEST_IDS.mkInput}
        label={formattedDate && texts.dateFormat}
        onPress={picker.setDatePickerOpen}
        placeholder={texts.dateFormat}
        stateKey="date"
        value={formattedDate}
      />
      <MKText color="gray101s" lineHeight={20} mTpx={12} size={3} text={message} />
      <GoldButton
        backgroundColor={birthday ? 'loyaltyPrimary' : 'gray101s'}
        disabled={!birthday || isSending}
        disableType={isSending ? 'spin' : 'default'}
        mTpx={32}
        onPress={save}
        text={texts.ctaTitle}
      />
    </LoyaltyModal>
  );
}
