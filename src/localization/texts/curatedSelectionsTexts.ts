import { createTextTable } from '../textTable';

export const curatedSelectionsTexts = createTextTable(
  () => ({
    shopAllLooks: 'Shop All Looks',
  }),
  () => ({
    shopAllLooks: '选购所有造型',
  }),
);
