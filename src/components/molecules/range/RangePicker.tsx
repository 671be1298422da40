import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { SharedStyles } from '@/styles/layout';

import { Dropdown } from './Dropdown';
import { findRange, moveFrom, moveUntil } from './range';
import type { RangeEntry, RangeValues } from './range';

interface RangePickerProps<Value> {
  /** In their order. */
  items: readonly RangeEntry<Value>[];
  /** Called with the values of the two bounds: at first, and after every change. */
  onChange: (range: { from: Value; until: Value }) => void;
  fromLabel: string;
  untilLabel: string;
  /** An absent side stands for the first or the last entry. A new range resets both pickers. */
  initialRange?: RangeValues<Value>;
  style?: StyleProp<ViewStyle>;
}

/** Two pickers over one list, for a lower and an upper bound. */
export function RangePicker<Value>({
  items,
  onChange,
  fromLabel,
  untilLabel,
  initialRange,
  style,
}: RangePickerProps<Value>) {
  const entries = useMemo(() => [...new Set(items)], [items]);
  const labels = useMemo(() => entries.map(({ label }) => label), [entries]);

  const from = initialRange?.from ?? entries[0]?.value;
  const until = initialRange?.until ?? entries.at(-1)?.value;
  const [given, setGiven] = useState({ from, until });
  const [range, setRange] = useState(() => findRange(entries, initialRange ?? {}));
  if (given.from !== from || given.until !== until) {
    setGiven({ from, until });
    setRange(findRange(entries, { from, until }, range));
  }

  const report = useEffectEvent(() => {
    const [lower, upper] = [entries[range.from], entries[range.until]];
    if (lower && upper) onChange({ from: lower.value, until: upper.value });
  });
  useEffect(() => report(), [range.from, range.until]);

  const renderPicker = (label: string, selectedIndex: number, onSelect: (index: number) => void) => (
    <View style={styles.column}>
      <MKText
        alignSelf="center"
        bold
        flexShrink={1}
        text={label}
        textAlign="center"
        textTransform="uppercase"
      />
      <Dropdown aria-label={label} labels={labels} onSelect={onSelect} selectedIndex={selectedIndex} />
    </View>
  );
  return (
    <View style={[SharedStyles.flexRow, styles.columns, style]}>
      {renderPicker(fromLabel, range.from, position => setRange(moveFrom(position, range, entries.length)))}
      {renderPicker(untilLabel, range.until, position =>
        setRange(moveUntil(position, range, entries.length)),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1 },
  columns: { gap: 20 },
});
