import { createContext, useContext, useEffect, useReducer } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ViewProps } from 'react-native';

import { useBackPress } from '@/hooks/useBackPress';
import { useFocusScope } from '@/platform/focusScope';

/** Properties that keep a hidden view from pointers, the keyboard and screen readers. */
export const inertProps = (isHidden: boolean): ViewProps =>
  ({ 'aria-hidden': isHidden, inert: isHidden, pointerEvents: isHidden ? 'none' : 'auto' }) as ViewProps;

const CountOpenLayers = createContext<(change: 1 | -1) => void>(() => undefined);

interface CoverableProps {
  /** Sheets and dialogs above the content, and elements that can be used while those are open. */
  above: ReactNode;
  children: ReactNode;
}

/** Renders content that screen readers skip while a sheet or dialog is open above it. */
export function Coverable({ above, children }: CoverableProps) {
  const [openLayers, countOpenLayers] = useReducer((count: number, change: 1 | -1) => count + change, 0);
  return (
    <>
      <View aria-hidden={openLayers > 0} style={styles.content}>
        {children}
      </View>
      <CountOpenLayers value={countOpenLayers}>{above}</CountOpenLayers>
    </>
  );
}

/** Behaviour that sheets and dialogs inside a screen share. Returns the props for their outermost view. */
export function useLayer(isVisible: boolean, onRequestClose?: () => void) {
  const scope = useFocusScope(isVisible);
  useBackPress(isVisible && !!onRequestClose, () => onRequestClose?.());

  const countOpenLayers = useContext(CountOpenLayers);
  useEffect(() => {
    if (!isVisible) return undefined;
    countOpenLayers(1);
    return () => countOpenLayers(-1);
  }, [isVisible, countOpenLayers]);

  return { ...inertProps(!isVisible), ref: scope, role: 'dialog' } as const;
}

const styles = StyleSheet.create({ content: { flex: 1 } });
