import { createTextTable } from '../textTable';

export const addressBookModalTexts = createTextTable(
  () => ({
    selectAddress: 'Select Address',
    addressesNotFound: "You don't have any saved address. Save one for later use.",
  }),
  () => ({
    selectAddress: '选择地址',
    addressesNotFound: '您没有任何保存的地址。保存一个供以后使用。',
  }),
);
