import { createTextTable } from '../textTable';

export const loginModalTexts = createTextTable(
  () => ({
    navTitle: 'Log In',
    checkoutNavTitle: 'Log In or Continue as Guest',
    title: 'RETURNING CUSTOMERS',
    labels: {
      email: 'Email',
      password: 'Password',
    },
    loginButtonTitle: 'LOG IN',
    createAccountButtonTitle: 'CREATE AN ACCOUNT',
    forgotPassword: 'FORGOT?',
    incorrectPassword: 'Incorrect password',
    emailOrPasswordIncorrect: 'Your email or password is incorrect',
    newToMKTitle: 'NEW TO MIRELKA?',
    quickCheckout: 'Checkout quickly as guest (you can choose to create an account later if you wish).',
    guestContinue: 'CONTINUE AS A GUEST',
  }),
  () => ({
    navTitle: '登录',
    checkoutNavTitle: '以访客身份登录或继续',
    title: '回头客',
    labels: {
      email: '电子邮件',
      password: '密码',
    },
    loginButtonTitle: '登录',
    createAccountButtonTitle: '创建一个帐户',
    forgotPassword: '忘记？',
    incorrectPassword: '密码错误',
    emailOrPasswordIncorrect: '您的电子邮件或密码不正确',
    newToMKTitle: 'Mirelka新品？',
    quickCheckout: '以访客身份快速结账（如果您愿意，可以选择稍后创建帐户）。',
    guestContinue: '继续作为客户',
  }),
);
