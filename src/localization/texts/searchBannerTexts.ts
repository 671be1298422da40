import { createTextTable } from '../textTable';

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
