import { createTextTable } from '../textTable';

const currencySymbols = { US: '$', CN: '¥', CA: '$', GB: '£' };
const currencyLabels = {
  US: `USD${currencySymbols.US}`,
  CN: `CN${currencySymbols.CN}`,
  CA: `CAD${currencySymbols.CA}`,
  GB: `GBP${currencySymbols.GB}`,
};

export const localeTexts = createTextTable(
  () => ({
    currencySymbols,
    currencyLabels,
    english: 'English',
    chinese: 'Chinese',
    china: 'China',
    unitedStates: 'United States',
    canada: 'Canada',
    unitedKingdom: 'United Kingdom',
    navTitle: 'Locale Settings',
    language: 'LANGUAGE',
    region: 'REGION',
    currency: 'CURRENCY',
  }),
  () => ({
    currencySymbols,
    currencyLabels,
    english: '英语',
    chinese: '中文',
    china: '中国',
    unitedStates: '美国',
    canada: '加拿大',
    unitedKingdom: '英国',
    navTitle: '区域设置',
    language: '语言',
    region: '区域',
    currency: '货币',
  }),
);
