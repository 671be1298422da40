import { join } from 'node:path';

import PDFDocument from 'pdfkit';

import type { Address } from '../model/addresses.ts';
import type { Order, OrderLine } from '../model/orders.ts';
import { chosenShipping, totalsOf } from '../model/orders.ts';
import { formatMoney } from '../money.ts';

type Paper = InstanceType<typeof PDFDocument>;

const LEFT = 48;
const RIGHT = 547;
const QUANTITY = 440;
const BILL_TO = 230;
const SHIP_TO = 395;
const FIRST_LINE = 262;
const LINE_HEIGHT = 42;
const LINES_PER_PAGE = 9;

const INK = '#121212';
const GREY = '#656565';
const RED = '#a41d23';

const ENGLISH = {
  title: 'Invoice',
  order: 'Order',
  date: 'Date',
  billTo: 'Bill to',
  shipTo: 'Ship to',
  item: 'Item',
  size: 'Size',
  quantity: 'Quantity',
  price: 'Price',
  subtotal: 'Subtotal',
  promoCode: 'Promo code',
  shipping: 'Shipping',
  tax: 'Sales tax',
  total: 'Total',
  thanks: 'Thank you for shopping with Mirelka. Questions? support@mirelka.example',
};

const CHINESE: typeof ENGLISH = {
  title: '发票',
  order: '订单',
  date: '日期',
  billTo: '账单地址',
  shipTo: '收货地址',
  item: '商品',
  size: '尺寸',
  quantity: '数量',
  price: '价格',
  subtotal: '小计',
  promoCode: '优惠码',
  shipping: '运费',
  tax: '税',
  total: '总计',
  thanks: '感谢您在 Mirelka 购物。有疑问？support@mirelka.example',
};

const textsFor = ({ region }: Order) => (region === 'CN' ? CHINESE : ENGLISH);

/** The commercial invoice of a paid order. */
export const drawInvoice = async (order: Order): Promise<Uint8Array> => {
  const paper = new PDFDocument({ size: 'A4', margin: 0, autoFirstPage: false });
  // Viewers bring Latin letters along. Of this font the file holds the signs that are drawn.
  paper.registerFont('Chinese', join(import.meta.dirname, 'fonts', 'NotoSansSC-Regular.ttf'));
  for (let first = 0; first < order.lines.length; first += LINES_PER_PAGE) {
    const lines = order.lines.slice(first, first + LINES_PER_PAGE);
    paper.addPage();
    drawHead(paper, order);
    drawLines(paper, order, lines);
    if (first + LINES_PER_PAGE >= order.lines.length) {
      drawTotals(paper, order, FIRST_LINE + lines.length * LINE_HEIGHT);
    }
  }
  paper.end();
  return Buffer.concat(await paper.toArray());
};

const drawHead = (paper: Paper, order: Order): void => {
  const texts = textsFor(order);
  drawBox(paper, 0, 0, paper.page.width, 84, INK);
  write(paper, LEFT, 52, 'MIRELKA', { size: 22, isBold: true, color: 'white', spacing: 5 });
  write(paper, LEFT, 134, texts.title, { size: 26, isBold: true });
  drawFacts(paper, [texts.order, order.code], [texts.date, orderDay(order)]);
  drawAddress(paper, BILL_TO, texts.billTo, order.billingAddress);
  drawAddress(paper, SHIP_TO, texts.shipTo, order.shippingAddress);
  write(paper, LEFT, 796, texts.thanks, { size: 9, color: GREY });
};

const drawLines = (paper: Paper, order: Order, lines: OrderLine[]): void => {
  const texts = textsFor(order);
  write(paper, LEFT, FIRST_LINE, texts.item, { size: 9, color: GREY });
  write(paper, QUANTITY, FIRST_LINE, texts.quantity, { size: 9, color: GREY, endsThere: true });
  write(paper, RIGHT, FIRST_LINE, texts.price, { size: 9, color: GREY, endsThere: true });
  lines.forEach(({ product, sizeDescription }, index) => {
    const y = FIRST_LINE + index * LINE_HEIGHT;
    const price = formatMoney(order.region, product.price.priceInclTaxes * product.quantity);
    drawBox(paper, LEFT, y + 10, RIGHT - LEFT, 0.7, '#e3e3e3');
    write(paper, LEFT, y + 28, product.productName.slice(0, 64), { isBold: true });
    const scale = product.attributes.find(({ description }) => description === 'ScaleAbbreviation');
    const size = [sizeDescription, scale?.value].filter(Boolean).join(' ');
    write(paper, LEFT, y + 41, `${product.brandName} · ${texts.size} ${size}`, { size: 9, color: GREY });
    write(paper, QUANTITY, y + 28, String(product.quantity), { endsThere: true });
    write(paper, RIGHT, y + 28, price, { endsThere: true });
  });
};

const drawTotals = (paper: Paper, order: Order, top: number): void => {
  const texts = textsFor(order);
  const totals = totalsOf(order);
  const whenAny = (name: string, amount: number): [string, number][] =>
    amount === 0 ? [] : [[name, amount]];
  const rows: [string, number][] = [
    [texts.subtotal, totals.subTotalAmount],
    ...whenAny(`${texts.promoCode} ${order.promoCode?.code}`, -totals.totalDiscount),
    [`${texts.shipping} (${chosenShipping(order).shippingService.name})`, totals.totalShippingFee],
    ...whenAny(texts.tax, totals.totalDomesticTaxes),
  ];
  drawBox(paper, LEFT, top + 10, RIGHT - LEFT, 1.4, INK);
  let y = top + 34;
  for (const [name, amount] of rows) {
    const sum = `${amount < 0 ? '-' : ''}${formatMoney(order.region, Math.abs(amount))}`;
    write(paper, 300, y, name, { color: GREY });
    write(paper, RIGHT, y, sum, { endsThere: true });
    y += 18;
  }
  const total = formatMoney(order.region, totals.grandTotal);
  write(paper, 300, y + 8, texts.total, { size: 14, isBold: true });
  write(paper, RIGHT, y + 8, total, { size: 14, isBold: true, color: RED, endsThere: true });
};

const drawFacts = (paper: Paper, ...facts: [string, string][]): void =>
  facts.forEach(([name, value], index) => {
    write(paper, LEFT, 162 + index * 16, name, { color: GREY });
    write(paper, LEFT + 44, 162 + index * 16, value);
  });

const drawAddress = (paper: Paper, x: number, title: string, address: Address): void => {
  const { firstName, lastName, addressLine1, addressLine2, city, state, zipCode, country } = address;
  const isChinese = country.alpha2Code === 'CN';
  const name = isChinese ? lastName + firstName : `${firstName} ${lastName}`;
  const area = isChinese ? state.name : state.code;
  const place = `${city.name}${area && `, ${area}`} ${zipCode}`;
  const land = isChinese ? '中国' : country.name;
  const lines = [name, addressLine1, addressLine2, place, land].filter(line => line.trim());
  write(paper, x, 120, title, { size: 9, color: GREY });
  let y = 136;
  for (const line of lines) {
    write(paper, x, y, line, { size: 9, width: RIGHT - SHIP_TO });
    ({ y } = paper);
  }
};

interface Style {
  size?: number;
  isBold?: boolean;
  color?: string;
  /** Space between letters. */
  spacing?: number;
  /** `x` is where the text ends. */
  endsThere?: boolean;
  /** A longer text goes on in the next line. */
  width?: number;
}

const write = (paper: Paper, x: number, y: number, text: string, style: Style = {}): void => {
  const { size = 10, isBold = false, color = INK, spacing = 0, endsThere = false, width } = style;
  const isLatin = !/[^ -ÿŒœŠšŸŽž–—‘’“”€]/.test(text);
  paper.font(isLatin ? (isBold ? 'Helvetica-Bold' : 'Helvetica') : 'Chinese').fontSize(size);
  const start = endsThere ? x - paper.widthOfString(text) : x;
  const lines = width ? { width, lineGap: 14 - paper.currentLineHeight(true) } : { lineBreak: false };
  paper
    .fillColor(color)
    .text(text, start, y, { baseline: 'alphabetic', characterSpacing: spacing, ...lines });
};

const drawBox = (paper: Paper, x: number, y: number, width: number, height: number, color: string): void =>
  void paper.rect(x, y, width, height).fill(color);

/** Old orders hold their date as "/Date(milliseconds)/". */
const orderDay = ({ createdDate }: Order): string => {
  const milliseconds = /^\/Date\((\d+)\)\/$/.exec(createdDate)?.[1];
  return new Date(milliseconds ? Number(milliseconds) : createdDate).toISOString().slice(0, 10);
};
