import { format } from 'date-fns/format';
import { getDaysInMonth } from 'date-fns/getDaysInMonth';
import { useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import type { KeyDownEvent, ViewInstance } from 'react-native';

import { PickerSheet } from '@/components/atoms/picker/PickerSheet';
import { Wheel } from '@/components/atoms/picker/Wheel';

interface Props {
  isVisible: boolean;
  /** Selected at first; by default today. */
  date?: Date;
  onConfirm: (date: Date) => void;
  onCancel: () => void;
}

/** A leap year, so that there is one before every other. */
const FIRST_YEAR = 1896;

/** What may stand between the parts of a typed date. */
const SEPARATORS = ['/', '-', '.'];

const count = (length: number, first: number) => Array.from({ length }, (_, index) => first + index);
const toItems = (labels: (string | number)[]) =>
  labels.map(label => ({ key: String(label), label: String(label) }));

const MONTHS = count(12, 1).map(month => ({
  key: String(month),
  label: format(new Date(2000, month - 1), 'MMMM'),
}));
const DAYS = toItems(count(31, 1));

const countDays = (month: number) => getDaysInMonth(new Date(FIRST_YEAR, month));

/** Picks a date up to today, with one wheel each for month, day and year. */
export function DatePicker({ isVisible, date, onConfirm, onCancel }: Props) {
  const [wasVisible, setWasVisible] = useState(false);
  const [today, setToday] = useState(() => new Date());
  const [shown, setShown] = useState(today);
  if (isVisible !== wasVisible) {
    const now = new Date();
    setWasVisible(isVisible);
    if (isVisible) {
      setToday(now);
      setShown(date ?? now);
    }
  }

  const year = shown.getFullYear();
  const month = shown.getMonth();

  const years = useMemo(() => toItems(count(today.getFullYear() - FIRST_YEAR + 1, FIRST_YEAR)), [today]);
  const days = useMemo(() => DAYS.slice(0, countDays(month)), [month]);

  const yearOnShow = useRef(0);
  const monthOnShow = useRef(0);
  const dayOnShow = useRef(0);
  const onShow = { year: yearOnShow, month: monthOnShow, day: dayOnShow };

  /**
   * The date on the wheels. A day that is still to come, or that the year doesn't have, is taken in the last year that has
   * had it. `turned` overrides the refs with the wheel that has just been turned.
   */
  const readWheels = (turned: Partial<Record<keyof typeof onShow, number>> = {}) => {
    const find = (name: keyof typeof onShow) => turned[name] ?? onShow[name].current;
    const chosenMonth = find('month');
    const day = Math.min(find('day') + 1, countDays(chosenMonth));
    const findIn = (someYear: number): Date => {
      const found = new Date(someYear, chosenMonth, day);
      return found > today || found.getMonth() !== chosenMonth ? findIn(someYear - 1) : found;
    };
    return findIn(FIRST_YEAR + find('year'));
  };

  const confirm = () => onConfirm(readWheels());
  const leave = (isUnknown: boolean, event?: KeyDownEvent) => {
    // Backwards the Tab key leads to the wheel before.
    if (!event?.nativeEvent.shiftKey) (isUnknown ? onCancel : confirm)();
  };

  const wheels = [
    { name: 'month', items: MONTHS, selectedIndex: month },
    { name: 'day', items: days, selectedIndex: shown.getDate() - 1 },
    { name: 'year', items: years, selectedIndex: year - FIRST_YEAR },
  ] as const;
  const views = useRef<(ViewInstance | null)[]>([]);
  return (
    <PickerSheet isVisible={isVisible} onCancel={onCancel} onDone={confirm}>
      <View style={{ flexDirection: 'row' }}>
        {wheels.map(({ name, ...wheel }, place) => (
          <View
            key={name}
            onKeyDown={({ nativeEvent }) => {
              if (SEPARATORS.includes(nativeEvent.key)) views.current[place + 1]?.focus();
            }}
            style={{ flex: 1 }}>
            <Wheel
              {...wheel}
              aria-label={name}
              onChange={index => setShown(readWheels({ [name]: index }))}
              onEnter={leave}
              onTab={wheels[place + 1] ? undefined : leave}
              ref={view => {
                views.current[place] = view;
              }}
              shownIndexRef={onShow[name]}
            />
          </View>
        ))}
      </View>
    </PickerSheet>
  );
}
