import { createTextTable } from '../textTable';

export const editSavedSearchTexts = createTextTable(
  () => ({
    query: 'QUERY',
    soryBy: 'SORT BY',
    filters: 'FILTERS',
    save: 'SAVE',
    editSavedSearch: 'Edit Saved Search',
  }),
  () => ({
    query: '查询',
    soryBy: '排序方式',
    filters: '过滤器',
    save: '保存',
    editSavedSearch: '编辑已保存的搜索',
  }),
);
