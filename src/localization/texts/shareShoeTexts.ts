import { createTextTable } from '../textTable';

/** Shared in English from both languages. */
const sharedTexts = {
  title: 'Mirelka',
  message: 'Checkout the {productName} on Mirelka!',
};

export const shareShoeTexts = createTextTable(
  () => ({ ...sharedTexts, linkCopied: 'Link copied' }),
  () => ({ ...sharedTexts, linkCopied: '链接已复制' }),
);
