import { createTextTable } from '../textTable';

/** The sort sheet tells its options apart by these texts, so no two may be the same. */
export const sortTexts = createTextTable(
  () => ({
    title: 'Sort By',
    sort: 'SORT',
    popularity: 'POPULARITY',
    newest: 'NEWEST',
    priceLowToHigh: 'PRICE LOW TO HIGH',
    priceHighToLow: 'PRICE HIGH TO LOW',
    recommended: 'RECOMMENDED',
    designer: 'DESIGNER',
    discount: 'DISCOUNT',
    stock: 'STOCK',
  }),
  () => ({
    title: '排序方式',
    sort: '排序方式',
    popularity: '热门度',
    newest: '新',
    priceLowToHigh: '价格从低到高',
    priceHighToLow: '价格从高到低',
    recommended: '推荐的',
    designer: '设计师',
    discount: '折扣',
    stock: '股票',
  }),
);
