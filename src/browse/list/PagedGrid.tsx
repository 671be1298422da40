import type { ComponentType } from 'react';

import type { ListingEntry } from '@/catalog/model/types';

import { ProductListFooter, useProductListSeparator } from '../grid/listBanner';
import { ProductFlatList } from '../grid/ProductFlatList';

type Props = {
  entries: readonly ListingEntry[];
  /** Where further products come from. */
  query: {
    hasNextPage: boolean;
    isFetching: boolean;
    isFetchingNextPage: boolean;
    fetchNextPage: () => Promise<unknown>;
  };
  isRefreshing: boolean;
  refresh: () => Promise<unknown>;
  ListEmptyComponent: ComponentType;
  scrollEnabled?: boolean;
};

/** A grid to which further products come as the shopper nears its end. */
export function PagedGrid({ entries, query, isRefreshing, refresh, ...rest }: Props) {
  const ProductListSeparator = useProductListSeparator(entries);
  const fetchNextPage = () => {
    if (query.hasNextPage && !query.isFetching) void query.fetchNextPage();
  };
  return (
    <ProductFlatList
      {...rest}
      data={entries}
      ItemSeparatorComponent={ProductListSeparator}
      ListFooterComponent={<ProductListFooter data={entries} isLoading={query.isFetchingNextPage} />}
      onEndReached={fetchNextPage}
      onRefresh={() => void refresh()}
      refreshing={isRefreshing}
    />
  );
}
