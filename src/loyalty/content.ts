import { useQuery } from '@tanstack/react-query';

import { contentQuery } from '@/storefront/content/contentQuery';
import { createContentParser } from '@/storefront/content/createContentParser';
import { readField, readText, readWideImage } from '@/storefront/content/readers';
import type { ContentComponent, ContentSearchResponse } from '@/storefront/content/requests';

const readTexts = <Key extends string>(component: ContentComponent, ...keys: Key[]) =>
  Object.fromEntries(keys.map(key => [key, readText(component, key)])) as Record<Key, string>;

const readFooter = (component: ContentComponent) => ({
  ...readTexts(component, 'title', 'header', 'body', 'ctaButtonText'),
  image: readWideImage(component, 'image'),
});

/** One reader for each section type of the content service. */
const SECTIONS = {
  'loyalty-welcome': (component: ContentComponent) => ({
    ...readTexts(component, 'title', 'body', 'ctaButtonTitle', 'startShoppingButtonTitle'),
    image: readWideImage(component, 'image'),
  }),
  'loyalty-header-content': (component: ContentComponent) => ({
    ...readTexts(component, 'header', 'subHeader', 'subHeaderLoggedIn', 'body', 'bodyLoggedIn'),
    ...readTexts(component, 'ctaButtonText'),
    image: readWideImage(component, 'image'),
  }),
  'loyalty-ways-to-earn-points': (component: ContentComponent) =>
    readTexts(component, 'header', 'body', 'subBody'),
  'loyalty-how-to-redeem-rewards': (component: ContentComponent) => readTexts(component, 'title', 'header'),
  'loyalty-vip-tiers-content': (component: ContentComponent) => readTexts(component, 'header', 'body'),
  'loyalty-faq': (component: ContentComponent) => ({
    ...readTexts(component, 'title', 'body'),
    /** The web page with the answers. */
    webUrl: readField(component, 'webUrl')?.value?.toString(),
  }),
  'loyalty-footer-content': readFooter,
  'loyalty-footer-feedback': readFooter,
};

type SectionName = keyof typeof SECTIONS;
export type SectionData<Name extends SectionName> = ReturnType<(typeof SECTIONS)[Name]>;
export type LoyaltyCMSSection = {
  [Name in SectionName]: { name: Name } & SectionData<Name>;
}[SectionName];

export const parseLoyaltyCMSDataToComponentData = createContentParser<LoyaltyCMSSection>(
  Object.fromEntries(
    Object.entries(SECTIONS).map(([name, read]) => [
      name,
      component => ({ name, ...read(component) }) as LoyaltyCMSSection,
    ]),
  ),
);

/** Sorts the content into the landing page's sections. Of several with the same type the last is used. */
function arrange(response: ContentSearchResponse) {
  const sections = parseLoyaltyCMSDataToComponentData(response) ?? [];
  const find = <Name extends SectionName>(name: Name) =>
    sections.findLast(section => section.name === name) as SectionData<Name> | undefined;
  return {
    header: find('loyalty-header-content'),
    waysToEarn: find('loyalty-ways-to-earn-points'),
    tiers: find('loyalty-vip-tiers-content'),
    rewards: find('loyalty-how-to-redeem-rewards'),
    faq: find('loyalty-faq'),
    footer: find('loyalty-footer-content'),
    feedback: find('loyalty-footer-feedback'),
  };
}

export const useLoyaltyCMS = () => useQuery({ ...contentQuery('loyalty', 'loyalty'), select: arrange });
