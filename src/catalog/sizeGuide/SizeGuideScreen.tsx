import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKImage } from '@/components/atoms/MKImage';
import { MKPicker } from '@/components/atoms/MKPicker';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { sizeGuideTexts } from '@/localization/texts/sizeGuideTexts';
import { useRootRoute } from '@/navigation/screenNavigation';
import { WIDTH } from '@/styles/dimensions';
import { BORDER_COLOR } from '@/styles/layout';

import type { SizeGuideColumn } from '../requests/products';
import { useSizeGuideForProductId } from '../sizes/hooks';
import {
  getBrandName,
  getChartRows,
  getColumnHeaderText,
  getDynamicCols,
  getInitialPickerValue,
  getPickerItems,
  getStaticCols,
} from './columns';

/** The chart of a product's sizes: the region's own scale beside one that the shopper picks. */
export function SizeGuideScreen() {
  const { productId } = useRootRoute<'SizeGuideScreen'>().params;
  const { data: guide, status } = useSizeGuideForProductId(productId);
  const [isPickerVisible, setIsPickerVisible] = useState(false);
  /** The selected column. Undefined means the region's default. */
  const [chosenName, setChosenName] = useState<string>();
  /** What the wheel shows before it is confirmed. */
  const [pendingName, setPendingName] = useState<string>();

  if (status === 'loading') {
    return (
      <MKContainer alignItems="center" justifyContent="center">
        <LoadingSpinner />
      </MKContainer>
    );
  }
  if (!guide) {
    return (
      <MKContainer alignItems="center" justifyContent="center" useDefaultPadX>
        <MKText
          color="gray101s"
          hOrP="h"
          size={7}
          text={sizeGuideTexts.noSizesAvailable}
          textAlign="center"
        />
      </MKContainer>
    );
  }

  const left = getStaticCols(guide);
  const right = guide.maps.find(({ description }) => description === chosenName) ?? getDynamicCols(guide);
  const shownName = pendingName ?? getInitialPickerValue(right);
  const pickerItems = getPickerItems(guide, left);

  const finish = () => {
    performLayoutAnimation();
    setChosenName(shownName);
    setPendingName(undefined);
    setIsPickerVisible(false);
  };
  const cancel = () => {
    setPendingName(undefined);
    setIsPickerVisible(false);
  };
  return (
    <MKContainer>
      <MKScrollView style={{ width: WIDTH }}>
        <MKText mAllpx={20} size={3} text={sizeGuideTexts.description} />
        <SizeGuideChart
          brandName={getBrandName(guide)}
          left={left}
          onPressRight={pickerItems.length > 1 ? () => setIsPickerVisible(!isPickerVisible) : undefined}
          right={right}
        />
      </MKScrollView>
      <MKPicker
        aria-label={sizeGuideTexts.navTitle}
        isVisible={isPickerVisible}
        onCancel={cancel}
        onDone={finish}
        onValueChange={setPendingName}
        pickerItems={pickerItems}
        selectedValue={shownName}
      />
    </MKContainer>
  );
}

type Props = {
  left?: SizeGuideColumn;
  right?: SizeGuideColumn;
  brandName: string;
  /** None where there is no other scale. */
  onPressRight?: () => void;
};

/** The same sizes in two scales, if the guide has two. The right one can be changed. */
function SizeGuideChart({ left, right, brandName, onPressRight }: Props) {
  const rows = getChartRows([left, right].flatMap(column => column ?? []));
  return (
    <>
      <MKView backgroundColor="black" flexDirection="row">
        <MKView style={styles.cell}>
          <MKText bold color="white" size={3} text={left && getColumnHeaderText(left, brandName)} />
        </MKView>
        {right && (
          <OpTouch disabled={!onPressRight} onPress={onPressRight} overrideOpacity style={styles.cell}>
            <MKText bold color="white" size={3} text={getColumnHeaderText(right, brandName)} />
            {onPressRight && (
              <MKImage image="arrowDropdown" mLpx={6} resizeMode="contain" size={12} tintColor="white" />
            )}
          </OpTouch>
        )}
      </MKView>
      {rows.map(([leftSize, rightSize], index) => (
        <MKView
          backgroundColor={(leftSize?.position ?? 0) % 2 === 1 ? BORDER_COLOR : 'white'}
          flexDirection="row"
          key={index}>
          <Cell text={leftSize?.description} />
          {right && <Cell text={rightSize?.description} />}
        </MKView>
      ))}
    </>
  );
}

const Cell = ({ text = '-' }: { text?: string }) => (
  <MKView style={styles.cell}>
    <MKText size={3} text={text} textAlign="center" />
  </MKView>
);

const styles = StyleSheet.create({
  cell: {
    alignItems: 'center',
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'center',
    minHeight: 40,
    paddingHorizontal: 10,
  },
});
