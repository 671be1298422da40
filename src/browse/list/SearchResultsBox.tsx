import { StyleSheet } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { searchSortFilterTexts } from '@/localization/texts/searchSortFilterTexts';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

type Props = {
  searchKeyword?: string;
  /** None while they are being counted. */
  numSearchResults?: number;
  /** Shown when there is no keyword. */
  text?: string;
  textStyle?: StyleProp<TextStyle>;
};

/** Longer search terms are shortened, so that the results stay visible. */
const LONGEST_KEYWORD = 100;

export function shortenKeyword(keyword: string): string {
  // By characters: half an emoji is none.
  const characters = [...keyword];
  return characters.length > LONGEST_KEYWORD ? `${characters.slice(0, LONGEST_KEYWORD).join('')}…` : keyword;
}

function describeResults(searchKeyword: string, totalItem?: number) {
  const { resultsLoading, noResultTexts, singleResultText, multipleResultsText } = searchSortFilterTexts;
  const getText = () => {
    if (totalItem === undefined) return resultsLoading;
    if (!totalItem) return noResultTexts;
    return totalItem === 1 ? singleResultText : multipleResultsText;
  };
  return searchSortFilterTexts.formatString(getText(), {
    searchKeyword: shortenKeyword(searchKeyword),
    totalItem,
  });
}

/** Shows the search term and the number of results. */
export const SearchResultsBox = ({ searchKeyword, numSearchResults, text, textStyle }: Props) => (
  <MKView backgroundColor="white248s" style={styles.box}>
    <MKText
      accessibilityLiveRegion="polite"
      style={textStyle}
      text={searchKeyword ? describeResults(searchKeyword, numSearchResults) : text}
      textAlign="center"
    />
  </MKView>
);

const styles = StyleSheet.create({
  /** The text is as wide as the box, so that a long word breaks where that ends. */
  box: { justifyContent: 'center', paddingHorizontal: DEFAULT_PAD_HORIZONTAL, paddingVertical: 12 },
});
