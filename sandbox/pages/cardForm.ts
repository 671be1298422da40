import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { LOCAL_PATHS } from '../../config/localPlatform.ts';
import { badRequest } from '../errors.ts';
import { requiredText, wholeNumberIn } from '../input.ts';
import { findOrder } from '../model/orders.ts';
import type { CardOutcome } from '../model/payments.ts';
import { addInstrument, findIntent } from '../model/payments.ts';
import type { Router } from '../router.ts';
import { Reply } from '../router.ts';
import type { SandboxContext } from '../types.ts';
import { html, page } from './layout.ts';

/** What charging a test card leads to, by its last digits; every other number is paid. */
const OUTCOMES: Record<string, CardOutcome> = { '0002': 'declined', '3220': 'bankPage' };
/** The card with this ending can't even be added. */
const REFUSED_ENDING = '0101';

const BRANDS: [RegExp, string][] = [
  [/^4/, 'VISA'],
  [/^(5[1-5]|2[2-7])/, 'MC'],
  [/^3[47]/, 'AMEX'],
  [/^3(0[0-5]|[689])/, 'DC'],
  [/^35/, 'JCB'],
  [/^(6011|64[4-9]|65)/, 'DISCOVER'],
  [/^62/, 'UP'],
];

const ENGLISH = {
  title: 'Card details',
  number: 'Card number',
  expiry: 'Expiry date',
  month: 'MM / YY',
  code: 'Security code',
  holder: 'Name on card',
  add: 'Add card',
  wrongNumber: 'Please check the card number.',
  refused: 'Your bank has refused this card.',
  failed: 'Your card could not be added. Please try again.',
  testCards: 'Test cards',
  isPaid: 'is paid',
  unionPay: 'UnionPay, is paid',
  asksBank: 'asks the bank',
  isDeclined: 'is declined',
  isRefused: "can't be added",
};

const CHINESE: typeof ENGLISH = {
  title: '银行卡信息',
  number: '卡号',
  expiry: '有效期',
  month: '月 / 年',
  code: '安全码',
  holder: '持卡人姓名',
  add: '添加银行卡',
  wrongNumber: '请检查卡号。',
  refused: '您的银行拒绝了此卡。',
  failed: '无法添加您的银行卡，请重试。',
  testCards: '测试卡',
  isPaid: '付款成功',
  unionPay: '银联，付款成功',
  asksBank: '需要银行验证',
  isDeclined: '付款被拒绝',
  isRefused: '无法添加',
};

/**
 * The hosted card form. The app shows it in a frame and never sees the card; the page adds it to the payment
 * intent, whose id is all that it needs to know.
 */
export const registerCardForm = (root: Router, context: SandboxContext): void => {
  const script = readFileSync(join(import.meta.dirname, 'cardForm.js'), 'utf8');

  /** In the language of the order's country. The form itself also shows without an order. */
  const textsFor = (intentId: unknown) => {
    try {
      const { orderId } = findIntent(context, String(intentId));
      return findOrder(context, orderId).region === 'CN' ? CHINESE : ENGLISH;
    } catch {
      return ENGLISH;
    }
  };

  root.get(LOCAL_PATHS.cardPage, ({ query }) => {
    const texts = textsFor(query.get('paymentIntentId'));
    const language = texts === CHINESE ? 'zh' : 'en';
    return Reply.html(page({ title: texts.title, language, body: drawForm(texts), style: STYLE, script }));
  });

  root.post(LOCAL_PATHS.cardPage, ({ body }) => {
    const texts = textsFor(body['paymentIntentId']);
    const cardNumber = requiredText(body, 'cardNumber');
    if (!/^\d{13,19}$/.test(cardNumber)) throw badRequest(texts.wrongNumber);
    if (cardNumber.endsWith(REFUSED_ENDING)) throw badRequest(texts.refused);
    const intentId = requiredText(body, 'paymentIntentId');
    const instrument = addInstrument(
      context,
      intentId,
      {
        method: 'CreditCard',
        option: BRANDS.find(([numbers]) => numbers.test(cardNumber))?.[1] ?? '',
        data: {
          cardHolderName: requiredText(body, 'cardHolderName'),
          cardFirstDigits: `${cardNumber.slice(0, 4)} ${cardNumber.slice(4, 5)}`,
          cardLastDigits: cardNumber.slice(-4),
          cardExpiryMonth: wholeNumberIn(body, 'expiryMonth', { min: 1, max: 12 }),
          cardExpiryYear: wholeNumberIn(body, 'expiryYear', { min: 2000, max: 2099 }),
        },
      },
      { outcome: OUTCOMES[cardNumber.slice(-4)] ?? 'paid' },
    );
    return { createdAt: `/payment/v1/intents/${intentId}/instruments/${instrument.id}` };
  });
};

/** As high as the frame in which clients show it first. */
const STYLE = `
  main { padding: 14px 16px 6px; }
  label { margin-bottom: 4px; }
  input { margin-bottom: 12px; }
  .pair { display: grid; grid-template-columns: 1fr 1fr; gap: 12px; }
  button { display: none; }
  details { margin-top: 2px; }
  summary { cursor: pointer; }
  td { padding: 2px 12px 2px 0; white-space: nowrap; }
`;

const drawForm = (texts: typeof ENGLISH) =>
  html`<main>
    <form novalidate>
      <label for="number">${texts.number}</label>
      <input
        id="number"
        name="number"
        inputmode="numeric"
        autocomplete="cc-number"
        placeholder="1234 1234 1234 1234" />
      <div class="pair">
        <div>
          <label for="expiry">${texts.expiry}</label>
          <input
            id="expiry"
            name="expiry"
            inputmode="numeric"
            autocomplete="cc-exp"
            placeholder="${texts.month}" />
        </div>
        <div>
          <label for="code">${texts.code}</label>
          <input id="code" name="code" inputmode="numeric" autocomplete="cc-csc" placeholder="CVV" />
        </div>
      </div>
      <label for="holder">${texts.holder}</label>
      <input id="holder" name="holder" autocomplete="cc-name" autocapitalize="words" />
      <button>${texts.add}</button>
    </form>
    <p class="error" role="alert" data-failed="${texts.failed}"></p>
    <details class="quiet">
      <summary>${texts.testCards}</summary>
      <table>
        <tr>
          <td>4111 1111 1111 1111</td>
          <td>${texts.isPaid}</td>
        </tr>
        <tr>
          <td>6200 0000 0000 0005</td>
          <td>${texts.unionPay}</td>
        </tr>
        <tr>
          <td>4000 0000 0000 3220</td>
          <td>${texts.asksBank}</td>
        </tr>
        <tr>
          <td>4000 0000 0000 0002</td>
          <td>${texts.isDeclined}</td>
        </tr>
        <tr>
          <td>4000 0000 0000 0101</td>
          <td>${texts.isRefused}</td>
        </tr>
      </table>
    </details>
  </main>`;
