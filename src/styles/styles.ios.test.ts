import { CART_BUTTON_HEIGHT } from './buttons';
import { BOTTOM, NavStyles } from './headers';
import { MKTextsAndColors } from './typeScales';

test('iOS has its own weight, heights and header edge', () => {
  expect(MKTextsAndColors.getFontWeight(undefined, false, true)).toBe('600');
  expect([CART_BUTTON_HEIGHT, BOTTOM]).toEqual([49, 12]);
  expect(NavStyles.customNavContainer).toHaveProperty('borderBottomColor', '#A7A7AA');
  expect(NavStyles.customNavContainer).not.toHaveProperty('elevation');
});
