import { useEffect, useState } from 'react';
import type { ReactElement } from 'react';

import type { ListingEntry } from '@/catalog/model/types';

import { ProductListFooter, useProductListSeparator } from '../grid/listBanner';
import { ProductFlatList } from '../grid/ProductFlatList';

type Props = {
  entries: readonly ListingEntry[];
  /** Where further products come from. */
  query: {
    isError: boolean;
    hasNextPage: boolean;
    isFetching: boolean;
    isFetchingNextPage: boolean;
    fetchNextPage: () => Promise<unknown>;
  };
  isRefreshing: boolean;
  refresh: () => Promise<unknown>;
  ListEmptyComponent: ReactElement;
  scrollEnabled?: boolean;
};

/** A grid to which further products come as the shopper nears its end. */
export function PagedGrid({ entries, query, isRefreshing, refresh, ...rest }: Props) {
  const ProductListSeparator = useProductListSeparator(entries);
  const { isError, isFetching, hasNextPage, fetchNextPage } = query;
  /** How many products there were when the shopper came to their end. The list tells it once only. */
  const [endedAt, setEndedAt] = useState<number>();
  const isMoreWanted = endedAt === entries.length && hasNextPage && !isFetching && !isError;
  useEffect(() => {
    if (isMoreWanted) void fetchNextPage();
  }, [isMoreWanted, fetchNextPage]);

  return (
    <ProductFlatList
      {...rest}
      data={entries}
      ItemSeparatorComponent={ProductListSeparator}
      ListFooterComponent={<ProductListFooter data={entries} isLoading={query.isFetchingNextPage} />}
      onEndReached={() => setEndedAt(entries.length)}
      onRefresh={() => void refresh()}
      refreshing={isRefreshing}
    />
  );
}
