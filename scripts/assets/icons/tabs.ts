import { WHITE, circle, icon, line, solid } from '../picture.ts';

const HOUSE = 'M2.75 9.25L11 2.25L19.25 9.25V19.25H2.75Z';
const HEAD = circle(11, 6.5, 4.25);
const SHOULDERS = 'M2.75 19.25C2.75 15.5 5.5 13.75 11 13.75S19.25 15.5 19.25 19.25Z';
const UPPER =
  'M1.75 14.25V5C3.5 6.5 6 6.25 7.5 4.5L12.5 9.5C14 10.75 16 10.75 17.5 11.25C19.3 11.8 20.25 12.75 20.25 14.25Z';
const SOLE = 'M1.75 14.25H20.25V17.25H1.75Z';
const SAVED = 'M4.75 2.75H17.25V19L11 14.25L4.75 19Z';

/** Filled icons are outlines with their parts filled and a gap left where parts meet. */
export const tabIcons = [
  icon('tabNavHome', 22, 22, line(`${HOUSE}M8.25 19V12.75H13.75V19`)),
  icon('tabNavHomeFilled', 22, 22, solid('M11 1.25L20 8.9V20H14.5V12H7.5V20H2V8.9Z')),
  icon('tabNavShoe', 22, 22, line(`${UPPER}${SOLE}M9 9.5L10.75 7.75M11.25 11.75L13 10`)),
  icon('tabNavShoeFilled', 22, 22, solid(`${UPPER}`), line(UPPER), solid('M1 15.5H21V18H1Z')),
  icon('tabNavAccount', 22, 22, line(HEAD + SHOULDERS)),
  icon('tabNavAccountFilled', 22, 22, solid(HEAD + SHOULDERS), line(HEAD + SHOULDERS)),
  icon('tabNavSaved', 22, 22, line(SAVED)),
  icon('tabNavSavedFilled', 22, 22, solid(SAVED), line(SAVED)),
  icon('tabNavReleases', 22, 22, line('M2.75 4.75H19.25V19.25H2.75ZM2.75 9.25H19.25M6.75 2V7M15.25 2V7')),
  icon('whiteShoe', 22, 22, solid(UPPER, WHITE), solid('M1 15.5H21V18H1Z', WHITE)),
];
