import { StyleSheet } from 'react-native';

import { logEventWithParams } from '@/analytics/events';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { getStoreState } from '@/store/getStore';
import { useStoreSelector } from '@/store/hooks';
import { convertWidth } from '@/styles/dimensions';
import { createHitSlop } from '@/styles/records';

import { getHeaderSources } from './headerSources';
import { headerStyles, SPINNER } from './styles';
import { useAppNavigation } from './useAppNavigation';

export interface BagProps {
  cartTextTestID?: string;
  cartBtnTestID?: string;
  disabled?: boolean;
}

/** The bag with the number of its items. */
export function Bag({ cartTextTestID, cartBtnTestID, disabled }: BagProps) {
  const { getBagCount, getIsBagLoading } = getHeaderSources();
  const count = useStoreSelector(getBagCount);
  const isLoading = useStoreSelector(getIsBagLoading);
  const { navigate, getCurrentRouteName } = useAppNavigation();

  const openBag = () => {
    logEventWithParams('cartIconTap', {
      currentScreen: getCurrentRouteName(),
      ...getHeaderSources().getBagTotals(getStoreState()),
    });
    navigate('CartScreen');
  };

  return (
    <OpTouch
      disabled={disabled}
      hitSlop={HIT_SLOP}
      onPress={openBag}
      style={styles.bag}
      testID={cartBtnTestID}>
      {isLoading && <LoadingSpinner dimensions={SPINNER} style={headerStyles.spinner} />}
      <MKText
        allowFontScaling={false}
        color="gray101s"
        size={6}
        style={styles.count}
        testID={cartTextTestID}
        text={count}
        textAlign="center"
      />
      <MKImage dimensions={ICON} image="bag" resizeMode="contain" tintColor="gray101s" />
    </OpTouch>
  );
}

const ICON = { width: convertWidth(18), height: (convertWidth(18) * 60) / 49 };
const HIT_SLOP = createHitSlop(10, 20, 10, 0);

const styles = StyleSheet.create({
  bag: { justifyContent: 'center' },
  count: { alignSelf: 'center', bottom: ICON.height * 0.107, position: 'absolute', zIndex: 1 },
});
