import { LOCAL_PATHS } from '../../config/localPlatform.ts';
import { notFound } from '../errors.ts';
import { findOrderByNumber } from '../model/orders.ts';
import type { Router, SandboxRequest } from '../router.ts';
import { Reply } from '../router.ts';
import type { SandboxContext } from '../types.ts';
import type { Html } from './layout.ts';
import { html, page, shopHeader } from './layout.ts';
import { ARTICLES } from './shopTexts.ts';

type SiteLanguage = 'en' | 'zh';

/** The shop's web site, as far as the app opens it. Its pages may stand in a frame. */
export const registerShopWeb = (root: Router, context: SandboxContext): void => {
  const router = root.under(LOCAL_PATHS.shopWeb);
  const language = (segment: string): SiteLanguage => (segment.startsWith('zh') ? 'zh' : 'en');

  router.get('', () => shopPage('en', 'Mirelka', html`<p>Thank you. You can return to the app.</p>`));

  // Whoever follows a shared link to something of the shop lands in the app.
  for (const kind of ['shopping', 'sets', 'curated-selections']) {
    router.get(`/${kind}/*`, ({ origin, path }) => {
      const link = encodeURIComponent(origin + LOCAL_PATHS.shopWeb + path);
      return new Reply({ status: 302, headers: { location: `/?link=${link}` } });
    });
  }

  router.get('/track-your-order/status', ({ query }) => {
    const order = findOrderByNumber(context, query.get('number') ?? '', query.get('email') ?? '');
    if (!order) throw notFound('The order');
    return { progress: order.progress, items: order.lines.map(({ product }) => product.productName) };
  });

  router.get('/:language/track-your-order', ({ params }) => trackingPage(language(params.language)));

  router.get('/data-privacy', ({ query }) => deletionPage(language(query.get('lang') ?? ''), query));
  router.post('/data-privacy', ({ query, body }) => {
    context.store
      .collection('deletionRequests')
      .put(String(body['id']), { ...body, at: context.now().toISOString() });
    return deletionDonePage(language(query.get('lang') ?? ''));
  });

  const article = ({ params }: SandboxRequest<'language' | '*'>) => {
    const found = ARTICLES[params['*']]?.[language(params.language)];
    if (!found) throw notFound('The page');
    return shopPage(language(params.language), found.title, found.text.map(paragraph));
  };
  router.get('/:language/*', article);
  router.get('/payment-webview-cancel', request =>
    article({ ...request, params: { language: 'en', '*': 'payment-webview-cancel' } }),
  );
};

const paragraph = (text: string): Html =>
  text.startsWith('# ') ? html`<h2>${text.slice(2)}</h2>` : html`<p>${text}</p>`;

const shopPage = (language: SiteLanguage, title: string, content: Html | Html[], script?: string): Reply =>
  Reply.html(
    page({
      title,
      language,
      body: html`${shopHeader()}
        <main>
          <h1>${title}</h1>
          ${content}
        </main>`,
      ...(script !== undefined && { script }),
    }),
  );

const TRACKING = {
  en: {
    title: 'Track your order',
    number: 'Order number',
    email: 'Email',
    find: 'Track order',
    missing: 'We found no order with this number and email.',
    steps: {
      Processing: 'We are packing it',
      OrderShipped: 'It is on its way',
      OrderDelivered: 'It has arrived',
      Cancelled: 'It was canceled',
    },
  },
  zh: {
    title: '追踪您的订单',
    number: '订单号',
    email: '电子邮件',
    find: '查询订单',
    missing: '未找到与该订单号和电子邮件匹配的订单。',
    steps: {
      Processing: '正在打包',
      OrderShipped: '正在配送',
      OrderDelivered: '已送达',
      Cancelled: '已取消',
    },
  },
};

/** The app fills in and sends this form by the ids of its elements; it must stay on the page for that. */
const trackingPage = (language: SiteLanguage): Reply => {
  const texts = TRACKING[language];
  const form = html`<form>
      <label for="guest-order-form-order-id">${texts.number}</label>
      <input id="guest-order-form-order-id" autocapitalize="characters" autocomplete="off" required />
      <label for="guest-order-form-email">${texts.email}</label>
      <input id="guest-order-form-email" type="email" autocomplete="email" required />
      <button class="button" id="guest-order-form-submit-button">${texts.find}</button>
    </form>
    <section aria-live="polite"></section>`;
  return shopPage(
    language,
    texts.title,
    form,
    `
    const texts = ${JSON.stringify(texts)};
    const result = document.querySelector('section');
    const show = (tag, text) => {
      result.append(Object.assign(document.createElement(tag), { textContent: text }));
    };
    document.querySelector('form').addEventListener('submit', async event => {
      event.preventDefault();
      const [number, email] = [...event.target.querySelectorAll('input')].map(input => input.value);
      const answer = await fetch('${LOCAL_PATHS.shopWeb}/track-your-order/status?' + new URLSearchParams({ number, email }));
      result.replaceChildren();
      if (!answer.ok) return show('p', texts.missing);
      const { progress, items } = await answer.json();
      show('h2', texts.steps[progress] ?? progress);
      for (const item of items) show('p', item);
    });`,
  );
};

const DELETION = {
  en: {
    title: 'Delete your account',
    ask: 'We will delete this account with its addresses, cards and points. Orders are kept as long as the law asks.',
    button: 'Request deletion',
    done: 'We have your request and will confirm it by email.',
    back: 'Back to the app',
  },
  zh: {
    title: '删除您的账户',
    ask: '我们将删除此账户及其地址、银行卡和积分。订单将按法律要求的期限保存。',
    button: '申请删除',
    done: '我们已收到您的申请，并将通过电子邮件确认。',
    back: '返回应用',
  },
};

const deletionPage = (language: SiteLanguage, query: URLSearchParams): Reply => {
  const texts = DELETION[language];
  return shopPage(
    language,
    texts.title,
    html`<p>${texts.ask}</p>
      <p><strong>${query.get('name')}</strong><br />${query.get('email')}</p>
      <form method="post">
        ${[...query].map(([name, value]) => html`<input type="hidden" name="${name}" value="${value}" />`)}
        <button class="button red">${texts.button}</button>
      </form>`,
  );
};

/** Going back from here is what makes the app close the page. */
const deletionDonePage = (language: SiteLanguage): Reply => {
  const texts = DELETION[language];
  return shopPage(
    language,
    texts.title,
    html`<p>${texts.done}</p>
      <button class="button" onclick="history.back()">${texts.back}</button>`,
  );
};
