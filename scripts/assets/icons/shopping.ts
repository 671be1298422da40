import { BLACK, BRIGHT_RED, box, circle, icon, line, solid } from '../picture.ts';

/** The toothed edge of a seal. */
const seal = (x: number, y: number, teeth: number, outer: number, inner: number) => {
  const corners = Array.from({ length: teeth * 2 }, (_, index) => {
    const radius = index % 2 ? inner : outer;
    const angle = (index * Math.PI) / teeth;
    return `${(x + radius * Math.sin(angle)).toFixed(2)} ${(y - radius * Math.cos(angle)).toFixed(2)}`;
  });
  return `M${corners.join('L')}Z`;
};

const SHOE_BOX = 'M2.75 8.75H29.25V14.25H2.75ZM4.75 14.25V26.25H27.25V14.25';

export const shoppingIcons = [
  icon('bag', 18, 22, line('M2 5.75H16L17.25 21.25H0.75ZM5.25 8.5V4.5A3.75 3.75 0 0 1 12.75 4.5V8.5')),
  icon(
    'sizeRuler',
    18,
    18,
    line('M1.25 12.5L12.5 1.25L16.75 5.5L5.5 16.75ZM4.25 9.5L6 11.25M7 6.75L9.5 9.25M9.75 4L11.5 5.75'),
  ),
  icon(
    'truck',
    20,
    20,
    line(`M3.25 15.25H0.75V4.25H12.25V15.25H7.25M12.25 8.25H16L19.25 11.5V15.25H17.75M12.25 15.25H13.75`),
    line(circle(5.25, 15.25, 2) + circle(15.75, 15.25, 2)),
  ),
  icon('authentic', 20, 20, line(seal(10, 10, 8, 9.5, 7.75)), line('M6.5 10L9.25 12.75L13.75 7.5')),
  icon(
    'emptyBox',
    32,
    32,
    line('M4.75 13.75V26.25H27.25V13.75M2.75 13.75H29.25M4.75 13.75L9 6.5H23L27.25 13.75'),
  ),
  icon('boxCheck', 32, 32, line(SHOE_BOX), line('M12 19.5L15 22.5L20.5 17', BRIGHT_RED)),
  icon(
    'fire',
    20,
    20,
    line(
      'M11 1.75C11 6 16.25 7.75 16.25 12.5A6.25 6.25 0 0 1 3.75 12.5C3.75 10 5 8 6.5 6.75C6.75 8.75 7.5 9.75 8.75 10C8.25 6.5 9 3.5 11 1.75Z',
    ),
  ),
  icon(
    'dollarBill',
    74,
    44,
    line('M9.25 5V1.25H72.75V34.75H69', BLACK, 1.5),
    line(box(1.25, 8.75, 64, 34)),
    line(circle(33.25, 25.75, 9.5), BRIGHT_RED),
    solid(
      'M36.9 22.9C36.4 21.4 35.1 20.8 33.9 20.7V19H32.6V20.7C31 20.9 29.7 21.9 29.7 23.5C29.7 25.3 31.2 25.9 32.7 26.3C34.3 26.7 35.3 27 35.3 28C35.3 28.9 34.4 29.4 33.3 29.4C32 29.4 31.1 28.8 30.8 27.6L29.3 28.1C29.7 29.7 30.9 30.6 32.6 30.8V32.5H33.9V30.8C35.7 30.6 37 29.6 37 27.9C37 25.9 35.3 25.3 33.6 24.9C32.3 24.5 31.4 24.3 31.4 23.4C31.4 22.6 32.2 22.1 33.2 22.1C34.3 22.1 35.1 22.6 35.5 23.5Z',
      BRIGHT_RED,
    ),
    line('M8 25.75H14M52.5 25.75H58.5'),
  ),
  icon(
    'locationMarker',
    30,
    40,
    line(
      'M15 37C10 31 2.25 22.5 2.25 14.75A12.75 12.75 0 0 1 27.75 14.75C27.75 22.5 20 31 15 37Z',
      BLACK,
      2.25,
    ),
    solid(circle(15, 14.75, 4.75), BRIGHT_RED),
  ),
];
