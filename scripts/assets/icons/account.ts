import { BLACK, BRIGHT_RED, box, circle, icon, line, solid } from '../picture.ts';

const GOLD = '#bf905e';

/** Rows of the account screen and the steps of the onboarding: black lines with one red part. */
export const accountIcons = [
  icon(
    'orders',
    32,
    32,
    line('M2.75 7.75H29.25V13.25H2.75ZM4.75 13.25V26.25H27.25V13.25'),
    solid(box(12.5, 17.5, 7, 4), BRIGHT_RED),
  ),
  icon(
    'track',
    32,
    32,
    line('M20.75 23.5C17.5 19.5 12.75 15.5 12.75 10.5A8 8 0 0 1 28.75 10.5C28.75 15.5 24 19.5 20.75 23.5Z'),
    solid(circle(20.75, 10.5, 3), BRIGHT_RED),
    line(`${circle(5.25, 27.25, 2.5)}M7.75 27.25H28.75`),
  ),
  icon(
    'refer',
    32,
    32,
    line(`${circle(12.25, 9.25, 5)}M2.75 27.25C2.75 21.5 6 18.25 12.25 18.25S21.75 21.5 21.75 27.25Z`),
    line('M25.25 8V17M20.75 12.5H29.75', BRIGHT_RED),
  ),
  icon(
    'seller',
    32,
    32,
    line('M3.75 3.75H16L28.75 16.5L16.5 28.75L3.75 16Z'),
    solid(circle(10, 10, 2.5), BRIGHT_RED),
  ),
  icon(
    'feedback',
    32,
    32,
    line('M3.75 4.75H28.25V22.25H15L8.75 28V22.25H3.75Z'),
    line('M9.5 11.25H22.5'),
    line('M9.5 15.75H17.5', BRIGHT_RED),
  ),
  icon(
    'loyalty',
    48,
    48,
    line('M14 28L10 45L24 38L38 45L34 28', BLACK, 2.25),
    `<path d="${circle(24, 18, 15)}" fill="#fff" stroke="${BLACK}" stroke-width="2.25"/>`,
    solid('M15 12H18V24H15ZM30 12H33V24H30Z'),
    solid('M19 12L24 19.2L29 12V16.6L24 24L19 16.6Z', GOLD),
  ),
  icon(
    'grayAccount',
    40,
    40,
    line(`${circle(20, 11.5, 8.25)}M4.25 36.75C4.25 28 9.5 24 20 24S35.75 28 35.75 36.75Z`, BLACK, 2),
    line('M14.5 24.5L20 31L25.5 24.5', BRIGHT_RED, 2),
  ),
  icon(
    'lockWithShield',
    40,
    40,
    line('M20 2.5L35 7.75V19C35 27.5 29 34 20 37.5C11 34 5 27.5 5 19V7.75Z', BLACK, 2),
    solid(box(13.5, 18, 13, 10), BRIGHT_RED),
    line('M16 18.5V15.5A4 4 0 0 1 24 15.5V18.5', BRIGHT_RED, 2),
  ),
  icon(
    'notificationBellOutline',
    33,
    40,
    line('M16.5 1V5M2 31C5 28 6 25 6 19V15.5A10.5 10.5 0 0 1 27 15.5V19C27 25 28 28 31 31Z', BLACK, 2),
    solid('M11.5 34.5H21.5A5 5 0 0 1 11.5 34.5Z', BRIGHT_RED),
  ),
];
