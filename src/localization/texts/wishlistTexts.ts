import { createTextTable, onlyInChinese } from '../textTable';

export const wishlistTexts = createTextTable(
  () => ({
    tabTitle: 'Favorite Items',
    emptyWishlistTitle: 'Your Favorites Are Empty!',
    emptyGuestWishlist: 'Log in below to access your account and keep track of your Favorites.',
    emptyRegisteredWishlist:
      'Found something you love but what to buy it later? Select the heart icon on your favorite items to save them to your Favorites.',
    dontLoseYourWishlist: "Don't lose your Favorites! Log in to sync your favorites across all your devices.",
    fromYourFavorites: 'From Your Favorites',
    viewFavorites: 'View Favorites',
    errorFetchingSizes: 'Oops, something went wrong while getting sizes for',
    lookingForFavorites: 'Looking for your favorites?',
    loginToYourAccount: 'Login to your account',
    ...onlyInChinese<'favoriteItems'>(),
  }),
  () => ({
    tabTitle: '最喜欢的物品',
    emptyWishlistTitle: '您的收藏夹是空的！',
    emptyGuestWishlist: '在下面登录以访问您的帐户并跟踪您的收藏夹。',
    emptyRegisteredWishlist:
      '找到了您喜欢的东西，但是以后又买了什么呢？ 选择您喜欢的项目上的心形图标，将其保存到您的收藏夹中。',
    dontLoseYourWishlist: '不要丢失您的收藏夹！ 登录以在所有设备上同步您的收藏夹。',
    fromYourFavorites: '从您的收藏夹',
    viewFavorites: '查看收藏夹',
    errorFetchingSizes: '糟糕，获取尺寸时出现问题',
    lookingForFavorites: '寻找您的最爱？',
    loginToYourAccount: '登录到您的帐户',
    favoriteItems: '最喜欢的物品',
  }),
);
