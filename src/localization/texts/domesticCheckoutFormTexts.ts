import { createTextTable } from '../textTable';

export const domesticCheckoutFormTexts = createTextTable(
  () => ({
    navTitle: 'Your Information',
    rightNavTitle: 'Saved\nAddresses',
    addressNavTitle: 'Address Lookup',
    addressPlaceholder: 'Start typing to search...',
    continueButton: 'CONTINUE TO SHIPPING OPTIONS',
    clear: 'Clear',
    headerTitles: ['ENTER A', 'ADDRESS'],
    headerTabs: ['Shipping', 'Billing'],
    labels: {
      firstName: 'First Name*',
      lastName: 'Last Name*',
      addressLine1: 'Street Address*',
      addressLine2: 'Apt/Suite',
      zipCode: 'Zip/Postal*',
      city: 'City*',
      state: 'State*',
      country: 'Country*',
      phone: 'Phone*',
      email: 'Email*',
    },
    optionalLabels: {
      state: 'State (Optional)',
    },
    regionChangeAlert: {
      title: 'Products Are Based On Region',
      subtitle:
        'To change regions, please visit the Account tab. Disclaimer: Some items may not be available in certain regions.',
      buttonProps: {
        text: 'Cancel',
      },
      button2Props: {
        text: 'Change Region',
      },
    },
    suggestedAddresses: 'SUGGESTED ADDRESSES',
    enteredAddress: 'ENTERED ADDRESS',
    enterCustomAddress: 'ENTER CUSTOM STREET ADDRESS?',
    customAddressAlertMsg:
      'You are about to use a custom street address. Please make sure you’ve entered it correctly as this cannot be changed after your order is confirmed. Mirelka assumes no responsibility for incorrect shipping addresses.',
  }),
  () => ({
    navTitle: '你的资料',
    rightNavTitle: 'Sa',
    addressNavTitle: '地址查询',
    addressPlaceholder: '开始输入搜索内容...',
    continueButton: '继续运输选项',
    clear: '明确',
    headerTitles: ['进入一个', '地址'],
    headerTabs: ['Shipping', 'Billing'],
    labels: {
      firstName: '名字*',
      lastName: '姓*',
      addressLine1: '街道地址*',
      addressLine2: '公寓/套房',
      zipCode: '邮递区号*',
      city: '市*',
      state: '州*',
      country: '国家*',
      phone: '电话*',
      email: '电子邮件*',
    },
    optionalLabels: {
      state: '状态 (可选的)',
    },
    regionChangeAlert: {
      title: '产品基于地区',
      subtitle: '要更改地区，请访问“帐户”标签。免责声明：某些项目在某些地区可能不可用。',
      buttonProps: {
        text: '取消',
      },
      button2Props: {
        text: '变更地区',
      },
    },
    suggestedAddresses: '建议地址',
    enteredAddress: '输入的地址',
    enterCustomAddress: '输入自定义街道地址？',
    customAddressAlertMsg:
      '您即将使用自定义街道地址。请务必确认地址无误，订单确认后将无法更改。对于不正确的收货地址，Mirelka概不负责。',
  }),
);
