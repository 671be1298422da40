import { createTextTable } from '../textTable';

export const searchSortFilterTexts = createTextTable(
  () => ({
    placeholder: 'What are you looking for?',
    cancel: 'CANCEL',
    navTitle: 'Search Results',
    multipleResultsText: 'Your search for "{searchKeyword}" returned {totalItem} results',
    resultsLoading: 'Your search for "{searchKeyword}" is still loading...',
    singleResultText: 'Your search for "{searchKeyword}" returned {totalItem} results',
    noResultTexts:
      'We were unable to find any results for "{searchKeyword}". You may have typed your word incorrectly, or are being too specific. Try using a broader search phrase or try one of our most popular search phrases.',
    noResultWithFilters:
      'Sorry, no results were found for the selected filters. Please try selecting a different combination.',
  }),
  () => ({
    placeholder: '搜索',
    cancel: '取消',
    navTitle: '搜索结果',
    multipleResultsText: '您搜索的 "{searchKeyword}" 返回 {totalItem} 结果',
    resultsLoading: '您搜索的 "{searchKeyword}" 仍在加载...',
    singleResultText: '您搜索的 "{searchKeyword}" 返回 {totalItem} 结果',
    noResultTexts: '未找到匹配结果 "{searchKeyword}". 请再尝试其他搜索。您可能会对下面的热门商品感兴趣:',
    noResultWithFilters: '抱歉，找不到所选过滤器的结果。请尝试选择其他组合。',
  }),
);
