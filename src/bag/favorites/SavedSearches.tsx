import { useState } from 'react';
import { FlatList } from 'react-native';

import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { SearchNoResults } from '@/browse/list/NoProducts';
import { SearchResultsBox } from '@/browse/list/SearchResultsBox';
import { useIsEditingSavedSearch, useSavedSearches } from '@/browse/savedSearches/hooks';
import { doBulkDeleteSavedSearches, doToggleEditSaveSearches } from '@/browse/savedSearches/slice';
import { useRefresh } from '@/hooks/useBusy';
import { commonTexts } from '@/localization/texts/commonTexts';
import { savedSearchesTexts } from '@/localization/texts/savedSearchesTexts';
import { RefreshControl } from '@/platform/refreshControl';
import { useStoreDispatch } from '@/store/hooks';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

import { FavoritesHeading, HeadingAction } from './FavoritesHeading';
import { refetchSavedSearchQueries } from './refetchSavedSearchQueries';
import { SavedSearchSection } from './SavedSearchSection';

const NO_KEYS: readonly string[] = [];

/** The saved searches with their first products. They can be deleted one by one, or several at once. */
export function SavedSearches() {
  const dispatch = useStoreDispatch();
  const searches = Object.values(useSavedSearches());
  const isEditing = useIsEditingSavedSearch();
  const [marked, setMarked] = useState(NO_KEYS);
  const { isRefreshing, refresh } = useRefresh(() => refetchSavedSearchQueries(searches));
  const selected = searches.map(({ key }) => key).filter(key => marked.includes(key));

  const toggleEditing = () => {
    performLayoutAnimation();
    setMarked(NO_KEYS);
    dispatch(doToggleEditSaveSearches());
  };
  const deleteSearches = (keys: string[]) => dispatch(doBulkDeleteSavedSearches(keys));
  const deleteSelected = () => {
    toggleEditing();
    deleteSearches(selected);
  };
  const toggleSelected = (key: string) =>
    setMarked(marked.includes(key) ? marked.filter(other => other !== key) : [...marked, key]);

  if (searches.length === 0) {
    return (
      <>
        <FavoritesHeading count={0} title={savedSearchesTexts.tabTitle} />
        <SearchResultsBox text={savedSearchesTexts.emptySaveResultMsg} />
        <SearchNoResults />
      </>
    );
  }
  return (
    <>
      <FavoritesHeading
        count={searches.length}
        left={
          isEditing && (
            <HeadingAction
              disabled={selected.length === 0}
              onPress={deleteSelected}
              text={commonTexts.delete}
            />
          )
        }
        right={
          <HeadingAction onPress={toggleEditing} text={isEditing ? commonTexts.cancel : commonTexts.edit} />
        }
        title={savedSearchesTexts.tabTitle}
      />
      <FlatList
        {...DEFAULT_SCROLL_VIEW_PROPS}
        data={searches}
        initialNumToRender={2}
        keyExtractor={({ key }) => key}
        refreshControl={
          <RefreshControl
            onRefresh={isEditing ? undefined : () => void refresh()}
            refreshing={isRefreshing}
          />
        }
        renderItem={({ item }) => (
          <SavedSearchSection
            isEditing={isEditing}
            isSelected={selected.includes(item.key)}
            onDelete={key => deleteSearches([key])}
            onSelect={toggleSelected}
            search={item}
          />
        )}
      />
    </>
  );
}
