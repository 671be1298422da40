import { createTextTable } from '../textTable';

export const buttonTexts = createTextTable(
  () => ({
    apply: 'APPLY',
    addToCartSuccess: 'Successfully Added To Cart!',
    restart: 'RESTART',
    applyUpdate: 'APPLY UPDATE',
    submit: 'SUBMIT',
    noThanks: 'No Thanks',
    login: 'Login',
    cancel: 'Cancel',
    confirm: 'Confirm',
    checkoutWith: 'Check out with',
    deleteAccount: 'Request to delete',
  }),
  () => ({
    apply: '应用',
    addToCartSuccess: '已成功添加到购物车!',
    restart: '重新开始',
    applyUpdate: '应用更新',
    submit: '提交',
    noThanks: '不用了，谢谢',
    login: '登录',
    cancel: '取消',
    confirm: '确认',
    checkoutWith: 'Check out with',
    deleteAccount: '要求删除',
  }),
);
