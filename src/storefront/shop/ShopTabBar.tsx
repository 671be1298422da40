import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';

import { MKTag } from '@/components/molecules/tabs/MKTag';
import { Colors } from '@/styles/colors';
import { convertWidth } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL, SharedStyles } from '@/styles/layout';

type Props = Pick<BottomTabBarProps, 'state' | 'navigation'> & {
  /** In the order of the tabs. */
  labels: readonly string[];
};

export function ShopTabBar({ state, navigation, labels }: Props) {
  const press = (index: number) => {
    const { key, name, params } = state.routes[index]!;
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
    if (index !== state.index && !event.defaultPrevented) navigation.navigate(name, params);
  };
  return (
    <View accessibilityRole="tablist" style={[SharedStyles.hairlineBorderBottom, styles.bar]}>
      {state.routes.map(({ key }, index) => (
        <MKTag
          accessibilityLabel={labels[index]}
          accessibilityRole="tab"
          isActive={index === state.index}
          key={key}
          onPress={() => press(index)}
          style={styles.tag}
          text={labels[index] ?? ''}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    backgroundColor: Colors.white,
    flexDirection: 'row',
    // Large texts need more than one row.
    flexWrap: 'wrap',
    justifyContent: 'space-around',
    paddingHorizontal: DEFAULT_PAD_HORIZONTAL,
    paddingVertical: convertWidth(16),
    rowGap: 8,
  },
  tag: { flexGrow: 0, flexShrink: 1 },
});
