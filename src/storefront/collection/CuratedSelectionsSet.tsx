import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { ProductListFooter } from '@/browse/grid/listBanner';
import { ProductFlatList } from '@/browse/grid/ProductFlatList';
import { getEntries } from '@/browse/listing/queryProductListings';
import { ProductListContext } from '@/catalog/contexts';
import { useProductSet } from '@/catalog/requests/useProductSet';
import { MKHeading } from '@/components/atoms/MKHeading';
import { curatedSelectionsTexts } from '@/localization/texts/curatedSelectionsTexts';

import { NearMark } from '../modules/WhenNear';

/**
 * How long, in ms, to ignore `onEndReached` after an error. Showing the error moves the end of the list, which must not
 * cause a new request by itself.
 */
const REST_AFTER_FAILURE = 1000;

/** All products of a set, a page at a time as the shopper comes near the end. */
export function CuratedSelectionsSet({
  generalCuratedSelectionsSet: { setId },
}: {
  generalCuratedSelectionsSet: { setId: number | string };
}) {
  const query = useProductSet({ slugOrId: setId });
  const { data: pages, hasNextPage, isFetchingNextPage, fetchNextPage, errorUpdatedAt } = query;
  const products = useMemo(() => getEntries(pages), [pages]);
  if (products.length === 0) return null;

  const fetchMore = () => {
    const hasJustFailed = Date.now() - errorUpdatedAt < REST_AFTER_FAILURE;
    if (hasNextPage && !isFetchingNextPage && !hasJustFailed) void fetchNextPage({ cancelRefetch: false });
  };
  return (
    <ProductListContext value="CollectionScreen">
      <View style={styles.set}>
        <MKHeading titleType="gray">{curatedSelectionsTexts.shopAllLooks}</MKHeading>
        <ProductFlatList data={products} scrollEnabled={false} />
        <NearMark onNear={fetchMore} />
        <ProductListFooter data={products} isLoading={isFetchingNextPage} />
      </View>
    </ProductListContext>
  );
}

const styles = StyleSheet.create({ set: { paddingVertical: 20 } });
