import { icon } from '../picture.ts';
import { mark } from './marks.ts';

const flag = (name: string, country: string) =>
  icon(
    name,
    32,
    32,
    mark(`flags/${country}`, '0 0 640 480', { x: 0, y: 4, width: 32, height: 24 }),
    '<path d="M.25 4.25h31.5v23.5H.25z" fill="none" stroke="#000" stroke-opacity=".25" stroke-width=".5"/>',
  );

export const flagIcons = [
  flag('canadaRegion', 'ca'),
  flag('chinaRegion', 'cn'),
  flag('usaRegion', 'us'),
  flag('ukRegion', 'gb'),
];
