import { createTextTable } from '../textTable';

export const abTestsTexts = createTextTable(
  () => ({
    otherBrands: 'Other Brands',
  }),
  () => ({
    otherBrands: '其他品牌',
  }),
);
