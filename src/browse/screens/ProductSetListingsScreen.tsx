import { useEffect, useEffectEvent, useMemo, useState } from 'react';

import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { useReportUserDYEvent, useReportUserDYPageview } from '@/analytics/personalisation/hooks';
import { useTopCategories } from '@/catalog/categories/hooks';
import type { GENDER } from '@/catalog/model/enumerations';
import type { ListingPage } from '@/catalog/requests/listings';
import { useProductSet } from '@/catalog/requests/useProductSet';
import { useTrackProductListView } from '@/catalog/viewHistory/hooks';
import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { MKContainer } from '@/components/atoms/MKContainer';
import { secondaryHeaderLeft } from '@/navigation/header/NavLeft';
import { defaultHeaderRight } from '@/navigation/header/NavRight';
import { useRefresh } from '@/hooks/useBusy';
import { truncateString } from '@/localization/format/names';
import { useRootRoute } from '@/navigation/screenNavigation';
import { useRootStackSetOptions } from '@/navigation/useRootStackSetOptions';

import type { AppliedFilters } from '../filters/selection';
import type { FacetValue } from '../filters/types';
import { ListControls } from '../list/ListControls';
import { NoProducts } from '../list/NoProducts';
import { PagedGrid } from '../list/PagedGrid';
import { logViewItems } from '../list/reportListing';
import { UnlessFailed } from '../list/UnlessFailed';
import { useFirstValue, useProductListingsFilters } from '../listing/hooks';
import {
  getCategoryNames,
  getEntries,
  getFilterParams,
  getSortParams,
} from '../listing/queryProductListings';
import { DEFAULT_SELECTION } from '../sort/options';

const LONGEST_TITLE = 24;

type SetOfProducts = { slugOrId: string | number; title: string };

/** The products that the shop has put together in a set. */
export function ProductSetListingsScreen() {
  const { params } = useRootRoute<'ProductSetListingsScreen'>();
  // A new key resets filters and sort order when the screen shows another set.
  return <ProductSetListing {...params} key={params.slugOrId} />;
}

function ProductSetListing({ slugOrId, title }: SetOfProducts) {
  const [selection, setSelection] = useState(DEFAULT_SELECTION);
  const [selectedFilters, setSelectedFilters] = useState<FacetValue[]>([]);
  const [gender, setGender] = useState<GENDER>();
  const reportEvent = useReportUserDYEvent();

  const { data: pages, ...query } = useProductSet({
    slugOrId,
    ...getSortParams(selection),
    ...getFilterParams(selectedFilters, true),
    gender,
  });
  const entries = useMemo(() => getEntries(pages), [pages]);
  const { isRefreshing, refresh } = useRefresh(query.refetch);
  const filterModel = useProductListingsFilters({
    listingData: pages,
    setSelectedFilters,
    setActiveGenderSizeScale: setGender,
  });
  const firstPage = useFirstValue(pages?.[0]);
  useReportSetView(slugOrId, title);
  useReportSetPages(pages);
  useHeader(title || pages?.[0]?.name || '');

  const handleApplyFilters = (...applied: AppliedFilters) => {
    reportEvent({ events: [{ name: 'Applied a Filter', properties: { pageType: 'Product Set' } }] });
    filterModel.handleApplyFilters(...applied);
  };

  return (
    <MKContainer>
      <UnlessFailed isRefreshing={query.isFetching} onRefresh={() => void query.refetch()} query={query}>
        <ListControls
          // Later on, the categories that are sent with chosen sizes count among the segments too.
          filterModel={{ ...filterModel, filterSegments: firstPage?.filterSegments }}
          filters={selectedFilters}
          gender={gender}
          handleApplyFilters={handleApplyFilters}
          hasEntries={entries.length > 0}
          isBarVisible={!!firstPage}
          setSort={setSelection}
          sort={selection}
        />
        {pages ? (
          <PagedGrid
            entries={entries}
            isRefreshing={isRefreshing}
            ListEmptyComponent={<NoProducts isFiltered={selectedFilters.length > 0} />}
            query={query}
            refresh={refresh}
          />
        ) : (
          <FullHeightLoading />
        )}
      </UnlessFailed>
    </MKContainer>
  );
}

function useHeader(title: string) {
  const options = useMemo(
    () => ({
      headerTitle: truncateString(title, LONGEST_TITLE),
      headerRight: defaultHeaderRight,
      headerLeft: secondaryHeaderLeft,
    }),
    [title],
  );
  useRootStackSetOptions(options);
}

/** Once for each set that the screen shows. */
function useReportSetView(slugOrId: string | number, title: string) {
  const trackListView = useTrackProductListView();
  const report = useEffectEvent(() => {
    const setSlug = String(slugOrId);
    void safelyLogFirebase(
      () => firebaseAnalytics.logViewItemList({ item_list_id: setSlug, item_list_name: title }),
      'logViewItemList',
    );
    trackListView({ setSlug, label: title });
  });
  useEffect(() => report(), [slugOrId, title]);
}

const CONTEXT = 'ProductSetListingsScreen';

/** At every page that comes. */
function useReportSetPages(pages?: readonly ListingPage[]) {
  const topCategories = useTopCategories();
  const reportPageview = useReportUserDYPageview();

  const report = useEffectEvent(async () => {
    const [firstPage] = pages ?? [];
    if (!pages || !firstPage) return;
    const names = getCategoryNames(firstPage, topCategories);
    const entries = pages.flatMap(({ products }) => products.entries);
    await logViewItems({ entries, categories: names.join(' | '), contextType: CONTEXT });
    reportPageview({ type: 'CATEGORY', data: names, contextType: CONTEXT });
  });
  useEffect(() => void report(), [pages]);
}
