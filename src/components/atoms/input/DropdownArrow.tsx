import { MKImage } from '../MKImage';

/** For inputs that are filled in by a wheel. */
export const DropdownArrow = () => (
  <MKImage dimensions={{ height: 4, position: 'absolute', right: 12, width: 8 }} image="arrowDropdown" />
);
