import { StyleSheet } from 'react-native';
import { LoadingSpinner } from './LoadingSpinner';
import type { LoadingSpinnerProps } from './LoadingSpinner';
import { MKView } from './MKView';
import type { MKViewProps } from './MKView';

export interface FullHeightLoadingProps extends MKViewProps {
  loadingSpinnerProps?: LoadingSpinnerProps;
}

/** A spinner in the middle of an area that has nothing to show yet. */
export function FullHeightLoading({
  loadingSpinnerProps,
  backgroundColor = 'white',
  style,
  ...rest
}: FullHeightLoadingProps) {
  return (
    <MKView {...rest} backgroundColor={backgroundColor} style={[styles.area, style]}>
      <LoadingSpinner {...loadingSpinnerProps} />
    </MKView>
  );
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', height: '100%', justifyContent: 'center' },
});
