import { createTextTable } from '../textTable';

export const saveAddressModalTexts = createTextTable(
  () => ({
    title: 'Save Information?',
    shippingForBillingSubtitle:
      'Would you like to store this address and contact information for future use?',
    onlyShippingSubtitle:
      'Would you like to store the shipping address and contact information for future use?',
    onlyBillingSubtitle:
      'Would you like to store the billing address and contact information for future use?',
    saveBothSubtitle: 'Would you like to store these addresses and contact information for future use?',
    noThanks: 'No Thanks',
    save: 'Save',
    doNotAsk: "Don't ask me again",
    savedAddresses: 'Saved Addresses',
    errorSavingAddress: 'Oops, Something went wrong while saving the address',
  }),
  () => ({
    title: '保存信息？',
    shippingForBillingSubtitle: '您是否要存储此地址和联系信息以备将来使用？',
    onlyShippingSubtitle: '您是否要存储送货地址和联系信息以备将来使用？',
    onlyBillingSubtitle: '您是否要存储帐单邮寄地址和联系信息以备将来使用？',
    saveBothSubtitle: '您是否要存储这些地址和联系信息以备将来使用？',
    noThanks: '不用了，谢谢',
    save: '保存',
    doNotAsk: '不要再问我了',
    savedAddresses: '保存的地址',
    errorSavingAddress: '糟糕，保存地址时出了点问题',
  }),
);
