import { MKText } from '@/components/atoms/MKText';
import { Accordion as List } from '@/components/molecules/accordion/Accordion';

export default { title: 'Other' };

const GROUPS = [
  { title: 'Fruits', subListData: ['Apricots', 'Plums', 'Kumquats'] },
  { title: 'Vegetables', subListData: ['Courgettes', 'Aubergines', 'Pumpkins'] },
  { title: 'Herbs', subListData: ['Parsley', 'Thyme', 'Sage'] },
];

export const Accordion = () => (
  <List
    data={GROUPS}
    listItemProps={{ renderListItem: ({ title }) => <MKText bold text={title} /> }}
    subListItemProps={{
      renderSubListItem: ({ subListItem }) => <MKText pHpx={20} pVpx={8} text={subListItem} />,
    }}
  />
);
