import { shopContacts } from '../shopContacts';
import { createTextTable } from '../textTable';

const passwordRule = {
  en: 'Your password must be at least 8 characters long and include at least 2 of the following: an uppercase letter, a number and/or a special character',
  zh: '您的密码必须至少8个字符长，并且至少包含以下两个字符：大写字母，数字和/或特殊字符',
};

export const createAccountTexts = createTextTable(
  () => ({
    navTitle: 'Create Account',
    firstName: {
      label: 'First Name*',
      errorMessage: 'First name must be 1-20 characters long',
    },
    lastName: {
      label: 'Last Name*',
      errorMessage: 'Last name must be 1-20 characters long',
    },
    email: {
      label: 'Email*',
      errorMessage: 'Please enter a valid email address',
    },
    password: {
      label: 'Password*',
      errorMessage: passwordRule.en,
    },
    currentPassword: {
      label: 'Current Password',
      errorMessage: passwordRule.en,
    },
    confirmPassword: {
      label: 'Confirm Password*',
      errorMessage: 'Passwords do not match',
    },
    phoneNumber: {
      label: 'Phone',
      errorMessage: 'Please enter a valid phone number',
    },
    newPassword: {
      label: 'New Password',
      errorMessage: passwordRule.en,
    },
    confirmNewPassword: {
      label: 'Confirm New Password',
      errorMessage: 'Passwords do not match',
    },
    register: 'REGISTER',
    updateAccount: 'UPDATE DETAILS',
    passwordChanged: 'Password successfully changed',
    tryAgain: 'Something went wrong, please try again',
    pleaseConfirm: 'Please Confirm',
    enterCurrentPassword: 'Enter current password to confirm changes',
    detailsUpdated: 'Your details have been updated.',
    yourDetails: 'Edit Personal Details',
    changePassword: 'Change Password',
    deleteAccount: {
      label: 'Delete account',
      description:
        'You can request for your account or your personal details to be deleted at any time. By doing so you will no longer be able to access your Mirelka account. Go to our Privacy Policy and Terms and Conditions to learn more.',
      button: {
        label: 'Request to Delete',
        url: shopContacts.privacyRequestURL,
      },
    },
  }),
  () => ({
    navTitle: '创建帐号',
    firstName: {
      label: '名字*',
      errorMessage: '名字必须是1-20个字符长',
    },
    lastName: {
      label: '姓*',
      errorMessage: '姓氏必须为1-20个字符长',
    },
    email: {
      label: '电子邮件*',
      errorMessage: '请输入有效的电子邮件地址',
    },
    password: {
      label: '密码*',
      errorMessage: passwordRule.zh,
    },
    currentPassword: {
      label: '当前密码*',
      errorMessage: passwordRule.zh,
    },
    confirmPassword: {
      label: '确认新密码*',
      errorMessage: '密码不匹配',
    },
    phoneNumber: {
      label: '电话',
      errorMessage: '请输入一个有效的电话号码',
    },
    newPassword: {
      label: '新密码',
      errorMessage: passwordRule.zh,
    },
    confirmNewPassword: {
      label: '确认新密码',
      errorMessage: '密码不匹配',
    },
    register: '注册',
    updateAccount: '更新账户',
    passwordChanged: '密码重置完成',
    tryAgain: '出问题了，请重试',
    pleaseConfirm: '请确认',
    enterCurrentPassword: '输入当前密码以确认',
    detailsUpdated: '您的详细信息已更新',
    yourDetails: '编辑个人资料',
    changePassword: '更改密码',
    deleteAccount: {
      label: '删除帐户',
      description:
        '您可以随时要求我们删除您的帐户或个人信息。删除后，您将无法再使用您的Mirelka帐户。更多信息请参阅我们的隐私政策以及使用条款和条件。',
      button: {
        label: '要求删除',
        url: shopContacts.privacyRequestURL,
      },
    },
  }),
);
