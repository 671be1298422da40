import { MKView } from './MKView';
import type { MKViewProps } from './MKView';

interface DividerProps extends MKViewProps {
  height?: number;
}

/** A thin line; its sizes are layout units. */
export function Divider({
  width = '100%',
  height = 1,
  backgroundColor = 'white238s',
  style,
  ...rest
}: DividerProps) {
  return <MKView {...rest} backgroundColor={backgroundColor} style={[{ width, height }, style]} />;
}
