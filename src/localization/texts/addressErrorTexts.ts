import { createTextTable } from '../textTable';

/** What is wrong with the fields of an address. */
export const addressErrorTexts = createTextTable(
  () => ({
    firstName: 'Please enter a first name.',
    lastName: 'Please enter a last name.',
    addressLine1: 'Please enter a street address.',
    zipCode: 'Please enter a valid postal code.',
    city: 'Please enter a city.',
    state: 'Please choose a state.',
    phone: 'Please enter a valid phone number.',
    email: 'Please enter a valid email.',
  }),
  () => ({
    firstName: '请输入名字。',
    lastName: '请输入姓氏。',
    addressLine1: '请输入街道地址。',
    zipCode: '请输入有效的邮政编码。',
    city: '请输入城市。',
    state: '请选择州或省。',
    phone: '请输入有效的电话号码。',
    email: '请输入有效的电子邮件地址。',
  }),
);
