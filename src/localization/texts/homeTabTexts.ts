import { createTextTable } from '../textTable';

export const homeTabTexts = createTextTable(
  () => ({
    HomeScreen: 'Home',
    ShopScreen: 'Shop',
    FavoritesScreen: 'Favorites',
    AccountScreen: 'Account',
  }),
  () => ({
    HomeScreen: '主页',
    ShopScreen: '购物',
    FavoritesScreen: '收藏夹',
    AccountScreen: '帐户',
  }),
);
