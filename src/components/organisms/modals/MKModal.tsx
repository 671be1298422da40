import type { ReactNode } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import type { MKTextProps } from '@/components/atoms/MKText';
import { HeaderBar } from '@/components/molecules/header/HeaderBar';
import { OwnPage } from '@/components/molecules/form/KeyboardAvoidingScrollView';
import type { NavLeftProps } from '@/components/molecules/header/NavLeftElement';
import { NavRightElement } from '@/components/molecules/header/NavRightElement';
import type { NavRightProps } from '@/components/molecules/header/NavRightElement';
import { IOS } from '@/platform/device';
import { ModalWindow } from '@/platform/modalWindow';
import type { ModalWindowProps } from '@/platform/modalWindow/types';
import { Colors } from '@/styles/colors';
import { COMMON_NAV_LEFT_PROPS, HEADER_HEIGHT, NAV_PAD_TOP } from '@/styles/headers';

export interface MKModalProps extends ModalWindowProps {
  /** Called to dismiss the window, by the close X and the back button. */
  onRequestClose?: () => void;
  navTitle?: string;
  navTitleTextProps?: MKTextProps;
  /** For the looks of the close X; its icon and its press stay. */
  navLeftProps?: NavLeftProps;
  navRightProps?: NavRightProps;
  navContainerStyle?: StyleProp<ViewStyle>;
  /** False leaves the header out. */
  showNav?: boolean;
  children?: ReactNode;
}

/** A window over the whole screen with a title and a close X. */
export function MKModal({
  onRequestClose,
  animationType = 'slide',
  navTitle = '',
  navTitleTextProps,
  navLeftProps,
  navRightProps,
  navContainerStyle,
  showNav = true,
  children,
  ...windowProps
}: MKModalProps) {
  return (
    <ModalWindow
      aria-label={String(navTitleTextProps?.text ?? navTitle)}
      {...windowProps}
      animationType={animationType}
      onRequestClose={onRequestClose}>
      {/* Its page is white, also above the pictures of onboarding. */}
      <StatusBar barStyle="dark-content" />
      {showNav && (
        <SafeAreaView edges={SIDES} style={styles.navContainer}>
          <HeaderBar
            containerStyle={[navContainerStyle, HEADER_PLACE]}
            navLeftProps={{ ...navLeftProps, ...COMMON_NAV_LEFT_PROPS, onPress: onRequestClose }}
            right={navRightProps && <NavRightElement {...navRightProps} />}
            title={navTitle}
            titleTextProps={navTitleTextProps}
          />
        </SafeAreaView>
      )}
      <OwnPage>{children}</OwnPage>
    </ModalWindow>
  );
}

const SIDES = ['top', 'left', 'right'] as const;

const HEADER_PLACE = IOS ? { marginTop: NAV_PAD_TOP } : { height: HEADER_HEIGHT };

export const styles = StyleSheet.create({
  navContainer: { backgroundColor: Colors.white, zIndex: 2 },
});
