import { StyleSheet } from 'react-native';

import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { BORDER_COLOR } from '@/styles/layout';

import type { SizeGuideColumn } from '../requests/products';
import { getChartRows, getColumnHeaderText } from './columns';

type Props = {
  left?: SizeGuideColumn;
  right?: SizeGuideColumn;
  brandName: string;
  onPressRight: () => void;
};

/** The same sizes in two scales. The right one can be changed. */
export function SizeGuideChart({ left, right, brandName, onPressRight }: Props) {
  const rows = left && right ? getChartRows([left, right]) : [];
  return (
    <>
      <MKView backgroundColor="black" flexDirection="row">
        <MKView style={styles.cell}>
          <MKText bold color="white" size={3} text={left && getColumnHeaderText(left, brandName)} />
        </MKView>
        <OpTouch onPress={onPressRight} style={styles.cell}>
          <MKText bold color="white" size={3} text={right && getColumnHeaderText(right, brandName)} />
          <MKImage image="arrowDropdown" mLpx={6} resizeMode="contain" size={12} tintColor="white" />
        </OpTouch>
      </MKView>
      {rows.map(([leftSize, rightSize], index) => (
        <MKView
          backgroundColor={(leftSize?.position ?? 0) % 2 === 1 ? BORDER_COLOR : 'white'}
          flexDirection="row"
          key={index}>
          <Cell text={leftSize?.description} />
          <Cell text={rightSize?.description} />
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
