import { LOCAL_PATHS } from '../../config/localPlatform.ts';
import { notFound } from '../errors.ts';
import { chargeState, findCharge, settleCharge } from '../model/charges.ts';
import { findOrder } from '../model/orders.ts';
import { formatMoney } from '../money.ts';
import type { Router } from '../router.ts';
import { Reply } from '../router.ts';
import type { SandboxContext } from '../types.ts';
import { html, page } from './layout.ts';

const PROVIDERS: Record<string, string> = {
  PayPal: 'PayPal',
  KlarnaPayLater: 'Klarna',
  Alipay: 'Alipay',
  AlipayWAP: 'Alipay',
};

const ENGLISH = {
  bank: 'Your bank',
  order: 'to MIRELKA · Order',
  pay: 'Pay now',
  decline: 'Decline the payment',
  cancel: 'Cancel and return to the shop',
  settled: 'This payment is settled.',
  outdated: 'The order has changed since this page was opened. Nothing was charged.',
  back: 'Return to the shop',
};

const CHINESE: typeof ENGLISH = {
  bank: '您的银行',
  order: '付给 MIRELKA · 订单',
  pay: '立即付款',
  decline: '拒绝付款',
  cancel: '取消并返回商店',
  settled: '此笔付款已处理。',
  outdated: '打开此页面后订单已更改，未产生任何扣款。',
  back: '返回商店',
};

/**
 * The page that a wallet or a bank shows between charge and confirmation. It has three ways out: paid and
 * declined lead back to the shop, cancelled leads to the shop's cancel address and settles nothing.
 */
export const registerProviderPages = (root: Router, context: SandboxContext): void => {
  const path = `${LOCAL_PATHS.paymentProvider}/:orderId/:chargeId` as const;

  root.get(path, ({ params }) => {
    const order = findOrder(context, params.orderId);
    const charge = findCharge(order, params.chargeId);
    const texts = order.region === 'CN' ? CHINESE : ENGLISH;
    const provider = PROVIDERS[charge.paidWith?.instrument.method ?? ''] ?? texts.bank;
    const state = chargeState(context, order, charge);
    const action = (decision: string) =>
      `${LOCAL_PATHS.paymentProvider}/${order.id}/${charge.id}/${decision}`;
    const body = html`<main>
      <p class="provider">${provider}</p>
      <p class="amount">${formatMoney(order.region, charge.amount)}</p>
      <p class="quiet">${texts.order} ${order.code}</p>
      ${
        state === 'open'
          ? html`<form method="post" action="${action('pay')}">
                <button class="button">${texts.pay}</button>
              </form>
              <form method="post" action="${action('decline')}">
                <button class="button plain">${texts.decline}</button>
              </form>
              <form method="post" action="${action('cancel')}">
                <button class="link">${texts.cancel}</button>
              </form>`
          : html`<p>${texts[state]}</p>
              <a class="button" href="${charge.returnUrl}">${texts.back}</a>`
      }
    </main>`;
    return Reply.html(
      page({ title: provider, language: order.region === 'CN' ? 'zh' : 'en', body, style: STYLE }),
    );
  });

  root.post(`${path}/:decision`, ({ params }) => {
    const { orderId, chargeId, decision } = params;
    const order = findOrder(context, orderId);
    const charge = findCharge(order, chargeId);
    const leadTo = (location: string) => new Reply({ status: 303, headers: { location } });
    if (decision === 'cancel') return leadTo(charge.cancelUrl);
    if (decision !== 'pay' && decision !== 'decline') throw notFound('The decision');
    settleCharge(context, orderId, chargeId, decision);
    const isRefused = decision === 'pay' && chargeState(context, order, charge) === 'outdated';
    return leadTo(isRefused ? `${LOCAL_PATHS.paymentProvider}/${orderId}/${chargeId}` : charge.returnUrl);
  });
};

const STYLE = `
  main { max-width: 420px; padding-top: 56px; text-align: center; }
  .provider { font-size: 20px; font-weight: 800; margin-bottom: 36px; }
  .amount { font-size: 44px; font-weight: 700; line-height: 1.1; letter-spacing: -0.02em; margin-bottom: 6px; }
  .quiet { margin-bottom: 44px; }
  .link { padding: 12px; border: 0; background: none; color: var(--quiet); font: inherit; font-size: 14px;
    text-decoration: underline; text-underline-offset: 3px; cursor: pointer; }
`;
