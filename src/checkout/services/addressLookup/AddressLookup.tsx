import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { logEventWithParams } from '@/analytics/events';
import { AutofillModal } from '@/components/organisms/modals/AutofillModal';
import type { Suggestion, SuggestionSection } from '@/components/organisms/modals/AutofillModal';
import { useToggle } from '@/hooks/useToggle';
import { domesticCheckoutFormTexts } from '@/localization/texts/domesticCheckoutFormTexts';

import { AddressConfirmationDialog } from './AddressConfirmationDialog';
import { getGooglePlaces } from './places';
import type { Place } from './places';

/** A suggested address, or without a `placeId` the text as it was typed. */
export type AddressOption = Suggestion & { placeId?: string };

const SHORTEST_SEARCH = 3;
const MOST_SUGGESTIONS = 3;

type Search = {
  /** Of the last text that was answered. */
  places?: Place[];
  isAnswered: boolean;
};

const NO_SEARCH: Search = { isAnswered: false };

/** The suggested addresses, then the text as typed. When the look-up fails, the typed text can still be chosen. */
function makeSections({ places, isAnswered }: Search, typed: string): SuggestionSection<AddressOption>[] {
  if (!isAnswered || typed.length < SHORTEST_SEARCH) return [];
  const suggested = places?.slice(0, MOST_SUGGESTIONS).map(({ fullAddress: label, placeId }) => ({
    label,
    placeId,
  }));
  return [
    ...(suggested ? [{ title: domesticCheckoutFormTexts.suggestedAddresses, data: suggested }] : []),
    { title: domesticCheckoutFormTexts.enteredAddress, data: [{ label: typed }] },
  ];
}

function useAddressSearch() {
  const [search, setSearch] = useState(NO_SEARCH);
  const latest = useRef('');

  const searchFor = async (typed: string) => {
    latest.current = typed;
    if (typed.length < SHORTEST_SEARCH) return setSearch(NO_SEARCH);
    const places = await getGooglePlaces(typed).catch(() => undefined);
    if (latest.current !== typed) return;
    setSearch(last => ({ places: places ?? last.places, isAnswered: true }));
  };
  // Between two answers the earlier suggestions stay, with the text as it is by now.
  return { getSections: (typed: string) => makeSections(search, typed), searchFor };
}

type Props = {
  isAutofillModalVisible: boolean;
  toggleAutofillModalVisibility: (isVisible: boolean) => void;
  handleOptionSelect: (option: AddressOption) => void;
  /** Called after a choice, as soon as the form can take the focus. */
  focusNextField: () => void;
};

/** Finds an address while it is being typed. */
export function AddressLookup({
  isAutofillModalVisible,
  toggleAutofillModalVisibility,
  handleOptionSelect,
  focusNextField,
}: Props) {
  const { getSections, searchFor } = useAddressSearch();
  const [customOption, setCustomOption] = useState<AddressOption>();
  const [isAsking, toggleAsking] = useToggle();
  const [leadsOn, toggleLeadsOn] = useToggle();

  const close = (isDone = false) => {
    toggleLeadsOn(isDone);
    toggleAsking(false);
    toggleAutofillModalVisibility(false);
  };
  const select = (option: AddressOption) => {
    close(true);
    handleOptionSelect(option);
  };
  const logChoice = (isSuggested: boolean) =>
    logEventWithParams('addressLookupModalSelection', { suggested: String(isSuggested) });
  const press = (option: AddressOption) => {
    const isSuggested = option.placeId !== undefined;
    logChoice(isSuggested);
    if (isSuggested) return select(option);
    Keyboard.dismiss();
    setCustomOption(option);
    toggleAsking(true);
  };
  /** Takes the street as it was typed, unasked: the question would swallow what is typed into the next fields. */
  const leave = (typed: string, isBackwards: boolean) => {
    close(!isBackwards);
    if (typed.length < SHORTEST_SEARCH) return;
    logChoice(false);
    handleOptionSelect({ label: typed });
  };

  return (
    <AutofillModal<AddressOption>
      getSections={getSections}
      navTitle={domesticCheckoutFormTexts.addressNavTitle}
      onChangeTextCallback={text => void searchFor(text)}
      onItemPress={press}
      onLeave={leave}
      onRequestClose={() => close()}
      placeholder={domesticCheckoutFormTexts.addressPlaceholder}
      returnFocus={leadsOn ? focusNextField : undefined}
      stateKey="addressLine1"
      visible={isAutofillModalVisible}>
      <AddressConfirmationDialog
        handleConfirmingCustomAddress={() => customOption && select(customOption)}
        isCustomAddressConfirmationVisible={isAsking}
        setIsCustomAddressConfirmationVisible={toggleAsking}
      />
    </AutofillModal>
  );
}
