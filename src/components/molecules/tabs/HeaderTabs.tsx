import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import type { OpTouchProps } from '@/components/atoms/OpTouch';
import { Colors } from '@/styles/colors';
import type { ColorName } from '@/styles/colors';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

interface HeaderTabsProps {
  /** One entry for each tab. Its text also names the tab. */
  labelConfigs: readonly (MKTextProps & { text: string })[];
  activeToggle?: string;
  /** Called with the text of another tab than the active one. */
  onPress: (text: string) => void;
  /** Lets the layout slide into place when the tab changes. */
  shouldAnimate?: boolean;
  textColor?: ColorName;
  activeTextColor?: ColorName;
  tabContainerStyle?: StyleProp<ViewStyle>;
  activeTabContainerStyle?: StyleProp<ViewStyle>;
  /** Takes the place of the row's whole style. */
  containerStyle?: StyleProp<ViewStyle>;
  touchableProps?: OpTouchProps;
}

/** Texts of equal width, one of them active. The owner moves `activeToggle`. */
export function HeaderTabs({
  labelConfigs,
  activeToggle,
  onPress,
  shouldAnimate = false,
  textColor = 'black50',
  activeTextColor = 'black19s',
  tabContainerStyle = styles.tab,
  activeTabContainerStyle = styles.activeTab,
  containerStyle = styles.row,
  touchableProps,
}: HeaderTabsProps) {
  const select = (text: string) => {
    if (text === activeToggle) return;
    if (shouldAnimate) performLayoutAnimation();
    onPress(text);
  };
  return (
    <View accessibilityRole="tablist" style={containerStyle}>
      {labelConfigs.map((label, index) => {
        const isActive = label.text === activeToggle;
        return (
          <OpTouch
            accessibilityRole="tab"
            aria-selected={isActive}
            key={index}
            {...touchableProps}
            onPress={() => select(label.text)}
            style={[tabContainerStyle, isActive && activeTabContainerStyle]}>
            <MKText {...label} color={isActive ? activeTextColor : textColor} />
          </OpTouch>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  activeTab: { borderBottomColor: Colors.red },
  row: { alignItems: 'center', flexDirection: 'row', paddingHorizontal: DEFAULT_PAD_HORIZONTAL },
  tab: { borderBottomColor: Colors.white, borderBottomWidth: 2, flex: 1 },
});
