import type { Address } from '../model/addresses.ts';
import type { Order, OrderLine } from '../model/orders.ts';
import { chosenShipping, totalsOf } from '../model/orders.ts';
import { formatMoney } from '../money.ts';
import { PdfPage, writePdf } from './pdf.ts';

const LEFT = 48;
const RIGHT = PdfPage.width - 48;
const QUANTITY = 440;
const FIRST_LINE = 262;
const LINE_HEIGHT = 42;
const LINES_PER_PAGE = 9;

/** The commercial invoice of a paid order. */
export const drawInvoice = (order: Order): Uint8Array => {
  const pageCount = Math.ceil(order.lines.length / LINES_PER_PAGE);
  const pages = Array.from({ length: pageCount }, (_, index) => {
    const page = new PdfPage();
    drawHead(page, order);
    const lines = order.lines.slice(index * LINES_PER_PAGE, (index + 1) * LINES_PER_PAGE);
    drawLines(page, order, lines);
    if (index === pageCount - 1) drawTotals(page, order, FIRST_LINE + lines.length * LINE_HEIGHT);
    return page;
  });
  return writePdf(pages);
};

const drawHead = (page: PdfPage, order: Order): void => {
  page.box(0, 0, PdfPage.width, 84, 'black');
  page.text(LEFT, 52, 'MIRELKA', { size: 22, isBold: true, color: 'white', spacing: 5 });
  page.text(LEFT, 134, 'Invoice', { size: 26, isBold: true });
  drawFacts(page, LEFT, ['Order', order.code], ['Date', orderDay(order)]);
  drawAddress(page, 300, 120, 'Bill to', order.billingAddress);
  drawAddress(page, 430, 120, 'Ship to', order.shippingAddress);
  page.text(LEFT, 796, 'Thank you for shopping with Mirelka. Questions? support@mirelka.example', {
    size: 9,
    color: 'grey',
  });
};

const drawLines = (page: PdfPage, { region }: Order, lines: OrderLine[]): void => {
  page.text(LEFT, FIRST_LINE, 'Item', { size: 9, color: 'grey' });
  page.text(QUANTITY - 34, FIRST_LINE, 'Quantity', { size: 9, color: 'grey' });
  page.text(RIGHT - 21, FIRST_LINE, 'Price', { size: 9, color: 'grey' });
  lines.forEach(({ product, sizeDescription }, index) => {
    const y = FIRST_LINE + index * LINE_HEIGHT;
    page.box(LEFT, y + 10, RIGHT - LEFT, 0.7, 'line');
    page.text(LEFT, y + 28, product.productName.slice(0, 64), { isBold: true });
    page.text(LEFT, y + 41, `${product.brandName} · Size ${sizeDescription}`, { size: 9, color: 'grey' });
    page.amount(QUANTITY, y + 28, String(product.quantity));
    page.amount(RIGHT, y + 28, formatMoney(region, product.price.priceInclTaxes * product.quantity));
  });
};

const drawTotals = (page: PdfPage, order: Order, top: number): void => {
  const totals = totalsOf(order);
  const rows: [string, number][] = [
    ['Subtotal', totals.subTotalAmount],
    [`Promo code ${order.promoCode?.code}`, -totals.totalDiscount],
    [`Shipping (${chosenShipping(order).shippingService.name})`, totals.totalShippingFee],
    ['Sales tax', totals.totalDomesticTaxes],
  ];
  page.box(LEFT, top + 10, RIGHT - LEFT, 1.4, 'black');
  let y = top + 34;
  for (const [name, amount] of rows.filter(([, amount]) => amount !== 0)) {
    page.text(300, y, name, { color: 'grey' });
    page.amount(RIGHT, y, `${amount < 0 ? '-' : ''}${formatMoney(order.region, Math.abs(amount))}`);
    y += 18;
  }
  page.text(300, y + 8, 'Total', { size: 14, isBold: true });
  page.amount(RIGHT, y + 8, formatMoney(order.region, totals.grandTotal), {
    size: 14,
    isBold: true,
    color: 'red',
  });
};

const drawFacts = (page: PdfPage, x: number, ...facts: [string, string][]): void =>
  facts.forEach(([name, value], index) => {
    page.text(x, 162 + index * 16, name, { color: 'grey' });
    page.text(x + 44, 162 + index * 16, value);
  });

const drawAddress = (page: PdfPage, x: number, y: number, title: string, address: Address): void => {
  const { firstName, lastName, addressLine1, addressLine2, city, state, zipCode, country } = address;
  const place = `${city.name}${state.code && `, ${state.code}`} ${zipCode}`;
  const lines = [`${firstName} ${lastName}`, addressLine1, addressLine2, place, country.name].filter(line =>
    line.trim(),
  );
  page.text(x, y, title, { size: 9, color: 'grey' });
  lines.forEach((line, index) => page.text(x, y + 16 + index * 14, line.slice(0, 26), { size: 9 }));
};

/** Old orders hold their date as "/Date(milliseconds)/". */
const orderDay = ({ createdDate }: Order): string => {
  const milliseconds = /^\/Date\((\d+)\)\/$/.exec(createdDate)?.[1];
  return new Date(milliseconds ? Number(milliseconds) : createdDate).toISOString().slice(0, 10);
};
