import { InfoGroupAccordion } from '@/components/molecules/display/InfoGroupAccordion';
import type { InfoGroup } from '@/components/molecules/display/InfoGroupAccordion';
import { cartTexts } from '@/localization/texts/cartTexts';

const ICONS = { authenticity: 'authentic', inStock: 'truck', returns: 'return' } as const;

/** What the shop promises for every order. */
export function CartInfoAccordion() {
  const promises: InfoGroup[] = (['authenticity', 'inStock', 'returns'] as const).map(promise => ({
    ...cartTexts.accordionTexts[promise],
    icon: ICONS[promise],
  }));
  return (
    <InfoGroupAccordion
      data={promises}
      useFlatlistForAccordion={false}
      useFlatlistForAccordionListItems={false}
    />
  );
}
