import { WIDTH } from './dimensions';

export const DEFAULT_SCROLL_VIEW_PROPS = {
  showsVerticalScrollIndicator: false,
  showsHorizontalScrollIndicator: false,
} as const;

/** Lists that page by the width of the screen. */
export const SNAPPING_FULL_SCREEN_FLAT_LIST_PROPS = {
  overScrollMode: 'never',
  decelerationRate: 'fast',
  snapToAlignment: 'center',
  snapToInterval: WIDTH,
} as const;

/** How far a row slides aside to show its delete button. */
export const RIGHT_SWIPE_OPEN_VALUE = 120;

/** Lists of rows that slide aside. */
export const COMMON_SWIPE_LIST_PROPS = {
  closeOnScroll: true,
  closeOnRowBeginSwipe: true,
  closeOnRowPress: true,
  disableRightSwipe: true,
  friction: 20,
  previewRowKey: 'false',
  swipeToOpenPercent: 30,
  swipeToOpenVelocityContribution: 5,
  rightOpenValue: -RIGHT_SWIPE_OPEN_VALUE,
} as const;

/** Where each element's page begins in a list that pages by the width of the screen. */
export const createRelevantPointsFromWidth = (list: readonly unknown[]): number[] =>
  list.map((_, index) => index * WIDTH);
