import { StyleSheet } from 'react-native';
import type { ViewStyle } from 'react-native';
import { IOS } from '@/platform/device';
import { Colors } from './colors';
import { WIDTH } from './dimensions';

export const NAV_PAD_TOP = IOS ? 20 : 0;
export const NAV_HORIZONTAL_PAD = 20;

/** As high as the navigator makes the headers of screens; on iOS the elements tell the height. */
export const HEADER_HEIGHT = 64;

/** The distance of a header's side elements from its lower edge: on Android they stand in the middle. */
export const BOTTOM = IOS ? 12 : 21;

export const ANDROID_NAV_SHADOW = {
  shadowOpacity: 0.1,
  shadowRadius: 0.38,
  elevation: 4,
  shadowOffset: { width: 1, height: 4 },
  borderBottomColor: Colors.navBorder,
} as const;

/** The left element of a modal's header. */
export const COMMON_NAV_LEFT_PROPS = { icon: 'closeX' } as const;

const sideContainer: ViewStyle = {
  alignItems: 'center',
  backgroundColor: Colors.white,
  flexDirection: 'row',
  height: '100%',
  zIndex: 1,
};

export const NavStyles = StyleSheet.create({
  customNavContainer: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: NAV_PAD_TOP,
    zIndex: 2,
    backgroundColor: Colors.white,
    borderBottomWidth: StyleSheet.hairlineWidth,
    width: WIDTH,
    ...(IOS ? { borderBottomColor: Colors.navBorder } : ANDROID_NAV_SHADOW),
  },
  relativePos: { position: 'relative' },
  leftElement: { position: 'absolute', alignSelf: 'flex-start', bottom: BOTTOM },
  titleIOS: { position: 'absolute', bottom: BOTTOM - 2 },
  titleAndroid: { position: 'absolute', bottom: BOTTOM - 2, left: 68 },
  defaultNavRight: { alignSelf: 'center', right: 20 },
  navLeftContainer: { ...sideContainer, marginLeft: NAV_HORIZONTAL_PAD },
  navRightContainer: { ...sideContainer, marginRight: NAV_HORIZONTAL_PAD },
});
