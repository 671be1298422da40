import { View } from 'react-native';
import type { ViewProps } from 'react-native';
import { getViewStyleFromProps } from '@/styles/viewStyle';
import type { ViewStyleProps } from '@/styles/viewStyle';

export interface MKViewProps extends Omit<ViewProps, keyof ViewStyleProps>, ViewStyleProps {}

/** A view that supports the kit's shorthand props. `style` overrides all of them. */
export function MKView({ children, backgroundColor, style, ...rest }: MKViewProps) {
  return (
    <View {...rest} style={[getViewStyleFromProps({ ...rest, backgroundColor }), style]}>
      {children}
    </View>
  );
}
