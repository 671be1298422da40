import { useState } from 'react';

import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKPicker } from '@/components/atoms/MKPicker';
import { MKText } from '@/components/atoms/MKText';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { sizeGuideTexts } from '@/localization/texts/sizeGuideTexts';
import { useRootRoute } from '@/navigation/screenNavigation';
import { WIDTH } from '@/styles/dimensions';

import {
  getBrandName,
  getDynamicCols,
  getInitialPickerValue,
  getPickerItems,
  getStaticCols,
} from './columns';
import { SizeGuideChart } from './SizeGuideChart';
import { useSizeGuideForProductId } from './useSizeGuideForProductId';

/** The chart of a product's sizes: the region's own scale beside one that the shopper picks. */
export function SizeGuideScreen() {
  const { productId } = useRootRoute<'SizeGuideScreen'>().params;
  const { data: guide, status } = useSizeGuideForProductId(productId);
  const [isPickerVisible, setIsPickerVisible] = useState(false);
  /** The column that was picked; none yet stands for the one that the region begins with. */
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
          onPressRight={() => setIsPickerVisible(!isPickerVisible)}
          right={right}
        />
      </MKScrollView>
      <MKPicker
        isVisible={isPickerVisible}
        onCancel={cancel}
        onDone={finish}
        onValueChange={setPendingName}
        pickerItems={getPickerItems(guide, left)}
        selectedValue={shownName}
      />
    </MKContainer>
  );
}
