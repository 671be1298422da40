/*
 * Lists the payment methods on offer in a panel that slides up over a dimmed window. Closing takes
 * two steps: the panel first starts to slide out, and a timer then asks the parent to lower
 * `visible`, which lets the window fade. Choosing a method skips this and only reports its code to
 * the parent. The list is worked out anew at each render from region, platform and the card used
 * last.
 */
import { Fragment, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimatableView } from '@/animations/animatables';
import type { IconName } from '@/assets/icons';
import type { PaymentToken } from '@/checkout/services/order';
import { isOffered, PAYMENT_METHODS } from '@/checkout/services/paymentMethods';
import { accessibilityLabelTexts } from '@/components/atoms/accessibilityLabelTexts';
import { Divider } from '@/components/atoms/Divider';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { paymentOptionModal } from '@/elementIds';
import { useBottomInset } from '@/hooks/useBottomInset';
import { getCatalogRegion } from '@/localization/locale';
import type { PaymentMethodCodes } from '@/localization/paymentMethodCodes';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import { IOS } from '@/platform/device';
import { ModalWindow } from '@/platform/modalWindow';
import { EASY_TO_HIT } from '@/styles/buttons';
import { Colors } from '@/styles/colors';
import { HEIGHT } from '@/styles/dimensions';
import { typedKeys } from '@/utils/records';

/** The payment methods of this region and device. A saved card is named by its brand and last digits. */
function getPaymentOptions(card?: PaymentToken) {
  const { cnPaymentOptions, iosPaymentOptions, androidPaymentOptions } = reviewOrderTexts;
  const region = getCatalogRegion();
  // The region is checked before the platform, so iOS and Android share the same labels in China.
  const labels = region === 'CN' ? cnPaymentOptions : IOS ? iosPaymentOptions : androidPaymentOptions;

  return typedKeys(labels)
    .filter(isOffered)
    .flatMap(code => {
      // Only the icon is swapped here. The code stays 'CreditCard', so the parent and the test ID
      // see the same method in each region.
      const { icon } = PAYMENT_METHODS[region === 'CN' && code === 'CreditCard' ? 'UnionPay' : code];
      const option = { code, label: labels[code]!, icon };
      if (code !== 'CreditCardEnding') return option;
      // An empty array makes flatMap drop the row, so without known digits no saved card is
      // offered.
      if (!card?.cardLast4Numbers) return [];
      // With the payment option 'Visa', a label 'ending in' and the digits '1234', the row reads
      // 'Visa ending in 1234'.
      return { ...option, label: `${card.paymentOption} ${option.label} ${card.cardLast4Numbers}` };
    });
}

type Props = {
  visible: boolean;
  onRequestClose: () => void;
  /** The sheet has closed completely, so another window can open. */
  onDismiss: () => void;
  /**
   * A press on a row doesn't close the sheet, so the parent has to lower `visible` itself.
   */
  selectPaymentOption: (code: PaymentMethodCodes) => void;
  /** The card used last. */
  paymentToken?: PaymentToken;
};

/** Short, because a press on a row that still slides meets the next one. */
const SLIDE_DURATION = 250;
/**
 * The panel starts HEIGHT below its place and ends at 0. SLIDE_OUT is the same path backwards.
 */
const SLIDE_IN = { 0: { translateY: HEIGHT }, 1: { translateY: 0 } };
const SLIDE_OUT = { 0: { translateY: 0 }, 1: { translateY: HEIGHT } };
/** The window fades while the panel still slides. */
const CLOSING_TIME = 150;

/** The sheet that asks how to pay. */
export function PaymentOptionModal({ visible, onRequestClose, onDismiss, ...panelProps }: Props) {
  // Keeps the last seen `visible` next to the closing flag, so that a change of the prop can be
  // noticed during render.
  const [opening, setOpening] = useState({ visible, isClosing: false });
  // Opening clears the flag, so the panel slides in again. Hiding keeps it, because a reset would
  // start SLIDE_IN while the window is still fading. The stored value then equals the prop, which
  // ends the repeated render.
  if (visible !== opening.visible) setOpening({ visible, isClosing: opening.isClosing && !visible });
  const { isClosing } = opening;
  // Only starts the slide. Further presses leave the flag true, so the timer below isn't restarted
  // and the parent is asked once.
  const close = () => setOpening({ visible, isClosing: true });

  // Calls the parent's latest callback without making it a dependency, as a new function on each
  // render would otherwise restart the timer.
  const hide = useEffectEvent(onRequestClose);
  useEffect(() => {
    if (!isClosing) return undefined;
    const timer = setTimeout(() => hide(), CLOSING_TIME);
    // Unmounting or reopening before the time is up cancels the call, so a stale timer can't hide
    // a sheet that has just opened.
    return () => clearTimeout(timer);
  }, [isClosing]);

  return (
    <ModalWindow
      animationType="fade"
      aria-label={reviewOrderTexts.title}
      onDismiss={onDismiss}
      onRequestClose={close}
      transparent
      visible={visible}>
      <View style={styles.window}>
        <OpTouch
          accessibilityLabel={accessibilityLabelTexts.closeX}
          activeOpacity={1}
          onPress={close}
          style={StyleSheet.absoluteFill}
          testID={paymentOptionModal.CONTAINER}
        />
        <AnimatableView
          animation={isClosing ? SLIDE_OUT : SLIDE_IN}
          duration={SLIDE_DURATION}
          easing="ease-out">
          <Panel {...panelProps} close={close} />
        </AnimatableView>
      </View>
    </ModalWindow>
  );
}

const TITLE: MKTextProps = IOS ? { hOrP: 'h', size: 8 } : { size: 2 };

type PanelProps = Pick<Props, 'selectPaymentOption' | 'paymentToken'> & { close: () => void };

function Panel({ selectPaymentOption, paymentToken, close }: PanelProps) {
  // On iOS the inset becomes a margin that lifts the panel off the edge: an inset of 34 gives 34 +
  // 25 = 59. On Android it is padding, so the white background reaches the bottom.
  const inset = useBottomInset();
  const title = (
    <MKText {...TITLE} accessibilityRole="header" bold flexShrink={1} text={reviewOrderTexts.title} />
  );
  return (
    <View style={[styles.panel, IOS ? { marginBottom: inset + 25 } : { paddingBottom: inset }]}>
      {IOS ? (
        <>
          <View style={styles.header}>
            <MKText
              {...EASY_TO_HIT}
              color="hyperlink"
              onPress={close}
              size={2}
              text={reviewOrderTexts.cancel}
            />
            {title}
          </View>
          <Divider />
        </>
      ) : (
        <View style={styles.header}>{title}</View>
      )}
      {getPaymentOptions(paymentToken).map(({ code, label, icon }, index) => (
        <Fragment key={code}>
          {index > 0 && <Divider style={!IOS && styles.divider} />}
          <PaymentOptionRow icon={icon} onPress={selectPaymentOption} optionKey={code} optionLabel={label} />
        </Fragment>
      ))}
    </View>
  );
}

type RowProps = {
  optionKey: PaymentMethodCodes;
  optionLabel: string;
  icon: IconName;
  onPress: (key: PaymentMethodCodes) => void;
};

/**
 * The icon's label is empty because the text beside it already names the method.
 */
const PaymentOptionRow = ({ optionKey, optionLabel, icon, onPress }: RowProps) => (
  <OpTouch
    onPress={() => onPress(optionKey)}
    style={styles.row}
    testID={paymentOptionModal.OPTION(optionKey)}>
    <MKImage accessibilityLabel="" dimensions={styles.icon} image={icon} resizeMode="contain" />
    <MKText flexShrink={1} hOrP={IOS ? 'h' : 'p'} mLpx={15} size={IOS ? 7 : 3} text={optionLabel} />
  </OpTouch>
);

/**
 * The divider's margin of 85 is the row's padding of 16, the icon's width of 54 and the text's
 * margin of 15, so on Android the line starts where the text does. A change to one of them has to
 * be made here too.
 */
const styles = StyleSheet.create({
  divider: { marginLeft: 85 },
  header: { alignItems: 'center', flexDirection: 'row', gap: 16, padding: 16 },
  icon: { height: 30, width: 54 },
  panel: {
    alignSelf: 'center',
    backgroundColor: Colors.white,
    borderRadius: IOS ? 10 : 0,
    overflow: 'hidden',
    width: IOS ? '95%' : '100%',
  },
  row: { alignItems: 'center', flexDirection: 'row', paddingHorizontal: 16, paddingVertical: 12 },
  window: { backgroundColor: Colors.black50, flex: 1, justifyContent: 'flex-end' },
});
