import { readFileSync } from 'node:fs';
import type { Picture } from '../picture.ts';

const mark = (file: string) => readFileSync(new URL(`../marks/${file}.svg`, import.meta.url), 'utf8');

/** The mark, scaled to stand in the given box without distortion. */
const fit = (file: string, x: number, y: number, width: number, height: number, color?: string) =>
  mark(file).replace(/<svg[^>]*?viewBox="([^"]*)"[^>]*>/, (_, viewBox: string) =>
    `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="${viewBox}"${color ? ` fill="${color}"` : ''}>`,
  );

const tile = (width: number, height: number, ground = '#fff', edge = '#dcdcdc') =>
  `<rect x=".5" y=".5" width="${width - 1}" height="${height - 1}" rx="3.5" fill="${ground}" stroke="${edge}"/>`;

const payment = (name: string, width: number, height: number, body: string, file = name): Picture => ({
  name,
  width,
  height,
  body,
  file: `paymentMethods/${file}`,
});

const card = (name: string, file: string, source: string) =>
  payment(name, 44, 28, tile(44, 28) + fit(source, 2, 1, 40, 26), file);

export const paymentIcons: Picture[] = [
  payment('applePayLogo', 60, 29, fit('applePay', 0, -15.5, 60, 60, '#000')),
  payment('applePayPayment', 54, 30, tile(54, 30) + fit('applePay', 9, -3, 36, 36, '#000')),
  payment('aliPayPayment', 60, 20, fit('alipay', 0, -9, 60, 38)),
  card('cardAmex', 'card_amex', 'americanExpress'),
  card('cardDc', 'card_dc', 'dinersClub'),
  card('cardDiscover', 'card_discover', 'discover'),
  card('cardJcb', 'card_jcb', 'jcb'),
  card('cardMc', 'card_mc', 'mastercard'),
  card('cardVisa', 'card_visa', 'visa'),
  payment('creditCardPayment', 54, 30, tile(54, 30) + '<path d="M1 8h52v5H1z" fill="#131313"/>'),
  payment('klarnaLogo', 54, 30, tile(54, 30, '#ffa8cd', '#ffa8cd') + fit('klarna', 18, 6, 18, 18, '#0b051d')),
  payment('klarnaPayment', 54, 30, tile(54, 30, '#ffa8cd', '#ffa8cd') + fit('klarna', 18, 6, 18, 18, '#0b051d')),
  payment('payPalLogo', 80, 24, fit('payPal', 0, -14, 80, 52)),
  payment('payPalPayment', 54, 30, tile(54, 30) + fit('payPal', 3, 0, 48, 30)),
  payment('unionPayPayment', 54, 30, fit('unionPay', 0, -2, 54, 34)),
  { name: 'whiteApplePayLogo', width: 60, height: 29, body: fit('applePay', 0, -15.5, 60, 60, '#fff') },
];
