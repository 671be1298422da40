import { createTextTable } from '../textTable';

/** Not part of `index.ts`, because only this one screen uses it. */
export const invoiceScreenText = createTextTable(
  () => ({
    invoices: 'INVOICES',
    invoice: 'Invoice',
    errorViewingPdf: 'Failed to open invoice. Please try downloading it using the button above',
  }),
  () => ({
    invoices: '发票',
    invoice: '发票',
    errorViewingPdf: '无法开具发票. 请尝试使用上面的按钮下载.',
  }),
);
