import { randomUUID } from 'node:crypto';

import { LOCAL_PATHS } from '../../config/localPlatform.ts';
import { uuidOf } from '../ids.ts';
import { recordIn, textIn } from '../input.ts';
import type { Router, SandboxRequest } from '../router.ts';
import type { SandboxContext } from '../types.ts';

/** Campaigns that answer with a setting; every other selector recommends products. */
const SETTINGS = new Map([
  ['Checkout Popup', { checkoutPopupCTAOption: 'viewCart' }],
  ['Default Sort Campaign', { sortedBy: 'popularity' }],
]);

const RECOMMENDED_PRODUCTS = 8;

export const registerPersonalisation = (root: Router, context: SandboxContext): void => {
  const router = root.under(LOCAL_PATHS.personalisation);

  router.post('/v2/serve/user/choose', ({ body }) => {
    const { names } = recordIn(body, 'selector');
    const selectors = Array.isArray(names) ? names.map(String) : [];
    return {
      cookies: cookies(body),
      choices: selectors.map(name => choice(context, name, seenProducts(body))),
    };
  });

  const collect = ({ body }: SandboxRequest) => ({ cookies: cookies(body) });
  router.post('/v2/collect/user/event', collect);
  router.post('/v2/collect/user/engagement', collect);
};

const choice = (context: SandboxContext, name: string, seen: string[]) => ({
  id: uuidOf(name),
  name,
  decisionId: uuidOf(`${name} decision`),
  variations: [
    {
      id: uuidOf(`${name} variation`),
      payload: {
        data: SETTINGS.has(name) ? { custom: SETTINGS.get(name) } : recommendations(context, name, seen),
      },
    },
  ],
});

const recommendations = (context: SandboxContext, name: string, seen: string[]) => ({
  custom: { title: 'Recommended For You' },
  slots: context.catalogue
    .sampleProducts(RECOMMENDED_PRODUCTS + seen.length)
    .filter(({ id }) => !seen.includes(String(id)))
    .slice(0, RECOMMENDED_PRODUCTS)
    .map(({ id }) => ({ sku: String(id), slotId: uuidOf(`${name} ${id}`) })),
});

/** The products of the page that asks. */
const seenProducts = (body: Record<string, unknown>): string[] => {
  const { data } = recordIn(recordIn(body, 'context'), 'page');
  return Array.isArray(data) ? data.map(String) : [];
};

/** Who the shopper is to this service: the ids that came along, or new ones. */
const cookies = (body: Record<string, unknown>) => [
  { name: '_dyid_server', value: textIn(recordIn(body, 'user'), 'dyid') || randomUUID() },
  { name: '_dyjsession', value: textIn(recordIn(body, 'session'), 'dy') || randomUUID() },
];
