import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { commonTexts } from '@/localization/texts/commonTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { DEFAULT_PAD_VERTICAL } from '@/styles/layout';

const POPULAR_CATEGORIES = [
  { categoryName: 'Nike', categoryId: 139522 },
  { categoryName: 'Jordan', categoryId: 139499 },
  { categoryName: 'Adidas', categoryId: 139557 },
  { categoryName: 'Yeezy', categoryId: 139515 },
];

/** Where to go on from an empty bag. */
export function ExplorePopularCategories() {
  const navigation = useRootNavigation();
  return (
    <MKView alignItems="center" mBpx={2 * DEFAULT_PAD_VERTICAL}>
      <MKText mBpx={8} text={commonTexts.explorePopularCategories} textAlign="center" />
      {POPULAR_CATEGORIES.map(category => (
        <MKText
          accessibilityRole="link"
          color="red"
          key={category.categoryId}
          onPress={() => navigation.navigate('ProductListingsScreen', category)}
          pVpx={8}
          text={category.categoryName}
          textAlign="center"
          underline
        />
      ))}
      <MKButton
        mTpx={DEFAULT_PAD_VERTICAL}
        onPress={() => navigation.navigate('ShopScreen')}
        text={commonTexts.shopNow}
        useDefaults
        width="40%"
      />
    </MKView>
  );
}
