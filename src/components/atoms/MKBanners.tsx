import { NavigationContainerRefContext, StackActions, useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { logEventWithParams } from '@/analytics/events';
import { Images } from '@/assets/images';
import { searchBannerTexts } from '@/localization/texts/searchBannerTexts';
import { SearchBanner } from './SearchBanner';

const BANNERS = [
  { image: Images.nikeCommonBanner, label: searchBannerTexts.nike },
  { image: Images.jordanCommonBanner, label: searchBannerTexts.jordan },
  { image: Images.adidasCommonBanner, label: searchBannerTexts.adidas },
];

/** "Shop Nike" searches for "Nike", in either language. */
const getSearchTerm = (label: string) => label.split(' ').slice(1).join(' ') || label;

/** Well-known brands, offered where a search or a listing found nothing. */
export function MKBanners() {
  const navigation = useNavigation();
  const container = useContext(NavigationContainerRefContext);

  const search = (label: string) => {
    const searchTerm = getSearchTerm(label);
    logEventWithParams('suggestedSearchTap', {
      currentScreen: container?.getCurrentRoute()?.name ?? '',
      searchTitle: label,
      searchTerm,
    });
    navigation.dispatch(StackActions.push('SearchResultsScreen', { searchKeyword: searchTerm }));
  };
  return BANNERS.map(({ image, label }, index) => (
    <SearchBanner
      image={image}
      isLast={index === BANNERS.length - 1}
      key={label}
      onPress={search}
      title={label}
    />
  ));
}
