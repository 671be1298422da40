import { BLACK, WHITE, icon } from '../picture.ts';
import type { Picture } from '../picture.ts';
import { mark } from './marks.ts';

/** Where each mark lies in its file. */
const CROPS = {
  alipay: '68 157 600 186',
  applePay: '3.2 8.5 17.5 7.5',
  dinersClub: '179 83 421 334',
  discover: '61 196 658 108',
  jcb: '173 88 433 324',
  klarna: '0 2 24 20',
  mastercard: '109 76 562 348',
  payPal: '54 160 672 180',
  unionPay: '104 69 572 362',
  visa: '60 142 660 216',
};

type Mark = keyof typeof CROPS;

const TILE = { width: 54, height: 30 };
const CARD = { width: 44, height: 28 };

const ground = ({ width, height }: typeof TILE, color: string, edge: string) =>
  `<rect x=".5" y=".5" width="${width - 1}" height="${height - 1}" rx="2.5" fill="${color}" stroke="${edge}"/>`;

const centred = (name: Mark, size: typeof TILE, width: number, height: number, color?: string) =>
  mark(
    `payment/${name}`,
    CROPS[name],
    { x: (size.width - width) / 2, y: (size.height - height) / 2, width, height },
    color,
  );

const inPaymentFolder = (picture: Picture, file = picture.name): Picture => ({
  ...picture,
  file: `paymentMethods/${file}`,
});

const tile = (name: string, source: Mark, width: number, height: number, color = WHITE, edge = '#d9d9d9') =>
  inPaymentFolder(
    icon(name, TILE.width, TILE.height, ground(TILE, color, edge), centred(source, TILE, width, height)),
  );

const card = (name: string, file: string, source: Mark, width: number, height: number) =>
  inPaymentFolder(
    icon(name, CARD.width, CARD.height, ground(CARD, WHITE, '#d9d9d9'), centred(source, CARD, width, height)),
    file,
  );

const logo = (name: string, source: Mark, width: number, height: number, color?: string) =>
  icon(name, width, height, centred(source, { width, height }, width, height, color));

const PINK = '#ffa8cd';

export const paymentIcons = [
  inPaymentFolder(logo('applePayLogo', 'applePay', 56, 24)),
  tile('applePayPayment', 'applePay', 42, 18),
  tile('aliPayPayment', 'alipay', 46, 15),
  inPaymentFolder(
    icon(
      'cardAmex',
      CARD.width,
      CARD.height,
      '<clipPath id="c"><rect width="44" height="28" rx="3"/></clipPath><g clip-path="url(#c)">',
      mark('payment/americanExpress', '0 3 780 494', { x: 0, y: 0, ...CARD }),
      '</g>',
    ),
    'card_amex',
  ),
  card('cardDc', 'card_dc', 'dinersClub', 28, 20),
  card('cardDiscover', 'card_discover', 'discover', 38, 7),
  card('cardJcb', 'card_jcb', 'jcb', 28, 20),
  card('cardMc', 'card_mc', 'mastercard', 31, 20),
  card('cardVisa', 'card_visa', 'visa', 34, 12),
  inPaymentFolder(
    icon(
      'creditCardPayment',
      TILE.width,
      TILE.height,
      ground(TILE, WHITE, BLACK),
      `<path d="M0 7H54V13H0ZM6 19H18V21H6ZM6 23H26V24H6Z" fill="${BLACK}"/>`,
    ),
  ),
  inPaymentFolder(
    icon(
      'klarnaLogo',
      TILE.width,
      TILE.height,
      ground(TILE, PINK, PINK),
      centred('klarna', TILE, 22, 16, '#0b051d'),
    ),
  ),
  tile('klarnaPayment', 'klarna', 22, 16, PINK, PINK),
  inPaymentFolder(logo('payPalLogo', 'payPal', 82, 22)),
  tile('payPalPayment', 'payPal', 44, 13),
  tile('unionPayPayment', 'unionPay', 38, 24),
  logo('whiteApplePayLogo', 'applePay', 60, 29, WHITE),
];
