import { View } from 'react-native';

/** An empty space, in layout units. */
export const MKSpacer = ({ vSpace, hSpace }: { vSpace?: number; hSpace?: number }) => (
  <View style={{ height: vSpace, width: hSpace }} />
);
