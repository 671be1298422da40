import { HeaderTitle } from '@react-navigation/elements';
import { useIsFocused } from '@react-navigation/native';
import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import type { StackNavigationOptions } from '@react-navigation/stack';
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import { NavLeftElement } from '@/components/molecules/header/NavLeftElement';
import { coveredScreens } from '@/platform/coveredScreens';
import { IOS } from '@/platform/device';
import { useFocusReturn } from '@/platform/focusScope';
import { AreWindowsShown } from '@/platform/modalWindow/AreWindowsShown';
import { useIsFrameDrawn } from '@/platform/screenFrame';
import { Colors } from '@/styles/colors';
import { DEFAULT_FONT_FAMILY } from '@/styles/fonts';
import { DEFAULT_P_FONT_WEIGHT, DEFAULT_PARAGRAPH_SIZES } from '@/styles/typeScales';

/** The elements have a background of their own, which must not cover the line beneath the header. */
const aboveHeaderLine = { paddingBottom: StyleSheet.hairlineWidth };

/** Beside a title that starts at the left, the elements at the right keep their width, and the title gives way. */
const besideTitle = IOS ? undefined : ({ flexBasis: 'auto', flexShrink: 0 } as const);
const givesWay = IOS ? undefined : { flexShrink: 1 };

const defaultMKScreenOptions: StackNavigationOptions = {
  // Some screens find their title out; the route's name is none.
  title: '',
  // In a browser a screen would grow with its content otherwise, and nothing in it could scroll. Its ground is there
  // before the content.
  cardStyle: { backgroundColor: Colors.white, flex: 1 },
  headerLeft: () => <NavLeftElement />,
  headerLeftContainerStyle: aboveHeaderLine,
  // Without a text there would be a heading that says nothing.
  headerTitle: title => (title.children ? <HeaderTitle {...title} /> : null),
  headerRightContainerStyle: { ...aboveHeaderLine, ...besideTitle },
  // Nothing in a header grows with the system's text size: it has no room for that.
  headerTitleAllowFontScaling: false,
  headerTitleContainerStyle: givesWay,
  headerTitleStyle: {
    fontFamily: DEFAULT_FONT_FAMILY,
    fontSize: DEFAULT_PARAGRAPH_SIZES.p1,
    fontWeight: DEFAULT_P_FONT_WEIGHT,
    // Beside the arrow; on iOS the title stands in the middle.
    marginLeft: IOS ? 0 : 8,
  },
};

type ScreenLayoutProps = PropsWithChildren<{ options: StackNavigationOptions }>;

/** A sheet or a login that is open on a screen doesn't cover what a link or a notification opens above it. */
function ScreenLayout({ children, options }: ScreenLayoutProps) {
  const isFocused = useIsFocused();
  useFocusReturn(!isFocused);
  // The home tabs are there at once: nobody has tapped for them.
  const isFrameDrawn = useIsFrameDrawn(options.headerShown !== false && options.animation !== 'none');
  return <AreWindowsShown value={isFocused}>{isFrameDrawn && children}</AreWindowsShown>;
}

/** Changes how a stack handles "navigate": a screen that is open already is gone back to, not opened again. */
const returnToOpenScreens = <State extends NavigationState, Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction(state, action, options) {
    const isNavigate = action.type === 'NAVIGATE';
    const changed = isNavigate ? { ...action, payload: { ...action.payload, pop: true } } : action;
    return original.getStateForAction(state, changed, options);
  },
});

/** How the screens of the main stack and of the checkouts lie on each other: the properties of their navigators. */
export const screenStackProps = {
  detachInactiveScreens: coveredScreens.areDetached,
  screenLayout: ({ children, options }: ScreenLayoutProps) => (
    <ScreenLayout options={options}>{children}</ScreenLayout>
  ),
  screenOptions: defaultMKScreenOptions,
  UNSTABLE_router: returnToOpenScreens,
};
