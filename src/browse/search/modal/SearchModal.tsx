import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextInputInstance } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { logEventWithParams } from '@/analytics/events';
import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { useReportUserDYEvent } from '@/analytics/personalisation/hooks';
import { MKBaseInput } from '@/components/atoms/MKBaseInput';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { search as testIds } from '@/elementIds';
import { searchSortFilterTexts } from '@/localization/texts/searchSortFilterTexts';
import { getCurrentRouteName, rootNavigationPush } from '@/navigation/rootNavigation';
import { logBranchEvent } from '@/platform/deepLinks';
import { IOS } from '@/platform/device';
import { ModalWindow } from '@/platform/modalWindow';
import { useStoreDispatch } from '@/store/hooks';
import { XL_HIT_SLOP } from '@/styles/buttons';
import { Colors } from '@/styles/colors';
import { convertWidth } from '@/styles/dimensions';
import { ANDROID_NAV_SHADOW, NAV_HORIZONTAL_PAD } from '@/styles/headers';
import { InputStyles } from '@/styles/inputs';

import { doGetSearchDidYouMeanSuccess, doSetSearchSuggestions } from '../slice';
import { useSearchModal } from '../hooks';
import { cancelSuggestions, requestSuggestions } from '../operations';
import type { SearchSuggestion } from '../requests';
import { SearchSuggestions } from './SearchSuggestions';

/** Tells everyone that the shopper searches. `typedText` may have led to another term. */
function reportSearch(term: string, typedText: string): void {
  void safelyLogFirebase(() => firebaseAnalytics.logSearch({ search_term: term }), 'logSearch');
  logEventWithParams('searchInputQuery', { currentScreen: getCurrentRouteName(), searchTerm: typedText });
  logBranchEvent({ eventName: 'Search', params: { searchQuery: term } }).catch(() => undefined);
}

/** Shorter texts could mean anything. */
const SHORTEST_TERM = 3;

/** The app's search, above whatever screen is shown. */
export function SearchModal() {
  const { isVisible, toggleVisibility } = useSearchModal();
  const dispatch = useStoreDispatch();
  const reportEvent = useReportUserDYEvent();
  const input = useRef<TextInputInstance>(null);
  const [searchTerm, setSearchTerm] = useState('');
  const [wasVisible, setWasVisible] = useState(isVisible);
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    // Reset at the next opening, so that the list doesn't change while the window fades out.
    if (isVisible) setSearchTerm('');
  }

  const changeTerm = (text: string) => {
    setSearchTerm(text);
    if (text.trim().length >= SHORTEST_TERM) {
      requestSuggestions(text);
    } else {
      cancelSuggestions();
      dispatch(doSetSearchSuggestions());
    }
  };
  const clearTerm = () => {
    changeTerm('');
    input.current?.focus();
  };
  const hide = () => {
    cancelSuggestions();
    toggleVisibility(false);
    dispatch(doGetSearchDidYouMeanSuccess([]));
  };
  const navigateForSearch = (term: string) => {
    reportSearch(term, searchTerm);
    reportEvent({
      events: [{ name: 'Keyword Search', properties: { dyType: 'keyword-search-v1', keywords: term } }],
    });
    hide();
    rootNavigationPush('SearchResultsScreen', { searchKeyword: term });
  };
  const handleOnSubmitEditing = () => {
    if (searchTerm) navigateForSearch(searchTerm);
  };
  const searchForSuggestion = ({ suggestion }: SearchSuggestion) => navigateForSearch(suggestion);
  const viewSearchResults = () => {
    logEventWithParams('searchListItemTap', { currentScreen: getCurrentRouteName(), itemTitle: searchTerm });
    navigateForSearch(searchTerm);
  };

  return (
    <ModalWindow
      animationType="fade"
      aria-label={searchSortFilterTexts.placeholder}
      onRequestClose={hide}
      transparent
      visible={isVisible}>
      <SafeAreaView edges={TOP_EDGE} style={styles.top}>
        <View style={styles.bar}>
          <MKBaseInput
            autoCapitalize="none"
            autoCorrect={false}
            autoFocus
            enterKeyHint="search"
            onChangeText={changeTerm}
            onSubmitEditing={handleOnSubmitEditing}
            placeholder={searchSortFilterTexts.placeholder}
            ref={input}
            style={[InputStyles.searchInput, styles.input]}
            testID={testIds.input}
            value={searchTerm}
          />
          {!!searchTerm && (
            <OpTouch hitSlop={XL_HIT_SLOP} onPress={clearTerm} style={styles.clear}>
              <MKImage image="grayClearX" size={CLEAR_SIZE} />
            </OpTouch>
          )}
          <MKText
            color="gray101s"
            onPress={hide}
            size={4}
            style={styles.cancel}
            text={searchSortFilterTexts.cancel}
          />
        </View>
        <SearchSuggestions
          onPressDYMSuggestion={searchForSuggestion}
          onPressSuggestion={searchForSuggestion}
          onViewSearchResultsPress={viewSearchResults}
          showDefaultSuggestions={!searchTerm}
        />
      </SafeAreaView>
      <OpTouch accessible={false} activeOpacity={1} onPress={hide} style={styles.backdrop} />
    </ModalWindow>
  );
}

const TOP_EDGE = ['top'] as const;

/** Room for the focus outline of browsers. */
const INPUT_PADDING = 8;
const CLEAR_SIZE = 15;
const CLEAR_WIDTH = convertWidth(CLEAR_SIZE);

const styles = StyleSheet.create({
  backdrop: { backgroundColor: Colors.black50, flex: 1 },
  bar: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    borderBottomWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    paddingLeft: NAV_HORIZONTAL_PAD,
    ...(IOS ? { borderBottomColor: Colors.navBorder, height: 48 } : { height: 56, ...ANDROID_NAV_SHADOW }),
  },
  /** The padding makes it easier to hit. */
  cancel: { paddingLeft: 16, paddingRight: NAV_HORIZONTAL_PAD, paddingVertical: 14 },
  /** Inside the field, which keeps its width when this comes and goes. */
  clear: { marginLeft: -CLEAR_WIDTH - 2 * INPUT_PADDING, marginRight: 2 * INPUT_PADDING },
  input: {
    height: 44,
    marginLeft: -INPUT_PADDING,
    paddingLeft: INPUT_PADDING,
    paddingRight: CLEAR_WIDTH + 2 * INPUT_PADDING,
  },
  top: { backgroundColor: Colors.white, zIndex: 1 },
});
