import { createTextTable } from '../textTable';

/** Addresses in mainland China are asked for in Chinese, whatever the language of the app. */
const placeholders = {
  province: '省份',
  city: '市',
  addressLine1: '人民路100号2单元301室',
  phone: '13800138000',
};

export const cnCheckoutFormTexts = createTextTable(
  () => ({
    selectAddress: 'Select Address',
    rightNavTitle: 'Saved Addresses',
    confirmTitle: 'Please confirm the following personal information:',
    address: 'address',
    clear: 'Reset',
    navTitle: 'Your Information',
    enterShipAddress: 'Please enter your delivery address in Chinese',
    enterRecipientInfo: 'Enter recipient information',
    countryTitle: 'Country: Mainland China',
    continueButton: 'confirm',
    calculateShipping: 'CONTINUE TO SHIPPING OPTIONS',
    shipLabels: {
      province: 'Province*',
      city: 'City*',
      addressLine1: 'Address*',
      zipCode: 'Postal code*',
    },
    recipientLabels: {
      lastName: 'Last Name*',
      firstName: 'First Name*',
      email: 'Email*',
      phone: 'Phone*',
    },
    placeholders,
  }),
  () => allCnTexts,
);

export const allCnTexts = {
  selectAddress: '选择地址',
  rightNavTitle: '地址簿',
  confirmTitle: '请确认以下个人信息:',
  address: '地址',
  clear: '重置',
  navTitle: '发货信息',
  enterShipAddress: '请用中文输入您的收货地址',
  enterRecipientInfo: '输入收件人信息',
  countryTitle: '国家：中国大陆',
  continueButton: '确认',
  calculateShipping: '计算运输成本',
  shipLabels: {
    province: '省*',
    city: '市*',
    addressLine1: '街道门牌*',
    zipCode: '邮政编码*',
  },
  recipientLabels: {
    lastName: '姓*',
    firstName: '名*',
    email: '电子邮件*',
    phone: '电话*',
  },
  placeholders,
};
