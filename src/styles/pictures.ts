import { StyleSheet } from 'react-native';
import { convertHeight, convertWidth } from './dimensions';

const square = (side: number) => ({ width: convertWidth(side), height: convertWidth(side) });

export const IconStyles = StyleSheet.create({
  downArrow: square(20),
  paymentBlackDownArrow: { width: 14.59, height: 9 },
  loadingSpinner: square(32),
  smallLoadingSpinner: square(16),
  plusIcon: square(12),
  minusIcon: { width: convertWidth(12), height: convertWidth(3) },
});

export const ImageStyles = StyleSheet.create({
  authLandingContainer: { alignItems: 'center', flex: 1, height: '100%', width: '100%' },
  authLandingImage: { height: '100%', width: '100%' },
  authTopImage: { width: '100%' },
  searchBannerImage: { width: convertWidth(192), height: convertHeight(115) },
});
