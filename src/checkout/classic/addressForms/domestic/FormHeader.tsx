import { StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { MKSelectableRow } from '@/components/molecules/rows/MKSelectableRow';
import { HeaderTabs } from '@/components/molecules/tabs/HeaderTabs';
import { domesticCheckoutFormTexts } from '@/localization/texts/domesticCheckoutFormTexts';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import { LARGE_HIT_SLOP } from '@/styles/buttons';
import { DEFAULT_PAD_HORIZONTAL, SharedStyles } from '@/styles/layout';

import type { FormType } from './fields';

const TAB: MKTextProps = { color: 'black19s', hOrP: 'h', mVpx: 20, size: 8, textAlign: 'center' };

const TAB_TOGGLES = (['Shipping', 'Billing'] as const).map(text => ({ ...TAB, text }));

type Props = {
  useShippingForBilling: boolean;
  activeFormToggle: FormType;
  /** Disables the "Clear" button. */
  disabled: boolean;
  handleToggleCheckPress: () => void;
  handleResetPress: () => void;
  handleTabPress: (formType: FormType) => void;
};

/** The header of the address forms, with the switch that adds a separate billing form. */
export function FormHeader({
  useShippingForBilling,
  activeFormToggle,
  disabled,
  handleToggleCheckPress,
  handleResetPress,
  handleTabPress,
}: Props) {
  const [before, after] = domesticCheckoutFormTexts.headerTitles;
  return (
    <MKView style={SharedStyles.hairlineBorderBottom}>
      {!useShippingForBilling && (
        <HeaderTabs
          activeToggle={activeFormToggle}
          labelConfigs={TAB_TOGGLES}
          onPress={text => handleTabPress(text as FormType)}
        />
      )}
      <MKView style={styles.title}>
        <MKText
          accessibilityRole="header"
          bold
          flexShrink={1}
          text={`${before} ${activeFormToggle.toLocaleUpperCase()} ${after}`}
        />
        <OpTouch disabled={disabled} hitSlop={LARGE_HIT_SLOP} onPress={handleResetPress}>
          <MKText color="gray101s" text={domesticCheckoutFormTexts.clear} />
        </OpTouch>
      </MKView>
      {activeFormToggle === 'Shipping' && (
        <MKSelectableRow
          isSelected={useShippingForBilling}
          onPress={handleToggleCheckPress}
          showWhenNotSelected
          style={styles.check}
          togglePosition="left"
          toggleType="checkbox">
          <MKText flexShrink={1} mLpx={12} size={3} text={reviewOrderTexts.useShipForBilling} />
        </MKSelectableRow>
      )}
    </MKView>
  );
}

const styles = StyleSheet.create({
  check: { paddingBottom: 8, paddingHorizontal: DEFAULT_PAD_HORIZONTAL, paddingVertical: 8 },
  title: {
    flexDirection: 'row',
    gap: 16,
    justifyContent: 'space-between',
    paddingBottom: 8,
    paddingHorizontal: DEFAULT_PAD_HORIZONTAL,
    paddingTop: 16,
  },
});
