import { InfoGroupAccordion as Groups } from '@/components/molecules/display/InfoGroupAccordion';
import { cartTexts } from '@/localization/texts/cartTexts';

export default { title: 'Other' };

export const InfoGroupAccordion = () => {
  const { authenticity, inStock, returns } = cartTexts.accordionTexts;
  return (
    <Groups
      data={[
        { ...authenticity, icon: 'authentic' },
        { ...inStock, icon: 'truck' },
        { ...returns, icon: 'return' },
      ]}
      useFlatlistForAccordion={false}
      useFlatlistForAccordionListItems={false}
    />
  );
};
