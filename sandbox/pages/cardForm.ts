import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { LOCAL_PATHS } from '../../config/localPlatform.ts';
import { badRequest } from '../errors.ts';
import { requiredText, wholeNumberIn } from '../input.ts';
import type { CardOutcome } from '../model/payments.ts';
import { addInstrument } from '../model/payments.ts';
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

/**
 * The hosted card form. The app shows it in a frame and never sees the card; the page adds it to the payment
 * intent, whose id is all that it needs to know.
 */
export const registerCardForm = (root: Router, context: SandboxContext): void => {
  const script = readFileSync(join(import.meta.dirname, 'cardForm.js'), 'utf8');

  root.get(LOCAL_PATHS.cardPage, () =>
    Reply.html(page({ title: 'Card details', body: FORM, style: STYLE, script })),
  );

  root.post(LOCAL_PATHS.cardPage, ({ body }) => {
    const cardNumber = requiredText(body, 'cardNumber');
    if (!/^\d{13,19}$/.test(cardNumber)) throw badRequest('Please check the card number.');
    if (cardNumber.endsWith(REFUSED_ENDING)) throw badRequest('Your bank has refused this card.');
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

const FORM = html`<main>
  <form novalidate>
    <label for="number">Card number</label>
    <input
      id="number"
      name="number"
      inputmode="numeric"
      autocomplete="cc-number"
      placeholder="1234 1234 1234 1234" />
    <div class="pair">
      <div>
        <label for="expiry">Expiry date</label>
        <input id="expiry" name="expiry" inputmode="numeric" autocomplete="cc-exp" placeholder="MM / YY" />
      </div>
      <div>
        <label for="code">Security code</label>
        <input id="code" name="code" inputmode="numeric" autocomplete="cc-csc" placeholder="CVV" />
      </div>
    </div>
    <label for="holder">Name on card</label>
    <input id="holder" name="holder" autocomplete="cc-name" autocapitalize="words" />
    <button>Add card</button>
  </form>
  <p class="error" role="alert"></p>
  <details class="quiet">
    <summary>Test cards</summary>
    <table>
      <tr>
        <td>4111 1111 1111 1111</td>
        <td>is paid</td>
      </tr>
      <tr>
        <td>6200 0000 0000 0005</td>
        <td>UnionPay, is paid</td>
      </tr>
      <tr>
        <td>4000 0000 0000 3220</td>
        <td>asks the bank</td>
      </tr>
      <tr>
        <td>4000 0000 0000 0002</td>
        <td>is declined</td>
      </tr>
      <tr>
        <td>4000 0000 0000 0101</td>
        <td>can't be added</td>
      </tr>
    </table>
  </details>
</main>`;
