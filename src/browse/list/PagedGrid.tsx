import { useEffect, useState } from 'react';
import type { ReactElement } from 'react';

import type { ListingEntry } from '@/catalog/model/types';

import { ProductListFooter, useProductListSeparator } from '../grid/listBanner';
import { ProductFlatList } from '../grid/ProductFlatList';
import { ErrorFetching } from './ErrorFetching';

type Props = {
  entries: readonly ListingEntry[];
  /** Where further products come from. */
  query: {
    isFetchNextPageError: boolean;
    hasNextPage: boolean;
    isFetching: boolean;
    isFetchingNextPage: boolean;
    fetchNextPage: () => Promise<unknown>;
  };
  isRefreshing: boolean;
  refresh: () => Promise<unknown>;
  ListEmptyComponent: ReactElement;
  scrollEnabled?: boolean;
  /** What the products were found by. */
  searchKeyword?: string;
};

/** A grid to which further products come as the shopper nears its end. */
export function PagedGrid({ entries, query, isRefreshing, refresh, searchKeyword, ...rest }: Props) {
  const ProductListSeparator = useProductListSeparator(entries);
  const { isFetchNextPageError, isFetching, isFetchingNextPage, hasNextPage, fetchNextPage } = query;
  /** The number of products when the shopper reached the end, because the list reports each end only once. */
  const [endedAt, setEndedAt] = useState<number>();
  const isMoreWanted = endedAt === entries.length && hasNextPage && !isFetching && !isFetchNextPageError;
  useEffect(() => {
    if (isMoreWanted) void fetchNextPage();
  }, [isMoreWanted, fetchNextPage]);

  return (
    <ProductFlatList
      {...rest}
      data={entries}
      ItemSeparatorComponent={ProductListSeparator}
      ListFooterComponent={
        isFetchNextPageError && !isFetchingNextPage ? (
          <ErrorFetching
            isRefreshing={isFetching}
            onRefresh={() => void fetchNextPage()}
            searchKeyword={searchKeyword}
          />
        ) : (
          <ProductListFooter data={entries} isLoading={isFetchingNextPage} />
        )
      }
      onEndReached={() => setEndedAt(entries.length)}
      onRefresh={() => void refresh()}
      refreshing={isRefreshing}
    />
  );
}
