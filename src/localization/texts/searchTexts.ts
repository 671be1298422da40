import { createTextTable } from '../textTable';

export const searchTexts = createTextTable(
  () => ({
    viewSearchResults: 'View Search Results',
    searching: 'Searching',
    searchResults: 'Search Results',
    retry: 'Retry',
    errorFetching:
      'Oops, Something went wrong while searching for {searchName}. Please try again. If the error persists, come back later.',
    suggestionsError: 'Somethings went wrong while trying to fetch suggestions. Please try again later.',
    product: 'Product',
    didYouMean: 'Did you mean...',
  }),
  () => ({
    viewSearchResults: '查看搜寻结果',
    searching: '正在搜寻',
    searchResults: '搜索结果',
    retry: '重试',
    errorFetching:
      '糟糕，搜寻时发生错误 {searchName}. 请再试一遍。如果错误仍然存\u200b\u200b在，请稍后再返回。',
    suggestionsError: '尝试获取建议时出了一些问题。请稍后再试。',
    product: '产品',
    didYouMean: '你的意思是...',
  }),
);
