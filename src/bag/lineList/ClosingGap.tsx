import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

import type { Unit } from './lines';

type Gap = { key: string; index: number; height: number };

function createHeights() {
  const heights = new Map<string, number>();
  return {
    measure: (key: string, height: number) => void heights.set(key, height),
    getHeight: (key: string) => heights.get(key) ?? 0,
  };
}

/** Finds the place of a row that has just been removed from the list. */
export function useGap(units: readonly Unit[]) {
  const [{ measure, getHeight }] = useState(createHeights);
  const [{ before, gap }, setState] = useState({ before: units, gap: undefined as Gap | undefined });

  if (units !== before) {
    const keys = new Set(units.map(({ key }) => key));
    const index = before.findIndex(({ key }) => !keys.has(key));
    const key = before[index]?.key;
    // Only if exactly one row is missing. A different or an empty list replaces everything.
    const hasOneLeft = key !== undefined && units.length > 0 && units.length === before.length - 1;
    setState({ before: units, gap: hasOneLeft ? { key, index, height: getHeight(key) } : undefined });
  }
  return { gap, measure };
}

const DURATION = 250;

/** Shrinks to nothing, so that the rows below move up smoothly. */
export function ClosingGap({ height }: Pick<Gap, 'height'>) {
  const [shownHeight] = useState(() => new Animated.Value(height));
  useEffect(() => {
    Animated.timing(shownHeight, { toValue: 0, duration: DURATION, useNativeDriver: false }).start();
  }, [shownHeight]);
  return <Animated.View style={{ height: shownHeight }} />;
}
