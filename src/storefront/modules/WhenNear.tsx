import { useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { ViewInstance } from 'react-native';

import { useOnNear } from './place';

/** An invisible mark on a page that calls while the shopper is near. */
export function NearMark({ height, onNear }: { height?: number; onNear: () => void }) {
  const view = useRef<ViewInstance>(null);
  useOnNear(view, onNear);
  return <View ref={view} style={{ height, width: '100%' }} />;
}

interface Props {
  /** The room that the content will take, as far as that is known. */
  height: number;
  children: ReactNode;
}

/** Content that is rendered, and loads what it needs, when the shopper comes near for the first time. */
export function WhenNear({ height, children }: Props) {
  const [hasComeNear, setHasComeNear] = useState(false);
  return hasComeNear ? children : <NearMark height={height} onNear={() => setHasComeNear(true)} />;
}
