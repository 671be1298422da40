import { HeaderBar } from '@/components/molecules/header/HeaderBar';
import type { HeaderBarProps } from '@/components/molecules/header/HeaderBar';
import { NavRightElement } from '@/components/molecules/header/NavRightElement';
import type { NavRightProps } from '@/components/molecules/header/NavRightElement';

import { NavRight } from './NavRight';

interface StaticNavProps extends Omit<HeaderBarProps, 'right'> {
  navRightProps?: NavRightProps;
  hideRight?: boolean;
}

/** A header for places without a navigator, with the standard elements on the right unless told otherwise. */
export function StaticNav({ navRightProps, hideRight, ...barProps }: StaticNavProps) {
  const right = navRightProps ? <NavRightElement {...navRightProps} /> : <NavRight />;
  return <HeaderBar {...barProps} right={!hideRight && right} />;
}
