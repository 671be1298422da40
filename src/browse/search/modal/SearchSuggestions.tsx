import { Fragment } from 'react';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Divider } from '@/components/atoms/Divider';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { useTrueAfter } from '@/hooks/timers';
import { searchTexts } from '@/localization/texts/searchTexts';
import { ENABLE_DID_YOU_MEAN } from '@/platform/build';
import { useFrameHeight } from '@/platform/frame';
import { useStoreSelector } from '@/store/hooks';
import { Colors } from '@/styles/colors';
import { NAV_HORIZONTAL_PAD } from '@/styles/headers';

import { useSearchDidYouMean, useSearchSuggestions } from '../hooks';
import type { SearchSuggestion } from '../requests';
import { SearchResultRow } from './SearchResultRow';
import { SuggestionCapsule } from './SuggestionCapsule';

type Props = {
  onPressSuggestion: (suggestion: SearchSuggestion) => void;
  onPressDYMSuggestion: (suggestion: SearchSuggestion) => void;
  onViewSearchResultsPress: () => void;
  showDefaultSuggestions: boolean;
};

/**
 * How long, in ms, the old suggestions stay visible while new ones load, so that the list doesn't flicker with every
 * letter. Mobile networks rarely take longer.
 */
const USUAL_WAIT = 1000;

const DEFAULT_SUGGESTIONS: SearchSuggestion[] = [
  'Yeezy',
  'Off White',
  'Jordan 1',
  'Jordan 11',
  'Presto Mid',
].map(suggestion => ({ suggestion }));

const getWord = ({ suggestion }: SearchSuggestion) => suggestion.toLowerCase();

/** Each once, whatever its letter case; the first stays. */
const withoutRepeats = (suggestions: readonly SearchSuggestion[]) =>
  suggestions.filter(
    (suggestion, index) => suggestions.findIndex(other => getWord(other) === getWord(suggestion)) === index,
  );

const Box = ({ children }: { children: ReactNode }) => (
  <MKView alignItems="center" backgroundColor="white" style={styles.box}>
    {children}
  </MKView>
);

/** What the search offers for the typed text. */
export function SearchSuggestions({ showDefaultSuggestions, ...handlers }: Props) {
  const { data, responseFromServer } = useSearchSuggestions();
  const { areSuggestionsLoading, suggestionsError } = useStoreSelector(state => state.search);

  const isSlow = useTrueAfter(USUAL_WAIT, areSuggestionsLoading);
  const maxHeight = useFrameHeight() / 2;

  // The last search's failure isn't worth keeping in view.
  if (isSlow || (areSuggestionsLoading && suggestionsError)) {
    return (
      <Box>
        <MKText mBpx={8} text={searchTexts.searching} />
        <LoadingSpinner size="small" />
      </Box>
    );
  }
  if (suggestionsError) {
    return (
      <Box>
        <MKText text={searchTexts.suggestionsError} textAlign="center" />
      </Box>
    );
  }
  const showDefaults = showDefaultSuggestions || (data.length === 0 && !responseFromServer);
  const suggestions = showDefaults ? DEFAULT_SUGGESTIONS : withoutRepeats(data);
  return (
    <>
      <ScrollView
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        style={[styles.list, { maxHeight }]}>
        {suggestions.map((item, index) => (
          <Fragment key={`${item.suggestion}-${index}`}>
            {index > 0 && <Divider />}
            <SearchResultRow item={item} onPress={handlers.onPressSuggestion} />
          </Fragment>
        ))}
        {suggestions.length === 0 && (
          <EmptySuggestions onPressViewSearchBtn={handlers.onViewSearchResultsPress} />
        )}
      </ScrollView>
      <Divider />
      {ENABLE_DID_YOU_MEAN && !showDefaults && (
        <DidYouMean known={data} onPressDYMSuggestion={handlers.onPressDYMSuggestion} />
      )}
    </>
  );
}

type DidYouMeanProps = Pick<Props, 'onPressDYMSuggestion'> & { known: readonly SearchSuggestion[] };

/** Corrections that are not among the suggestions already. */
function DidYouMean({ known, onPressDYMSuggestion }: DidYouMeanProps) {
  const words = new Set(known.map(getWord));
  const corrections = useSearchDidYouMean().filter(correction => !words.has(getWord(correction)));
  if (corrections.length === 0) return null;
  return (
    <MKView backgroundColor="white" style={styles.box}>
      <MKText bold color="red" mBpx={8} text={searchTexts.didYouMean} />
      <ScrollView horizontal keyboardShouldPersistTaps="handled" showsHorizontalScrollIndicator={false}>
        {corrections.map((correction, index) => (
          <SuggestionCapsule
            dymSuggestion={correction}
            isFirst={index === 0}
            isLast={index === corrections.length - 1}
            key={`${correction.suggestion}-${correction.resourceId}`}
            onPressDYMSuggestion={onPressDYMSuggestion}
          />
        ))}
      </ScrollView>
    </MKView>
  );
}

const styles = StyleSheet.create({
  box: { paddingHorizontal: NAV_HORIZONTAL_PAD, paddingVertical: 16 },
  list: { backgroundColor: Colors.white, flexGrow: 0 },
});

/** Shown when there are no suggestions. The shopper can still search for the typed text. */
export const EmptySuggestions = ({ onPressViewSearchBtn }: { onPressViewSearchBtn: () => void }) => (
  <MKView backgroundColor="white" pAllpx={NAV_HORIZONTAL_PAD}>
    <MKButton onPress={onPressViewSearchBtn} text={searchTexts.viewSearchResults} />
  </MKView>
);
