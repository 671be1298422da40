import { createTextTable } from '../textTable';

/** Not part of the index: nobody changes the language on this screen. */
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
