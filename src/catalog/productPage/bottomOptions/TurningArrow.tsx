import { useState } from 'react';

import { MKImage } from '@/components/atoms/MKImage';

const OPENING = { 0: { rotate: 180 }, 1: { rotate: 0 } };
const CLOSING = { 0: { rotate: 0 }, 1: { rotate: 180 } };

/** Points up, to where the sheet will open, and down while it is open. */
export function TurningArrow({ isOpen }: { isOpen: boolean }) {
  const [hasOpened, setHasOpened] = useState(isOpen);
  if (isOpen && !hasOpened) setHasOpened(true);
  return (
    <MKImage
      animation={hasOpened ? (isOpen ? OPENING : CLOSING) : undefined}
      image="grayDownArrow"
      resizeMode="contain"
      size={15}
      style={{ transform: [{ rotate: isOpen ? '0deg' : '180deg' }] }}
      tintColor="black"
      useAnimatable
    />
  );
}
