import { logEventWithParams } from '@/analytics/events';
import { rootNavigate } from '@/navigation/rootNavigation';

import { useProductTileScreenContext } from '../contexts';
import type { ListingEntry } from '../model/types';
import { useProductSet } from '../requests/useProductSet';
import { useDYBelowFoldTapContext } from './DYBelowFoldProvider';
import { ProductSideScroller } from './ProductSideScroller';
import type { ProductSideScrollerProps } from './ProductSideScroller';
import { ScrollerPlaceholder, SeeMoreFooter } from './SideScroller';

type Props = Partial<Omit<ProductSideScrollerProps<ListingEntry>, 'data'>> & {
  slugOrId: string | number;
  /** The heading and the end of the row lead to the whole set. */
  canViewMore?: boolean;
};

/** A row with the first products of a set. Without a title of its own it takes the set's name. */
export function ProductSetSideScroller({ slugOrId, canViewMore, title, opTouchProps, ...rest }: Props) {
  const { data, isLoadingError } = useProductSet({ slugOrId });
  const context = useProductTileScreenContext();
  const { dyBelowFoldTapEvent } = useDYBelowFoldTapContext();

  if (isLoadingError) return null;
  if (!data) return <ScrollerPlaceholder size="BIG" />;
  const [firstPage] = data;
  const entries = firstPage?.products?.entries ?? [];
  if (entries.length === 0) return null;

  const shownTitle = title || firstPage?.name || '';
  const openSet = (tapped: string) => () => {
    if (context === 'HomeScreen')
      logEventWithParams('homepageModuleTap', { title: firstPage?.name || shownTitle });
    rootNavigate('ProductSetListingsScreen', { slugOrId, title: shownTitle });
    dyBelowFoldTapEvent(tapped);
  };
  return (
    <ProductSideScroller
      ListFooterComponent={canViewMore ? <SeeMoreFooter onPress={openSet('Product Set')} /> : undefined}
      {...rest}
      data={entries}
      opTouchProps={canViewMore ? { ...opTouchProps, onPress: openSet('Section Header') } : opTouchProps}
      title={shownTitle}
    />
  );
}
