import { StyleSheet, View } from 'react-native';

import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { Icons } from '@/assets/icons';
import { GracefulImage } from '@/components/atoms/GracefulImage';
import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { rootNavigate } from '@/navigation/rootNavigation';
import { Colors } from '@/styles/colors';
import { convertWidth } from '@/styles/dimensions';
import { getImageSource } from '@/styles/records';

import { hasTarget } from '../content/readers';
import type { HeroModule } from './collectionModules';

type Props = Omit<HeroModule, 'name'>;

function openListing({ listingType, listingId, slug }: Props) {
  if (listingType === 'slug') rootNavigate('ProductListingsScreen', { slug, categoryName: '' });
  else if (listingType === 'category') {
    rootNavigate('ProductListingsScreen', { slug: '', categoryId: listingId, categoryName: '' });
  } else rootNavigate('ProductSetListingsScreen', { slugOrId: listingId, title: '' });
}

/** The head of a collection, with the way into its products. */
export function CuratedSelectionsHero(props: Props) {
  const { image, title, description, buttonLabel, listingId, slug } = props;

  const shopNow = () => {
    const list = { item_list_id: slug || String(listingId), item_list_name: `Collection_${title}` };
    void safelyLogFirebase(() => firebaseAnalytics.logViewItemList(list), 'logViewItemList');
    openListing(props);
  };
  return (
    <View style={styles.hero}>
      <GracefulImage
        accessibilityLabel={image.alt}
        loadingStyle={styles.logo}
        placeholder={Icons.logo}
        source={getImageSource(image.source)}
        style={styles.picture}
      />
      <MKText hOrP="h" mHpx={32} mTpx={24} semiBold size={5} text={title} textAlign="center" />
      <MKText color="gray101s" mHpx={32} mTpx={12} text={description} textAlign="center" />
      {hasTarget(props) && <MKButton mTpx={24} onPress={shopNow} pHpx={32} text={buttonLabel} />}
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { alignItems: 'center', backgroundColor: Colors.white },
  logo: { width: '60%' },
  picture: { height: convertWidth(237), width: '100%' },
});
