import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { MKTag } from './MKTag';
import type { MKTagProps } from './MKTag';

interface MKTagTabsProps {
  /** The texts must differ. */
  tagConfigs: readonly MKTagProps[];
  rootStyle?: StyleProp<ViewStyle>;
}

/** A row of tags to switch between. */
export const MKTagTabs = ({ tagConfigs, rootStyle }: MKTagTabsProps) => (
  <View accessibilityRole="tablist" style={[styles.row, rootStyle]}>
    {tagConfigs.map(tag => (
      <MKTag accessibilityRole="tab" key={tag.text} {...tag} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
});
