import { useState } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Divider } from '@/components/atoms/Divider';
import { SwipeRow } from '@/components/molecules/rows/SwipeRow';
import type { SwipeRowHandle } from '@/components/molecules/rows/SwipeRow';

import { ClosingGap, useGap } from './ClosingGap';
import { HiddenProductItem } from './HiddenProductItem';
import type { Unit } from './lines';

function createRowGroup() {
  const rows = new Map<string, SwipeRowHandle>();
  const closeOthers = (than?: string) => {
    for (const [key, row] of rows) if (key !== than) row.close();
  };
  return {
    keep(key: string, row: SwipeRowHandle | null) {
      if (row) rows.set(key, row);
      else rows.delete(key);
    },
    closeOthers,
    closeAll: () => closeOthers(),
  };
}

type Props = { units: readonly Unit[]; renderRow: (unit: Unit, closeAllSwipeRows: () => void) => ReactNode };

/** Rows that slide aside and show a delete button. One is open at most. */
export function SwipeableRows({ units, renderRow }: Props) {
  const [group] = useState(createRowGroup);
  const { gap, measure } = useGap(units);
  const renderGap = (index: number) => gap?.index === index && <ClosingGap {...gap} key={gap.key} />;

  return (
    <>
      {units.map((unit, index) => (
        <View key={unit.key} onLayout={({ nativeEvent }) => measure(unit.key, nativeEvent.layout.height)}>
          {renderGap(index)}
          <SwipeRow
            hidden={<HiddenProductItem onPress={group.closeAll} product={unit.line} />}
            // A new key for each quantity closes all rows. Otherwise the row of the pressed button would stay open.
            key={unit.line.quantity}
            onTouch={() => group.closeOthers(unit.key)}
            ref={row => group.keep(unit.key, row)}>
            {index > 0 && <Divider />}
            {renderRow(unit, group.closeAll)}
          </SwipeRow>
        </View>
      ))}
      {renderGap(units.length)}
    </>
  );
}
