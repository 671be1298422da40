import { BLACK, BRIGHT_RED, GREEN, RED, WHITE, box, circle, icon, line, solid } from '../picture.ts';

const BOOKMARK = 'M1.75 1.25H12.25V16.25L7 11.75L1.75 16.25Z';
const TICK = 'M2 8.25L6.25 12.5L14 3.75';
const HEART =
  'M12 17.9C8.2 15.1 2.75 11.4 2.75 7C2.75 4.1 4.9 2 7.5 2C9.4 2 11.1 3.1 12 4.9C12.9 3.1 14.6 2 16.5 2' +
  'C19.1 2 21.25 4.1 21.25 7C21.25 11.4 15.8 15.1 12 17.9Z';

export const signIcons = [
  icon('blackSearch', 20, 20, line(`${circle(8.25, 8.25, 6.25)}M12.75 12.75L18.5 18.5`)),
  icon('bookmark', 14, 18, line(BOOKMARK)),
  icon('bookmarkFilled', 14, 18, solid(BOOKMARK), line(BOOKMARK)),
  icon('closeX', 20, 20, line('M3 3L17 17M17 3L3 17')),
  { ...icon('closeXLoyalty', 20, 20, line('M3 3L17 17M17 3L3 17')), file: 'closeX_loyalty' },
  icon(
    'grayClearX',
    15,
    15,
    solid(circle(7.5, 7.5, 7.5), '#a2a2a2'),
    line('M4.75 4.75L10.25 10.25M10.25 4.75L4.75 10.25', WHITE),
  ),
  icon(
    'filter',
    16,
    16,
    line(
      `M1 4.25H7.5M12.5 4.25H15M1 11.75H3.5M8.5 11.75H15${circle(10, 4.25, 2.25)}${circle(6, 11.75, 2.25)}`,
    ),
  ),
  icon('greenCheckCircle', 16, 16, solid(circle(8, 8, 8), GREEN), line('M4.25 8.25L7 11L11.75 5.5', WHITE)),
  icon('heartEmpty', 24, 20, line(HEART)),
  icon('heartFilled', 24, 20, solid(HEART, BRIGHT_RED), line(HEART, BRIGHT_RED)),
  icon('loadingSpinner', 32, 32, line('M16 2.5A13.5 13.5 0 1 1 2.5 16', BLACK, 3)),
  icon('minus', 12, 3, solid(box(0, 0.5, 11.5, 1.5))),
  icon('plus', 12, 12, solid('M5 0H6.5V5H11.5V6.5H6.5V11.5H5V6.5H0V5H5Z')),
  icon('paperAirplaneShare', 20, 20, line('M1.75 9L18.25 1.75L12.5 18.25L9 11Z M9 11L18 2')),
  icon('pencil', 14, 18, line('M1.25 12.25L9.5 4L12.5 7L4.25 15.25H1.25ZM7.5 6L10.5 9')),
  icon('redCheckMark', 16, 16, line(TICK, RED, 2)),
  icon(
    'star',
    24,
    24,
    solid('M12 1.5L15.2 8.6L22.9 9.4L17.1 14.6L18.8 22.2L12 18.3L5.2 22.2L6.9 14.6L1.1 9.4L8.8 8.6Z'),
  ),
  icon('whiteAndroidCheck', 10, 10, line('M1 5.25L3.75 8L9 2', WHITE)),
];
