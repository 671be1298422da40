/** The page of the app for an address of the shop's web site. At most one field is set. */
export type ShopTarget = {
  curatedUrl?: string;
  setsSlug?: string;
  shoppingCategoryName?: string;
  shoppingProductId?: number;
};

/** Finds the first known page type in the address. */
const SHOP_PATH = /\/(curated-selections|sets|shopping)\/([^/ #]*)/;

/** A product's address ends in its id. Shorter numbers are part of the name. */
const ENDS_IN_ID = /(?:^|-)(\d{5,})$/;

function parseShopping(segment: string): ShopTarget {
  const slug = segment.split('?')[0]!;
  const id = Number(ENDS_IN_ID.exec(slug)?.[1]);
  if (id && Number.isSafeInteger(id)) return { shoppingProductId: id };
  return slug ? { shoppingCategoryName: slug } : {};
}

export function canonical_url_parser(url: string): ShopTarget {
  const [, kind, segment] = SHOP_PATH.exec(url) ?? [];
  if (!segment) return {};
  if (kind === 'curated-selections') return { curatedUrl: segment };
  return kind === 'sets' ? { setsSlug: segment } : parseShopping(segment);
}
