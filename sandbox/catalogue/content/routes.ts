import { LOCAL_ENVIRONMENT_CODE, LOCAL_PATHS } from '../../../config/localPlatform.ts';
import type { Router } from '../../router.ts';
import type { SandboxContext } from '../../types.ts';
import { productById, type CatalogueProduct } from '../data/products.ts';
import { COLLECTIONS } from './collections.ts';
import { value, type Component, type Say } from './components.ts';
import { homeComponents } from './home.ts';
import { loyaltyComponents, loyaltyWelcomeComponents } from './loyalty.ts';
import { shopComponents } from './shop.ts';

const PRODUCT_SPACE = 'mk_products';

export const registerContent = (router: Router, { now }: SandboxContext): void => {
  router.get('/content/v1/search/contents', ({ query, origin }) => {
    const codes = query
      .getAll('codes')
      .flatMap(text => text.split(','))
      .map(code => code.trim());
    const isChinese = query.get('target.language')?.toLowerCase() === 'zh-cn';
    const say: Say = (english, chinese) => (isChinese ? chinese : english);
    if (query.get('spaceCode') === PRODUCT_SPACE) {
      return {
        entries: codes
          .map(code => productById(Number(code)))
          .flatMap(product => (product ? attributes(product) : [])),
      };
    }
    const faqUrl = `${origin}${LOCAL_PATHS.shopWeb}/${say('en-us', 'zh-cn')}/legal/faqs`;
    return {
      entries: codes.flatMap(code => {
        const components = componentsOf(code, say, { faqUrl, now: now() });
        return components ? [{ code, environmentCode: LOCAL_ENVIRONMENT_CODE, components }] : [];
      }),
    };
  });
};

const componentsOf = (
  code: string,
  say: Say,
  { faqUrl, now }: { faqUrl: string; now: Date },
): Component[] | undefined => {
  switch (code) {
    case 'mobile-home-v2':
      return homeComponents(say, now);
    case 'mobile-shop-v3':
      return shopComponents(say);
    case 'loyalty':
      return loyaltyComponents(say, faqUrl);
    case 'loyalty-welcome':
      return loyaltyWelcomeComponents(say);
    default:
      return Object.hasOwn(COLLECTIONS, code) ? COLLECTIONS[code]!(say) : undefined;
  }
};

/** What the product page shows in its table, one entry for each attribute. */
const attributes = ({ name, brand, sku, colorway }: CatalogueProduct): unknown[] =>
  Object.entries({ shortDescription: name, brand: brand.name, manufacturerSku: sku, colorway }).map(
    ([contentTypeCode, text]) => ({ contentTypeCode, components: [value(text)] }),
  );
