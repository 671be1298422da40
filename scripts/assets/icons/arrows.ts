import { BLACK, GRAY, WHITE, circle, icon, line, solid } from '../picture.ts';

export const arrowIcons = [
  icon('androidBackArrow', 20, 20, line('M10.5 2.5L3 10L10.5 17.5M3.5 10H18')),
  icon('blackBackArrow', 20, 20, line('M13.5 2L5.5 10L13.5 18')),
  icon('arrowDropdown', 8, 4, solid('M0 0H8L4 4Z', GRAY)),
  icon('dropdown', 16, 16, line('M3 5.75L8 10.75L13 5.75', GRAY)),
  icon('blackAndroidDownArrow', 20, 20, line('M3.5 6.75L10 13.25L16.5 6.75')),
  icon('grayDownArrow', 15, 15, line('M2.25 5L7.5 10.25L12.75 5', GRAY)),
  icon('grayRightArrow', 16, 16, line('M5.25 2.25L11 8L5.25 13.75', GRAY)),
  icon(
    'rightArrowCircle',
    16,
    16,
    line(circle(8, 8, 7.25), WHITE),
    line('M4.25 8H11M8 4.75L11.25 8L8 11.25', WHITE),
  ),
  icon('download', 20, 20, line('M10 2V13M5 8.25L10 13.25L15 8.25M2.25 12.5V17.75H17.75V12.5')),
  icon('return', 20, 20, line('M6.25 2.75L2.25 6.75L6.25 10.75M2.5 6.75H13A4.75 4.75 0 0 1 13 16.25H5')),
  icon(
    'sort',
    16,
    16,
    line('M4.75 14V2.5M1.25 5.75L4.75 2.25L8.25 5.75M11.25 2V13.5M7.75 10.25L11.25 13.75L14.75 10.25', BLACK),
  ),
  icon('trending', 20, 20, line('M1.5 15L7.5 9L11 12.5L18 5.5M12 5.25H18.25V11.5')),
];
