import { createTextTable } from '../textTable';

/** A banner searches for its text without the first word. */
export const searchBannerTexts = createTextTable(
  () => ({
    nike: 'Shop Nike',
    jordan: 'Shop Jordan',
    adidas: 'Shop Adidas',
  }),
  () => ({
    nike: '购买 Nike',
    jordan: '购买 Jordan',
    adidas: '购买 Adidas',
  }),
);
