import { StyleSheet } from 'react-native';

import { ProductList } from '@/browse/list/ProductList';
import { FiltersDescription } from '@/browse/savedSearches/edit/FiltersDescription';
import type { SavedSearch } from '@/browse/savedSearches/types';
import { ProductListContext } from '@/catalog/contexts';
import { MKHeadingTitle } from '@/components/atoms/MKHeadingTitle';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { MKSwipeRow } from '@/components/molecules/rows/MKSwipeRow';
import { savedSearchesTexts } from '@/localization/texts/savedSearchesTexts';
import { useHomeTabNavigation } from '@/navigation/screenNavigation';
import { convertWidth, WIDTH } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

import { useOpenSavedSearch } from './useOpenSavedSearch';

type Props = {
  search: SavedSearch;
  isEditing: boolean;
  isSelected: boolean;
  onSelect: (key: string) => void;
  onDelete: (key: string) => void;
};

/** A saved search: its name and filters, which can be edited, and the first of its products. */
export function SavedSearchSection({ search, isEditing, isSelected, onSelect, onDelete }: Props) {
  return (
    <>
      <MKSwipeRow
        enableSwipeToDelete
        hiddenText={savedSearchesTexts.deleteEntry}
        isEditable={isEditing}
        isSelected={isSelected}
        item={search.key}
        name={search.name}
        onPressDelete={onDelete}
        onPressRow={onSelect}
        paddingLeft={isEditing ? undefined : DEFAULT_PAD_HORIZONTAL}>
        <SectionHeader isEditing={isEditing} search={search} />
      </MKSwipeRow>
      <ProductListContext value="FavoritesScreen">
        <Preview search={search} />
      </ProductListContext>
    </>
  );
}

function SectionHeader({ search, isEditing }: Pick<Props, 'search' | 'isEditing'>) {
  const navigation = useHomeTabNavigation();
  const { key, name, sort, selectedFilters, activeGenderSizeScale } = search;
  const content = (
    <>
      <MKView style={styles.line}>
        {!isEditing && <MKImage accessible={false} image="pencil" mRpx={8} resizeMode="contain" size={15} />}
        <MKHeadingTitle flexShrink={1} numberOfLines={1} textTransform="uppercase">
          {name}
        </MKHeadingTitle>
        <MKText bold size={4} style={styles.sort} text={sort.label} />
      </MKView>
      <FiltersDescription genderSizeScale={activeGenderSizeScale} selectedFilters={selectedFilters} />
    </>
  );
  // While searches are selected, the whole row is a button.
  if (isEditing) return <MKView style={styles.header}>{content}</MKView>;
  return (
    <OpTouch
      onPress={() => navigation.navigate('EditSavedSearchScreen', { savedSearchKey: key })}
      style={styles.header}>
      {content}
    </OpTouch>
  );
}

function Preview({ search }: { search: SavedSearch }) {
  const openSavedSearch = useOpenSavedSearch();
  const { categoryId, slug, name, searchFetchParams } = search;
  const getSource = () => {
    if (categoryId !== undefined) return { category: { id: categoryId, name } };
    if (slug) return { slug, nameOfSlug: name };
    return searchFetchParams && { searchKeywordAndParams: { keyword: name, searchFetchParams } };
  };
  const source = getSource();
  if (!source) return null;
  return (
    <ProductList
      {...source}
      containerStyle={styles.preview}
      initialActiveGenderSizeScale={search.activeGenderSizeScale}
      initialSelectedFilters={search.selectedFilters}
      initialSelectedSort={search.sort}
      onPressSeeAllFromSavedSearch={() => openSavedSearch(search)}
    />
  );
}

const styles = StyleSheet.create({
  /** As wide as the row leaves it. */
  header: { maxWidth: '100%', width: WIDTH },
  line: { alignItems: 'center', flexDirection: 'row', width: '100%' },
  preview: { minHeight: convertWidth(250) },
  sort: { marginLeft: 'auto', paddingLeft: 12 },
});
