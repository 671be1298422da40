import { createTextTable } from '../textTable';

export const sizeGuideTexts = createTextTable(
  () => ({
    navTitle: 'Size Guide',
    description:
      'Use the chart and measuring guide below to determine your sneaker and apparel size. Sizes might vary slightly by brand.',
    noSizesAvailable: 'No Sizes Available',
  }),
  () => ({
    navTitle: '尺码指南',
    description: '使用下面的图表和测量指南确定您的运动鞋和服装尺寸。尺寸可能因品牌而略有不同。',
    noSizesAvailable: '没有可用的尺寸',
  }),
);
