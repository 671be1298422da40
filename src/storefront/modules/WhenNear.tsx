import { useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { ViewInstance } from 'react-native';

import { useOnNear } from './place';

/** An invisible element that calls `onNear` while it is near the visible area. */
export function NearMark({ height, onNear }: { height?: number; onNear: () => void }) {
  const view = useRef<ViewInstance>(null);
  useOnNear(view, onNear);
  return <View ref={view} style={{ height, width: '100%' }} />;
}

interface Props {
  /** The expected height of the content. */
  height: number;
  children: ReactNode;
}

/** Renders its children when they come near the visible area for the first time. */
export function WhenNear({ height, children }: Props) {
  const [hasComeNear, setHasComeNear] = useState(false);
  return hasComeNear ? children : <NearMark height={height} onNear={() => setHasComeNear(true)} />;
}
