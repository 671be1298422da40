import { HeaderTitle } from '@react-navigation/elements';
import { useIsFocused } from '@react-navigation/native';
import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import type { StackNavigationOptions } from '@react-navigation/stack';
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import { Page } from '@/components/atoms/PageEnd';
import { NavLeftElement } from '@/components/molecules/header/NavLeftElement';
import { coveredScreens } from '@/platform/coveredScreens';
import { IOS } from '@/platform/device';
import { useFocusReturn } from '@/platform/focusScope';
import { AreWindowsShown } from '@/platform/modalWindow/AreWindowsShown';
import { Colors } from '@/styles/colors';
import { DEFAULT_FONT_FAMILY } from '@/styles/fonts';
import { DEFAULT_P_FONT_WEIGHT, DEFAULT_PARAGRAPH_SIZES } from '@/styles/typeScales';

/** Header elements have a background, which must not cover the line below the header. */
const aboveHeaderLine = { paddingBottom: StyleSheet.hairlineWidth };

/** With a left-aligned title, the elements on the right keep their width, and the title is shortened. */
const besideTitle = IOS ? undefined : ({ flexBasis: 'auto', flexShrink: 0 } as const);
const givesWay = IOS ? undefined : { flexShrink: 1 };

const defaultMKScreenOptions: StackNavigationOptions = {
  // Some screens set their title later. Without this the route's name would be shown.
  title: '',
  // Without `flex` a screen would grow with its content in browsers, and could not scroll. The background is painted
  // before the content.
  cardStyle: { backgroundColor: Colors.white, flex: 1 },
  headerLeft: () => <NavLeftElement />,
  headerLeftContainerStyle: aboveHeaderLine,
  // Avoids an empty heading for screen readers.
  headerTitle: title => (title.children ? <HeaderTitle {...title} /> : null),
  headerRightContainerStyle: { ...aboveHeaderLine, ...besideTitle },
  // Headers have no room for larger text.
  headerTitleAllowFontScaling: false,
  headerTitleContainerStyle: givesWay,
  headerTitleStyle: {
    fontFamily: DEFAULT_FONT_FAMILY,
    fontSize: DEFAULT_PARAGRAPH_SIZES.p1,
    fontWeight: DEFAULT_P_FONT_WEIGHT,
    // Next to the back arrow. On iOS the title is centred.
    marginLeft: IOS ? 0 : 8,
  },
};

/** Hides the modal windows of covered screens, so that they don't cover a screen that a link or notification opens. */
function ScreenLayout({ children }: PropsWithChildren) {
  const isFocused = useIsFocused();
  useFocusReturn(!isFocused);
  return (
    <AreWindowsShown value={isFocused}>
      <Page>{children}</Page>
    </AreWindowsShown>
  );
}

/** Makes "navigate" go back to a screen that is already open, instead of opening it again. */
const returnToOpenScreens = <State extends NavigationState, Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction(state, action, options) {
    const isNavigate = action.type === 'NAVIGATE';
    const changed = isNavigate ? { ...action, payload: { ...action.payload, pop: true } } : action;
    return original.getStateForAction(state, changed, options);
  },
});

/** Navigator props that the main stack and the checkouts share. */
export const screenStackProps = {
  detachInactiveScreens: coveredScreens.areDetached,
  screenLayout: ({ children }: PropsWithChildren) => <ScreenLayout>{children}</ScreenLayout>,
  screenOptions: defaultMKScreenOptions,
  UNSTABLE_router: returnToOpenScreens,
};
