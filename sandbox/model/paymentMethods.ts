import { PlatformError } from '../errors.ts';
import { uuidOf } from '../ids.ts';

interface Account {
  code: string;
  description: string;
  paymentOptions: string[];
  /** The bounds of the order's total. */
  min?: number;
  max?: number;
}

const ACCOUNTS: Account[] = [
  { code: 'Alipay', description: 'Alipay', paymentOptions: ['WEB'] },
  { code: 'KlarnaPayLater', description: 'Klarna Pay Later', paymentOptions: [], min: 0, max: 1500 },
  { code: 'AlipayWAP', description: 'Alipay WAP', paymentOptions: ['WAP'] },
  { code: 'ApplePay', description: 'Apple Pay', paymentOptions: ['AMEX', 'VISA', 'MC', 'DISCOVER'] },
  { code: 'Credit', description: 'Credit', paymentOptions: [] },
  { code: 'PayPalExp', description: 'PPE', paymentOptions: [] },
];

const CREDIT_CARDS = [
  { code: 'AMEX', description: 'American Express' },
  { code: 'DC', description: 'Diners Club International' },
  { code: 'DISCOVER', description: 'Discover' },
  { code: 'JCB', description: 'JCB' },
  { code: 'MC', description: 'MasterCard' },
  { code: 'MAESTRO', description: 'MAESTRO' },
  { code: 'UP', description: 'UnionPay' },
  { code: 'VISA', description: 'Visa' },
];

/** The ways to pay, as every order tells them. */
export const PAYMENT_METHODS = {
  customerAccounts: ACCOUNTS.map(account => ({
    type: 'CustomerAccount',
    id: uuidOf(account.code),
    ...account,
  })),
  creditCard: {
    type: 'CreditCard',
    creditCards: CREDIT_CARDS.map(card => ({ id: uuidOf('CreditCard'), ...card })),
  },
};

export const requireWithinLimit = (method: string, total: number): void => {
  const { max = Infinity, description } = ACCOUNTS.find(({ code }) => code === method) ?? {};
  if (total > max) throw new PlatformError(400, 10010, `${description} takes orders up to ${max}.`);
};
