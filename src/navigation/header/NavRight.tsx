import type { ReactNode } from 'react';
import { View } from 'react-native';

import { MKView } from '@/components/atoms/MKView';
import { IOS } from '@/platform/device';
import { NavStyles } from '@/styles/headers';
import { SharedStyles } from '@/styles/layout';

import { Bag, isWishlistEnabled, Search, WishlistNavIcon } from './HeaderIcons';
import type { BagProps } from './HeaderIcons';
import type { NavContainerOptions } from './NavLeft';

interface NavRightGroupProps extends BagProps {
  /** Keys: "search", "bag" and "wishlist". */
  elementOrder?: readonly string[];
}

const WITH_WISHLIST = IOS ? (['wishlist', 'bag'] as const) : (['search', 'wishlist', 'bag'] as const);
const WITHOUT_WISHLIST = ['search', 'bag'] as const;

/** A row of elements for the right of a header. */
export function NavRight({
  elementOrder = isWishlistEnabled() ? WITH_WISHLIST : WITHOUT_WISHLIST,
  cartTextTestID,
  cartBtnTestID,
  disabled,
}: NavRightGroupProps) {
  const elements: Record<string, () => ReactNode> = {
    search: () => <Search disabled={disabled} key="search" />,
    bag: () => (
      <Bag cartBtnTestID={cartBtnTestID} cartTextTestID={cartTextTestID} disabled={disabled} key="bag" />
    ),
    wishlist: () => <WishlistNavIcon key="wishlist" />,
  };
  return <MKView style={SharedStyles.flexRow}>{elementOrder.map(name => elements[name]?.())}</MKView>;
}

export const makeNavRightContainer =
  ({ children, style }: NavContainerOptions) =>
  () => <View style={[NavStyles.navRightContainer, style]}>{children}</View>;

export const DefaultNavRight = () => <NavRight />;

/** The right of most headers. */
export const defaultHeaderRight = makeNavRightContainer({
  children: <DefaultNavRight />,
  style: { paddingLeft: 10 },
});
