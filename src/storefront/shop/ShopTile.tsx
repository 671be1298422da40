import { StyleSheet } from 'react-native';

import { logEventWithParams } from '@/analytics/events';
import { useReportUserDYEvent } from '@/analytics/personalisation/hooks';
import { GracefulImage } from '@/components/atoms/GracefulImage';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { rootNavigate } from '@/navigation/rootNavigation';
import { convertHeight, convertWidth } from '@/styles/dimensions';
import { getImageSource } from '@/styles/records';

import { hasTarget } from '../content/readers';
import type { ListingReference } from '../content/readers';

interface Props extends ListingReference {
  label: string;
  imageSource: string;
}

function openListing({ listingType, listingId, label, slug, curatedSelectionUrl }: Props) {
  switch (listingType) {
    case 'curatedSelection':
      return rootNavigate('CollectionScreen', { url: curatedSelectionUrl });
    case 'set':
      return rootNavigate('ProductSetListingsScreen', { slugOrId: listingId, title: label });
    case 'slug':
      return rootNavigate('ProductListingsScreen', { slug, categoryName: label });
    case 'category':
      return rootNavigate('ProductListingsScreen', { categoryId: listingId, categoryName: label });
  }
}

/** A picture with the name of the listing that it leads to. */
export function ShopTile(props: Props) {
  const { label, imageSource } = props;
  const reportEvent = useReportUserDYEvent();

  const handlePress = () => {
    logEventWithParams('shopBannerTap', { title: label });
    reportEvent({ events: [{ name: 'Featured Category Click', properties: { category: label } }] });
    openListing(props);
  };
  const canOpen = hasTarget(props);
  return (
    <OpTouch disabled={!canOpen} onPress={canOpen ? handlePress : undefined} style={styles.tile}>
      <GracefulImage source={getImageSource(imageSource)} style={styles.picture} />
      <MKText mTpx={convertHeight(10)} text={label} textAlign="center" />
    </OpTouch>
  );
}

const WIDTH = convertWidth(160);

const styles = StyleSheet.create({
  picture: { height: WIDTH * 0.75, width: WIDTH },
  tile: { alignItems: 'center', marginBottom: convertHeight(16), width: WIDTH },
});
