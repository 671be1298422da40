import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIsSlow } from '@/hooks/timers';
import { LoadingSpinner } from './LoadingSpinner';
import type { LoadingSpinnerProps } from './LoadingSpinner';
import { MKView } from './MKView';
import type { MKViewProps } from './MKView';

interface FullHeightLoadingProps extends MKViewProps {
  loadingSpinnerProps?: LoadingSpinnerProps;
}

/** How many have a spinner. One that takes the place of another goes on spinning without a gap. */
let spinningCount = 0;

/** A spinner in the middle of an area that has nothing to show yet. Short waits show the empty area alone. */
export function FullHeightLoading({
  loadingSpinnerProps,
  backgroundColor = 'white',
  style,
  ...rest
}: FullHeightLoadingProps) {
  const [isSuccessor] = useState(() => spinningCount > 0);
  const isSlow = useIsSlow();
  const isSpinning = isSlow || isSuccessor;

  useEffect(() => {
    if (!isSpinning) return;
    spinningCount += 1;
    return () => {
      spinningCount -= 1;
    };
  }, [isSpinning]);

  return (
    <MKView {...rest} backgroundColor={backgroundColor} style={[styles.area, style]}>
      {isSpinning && <LoadingSpinner {...loadingSpinnerProps} />}
    </MKView>
  );
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', height: '100%', justifyContent: 'center' },
});
