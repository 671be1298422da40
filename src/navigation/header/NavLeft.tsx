import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { MKImage } from '@/components/atoms/MKImage';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import type { OpTouchProps } from '@/components/atoms/OpTouch';
import { BACK_ARROW } from '@/components/molecules/header/NavLeftElement';
import { IOS } from '@/platform/device';
import { LARGE_HIT_SLOP } from '@/styles/buttons';
import { NavStyles } from '@/styles/headers';
import { DEFAULT_PAD_HORIZONTAL, SharedStyles } from '@/styles/layout';

import { goBack } from '../rootNavigation';
import { isWishlistEnabled, Search } from './HeaderIcons';

interface NavLeftGroupProps {
  /** Of the back element alone, as `onPress` is. */
  disabled?: boolean;
  onPress?: OpTouchProps['onPress'];
  /** Keys: "back" and "search". */
  elementOrder?: readonly string[];
}

const JUST_BACK = ['back'] as const;
const JUST_SEARCH = ['search'] as const;
const BACK_AND_SEARCH = ['back', 'search'] as const;
const NOTHING = [] as const;

/** A row of elements for the left of a header. */
export function NavLeft({ disabled = false, onPress, elementOrder = JUST_BACK }: NavLeftGroupProps) {
  if (elementOrder.length === 0) return null;

  const elements: Record<string, (index: number) => ReactNode> = {
    search: index => <Search key="search" style={index > 0 && { marginLeft: DEFAULT_PAD_HORIZONTAL }} />,
    back: () => (
      <OpTouch disabled={disabled} hitSlop={LARGE_HIT_SLOP} key="back" onPress={onPress ?? goBack}>
        <MKImage image={BACK_ARROW} resizeMode="contain" size={20} />
      </OpTouch>
    ),
  };
  return (
    <MKView style={SharedStyles.flexRow}>{elementOrder.map((name, index) => elements[name]?.(index))}</MKView>
  );
}

export interface NavContainerOptions {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export const makeNavLeftContainer =
  ({ children, style }: NavContainerOptions) =>
  () => <View style={[NavStyles.navLeftContainer, style]}>{children}</View>;

/** On iOS the heart takes the place of the search on the right, which moves here. */
const isSearchOnTheLeft = () => IOS && isWishlistEnabled();

export const DefaultNavLeft = () => <NavLeft elementOrder={isSearchOnTheLeft() ? JUST_SEARCH : NOTHING} />;

/** The left of a tab's first screen. Android has nothing there. */
export const defaultHeaderLeft = IOS ? makeNavLeftContainer({ children: <DefaultNavLeft /> }) : undefined;

const SecondaryNavLeft = () => <NavLeft elementOrder={isSearchOnTheLeft() ? BACK_AND_SEARCH : JUST_BACK} />;

/** The left of listings and collections. */
export const secondaryHeaderLeft = makeNavLeftContainer({ children: <SecondaryNavLeft /> });
