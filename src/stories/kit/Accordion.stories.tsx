import { MKText } from '@/components/atoms/MKText';
import { Accordion } from '@/components/molecules/accordion/Accordion';

export default { title: 'Kit/Accordion' };

const data = [
  { title: 'Shipping', subListData: ['Standard, 5 to 7 days', 'Express, 2 days'] },
  { title: 'Returns', subListData: ['Within 30 days, in the original box and never worn'] },
  { title: 'No details' },
  {
    title: '一个很长的标题 that goes on for longer than one line of a phone can hold',
    subListData: ['内容'],
  },
];

const listItemProps = {
  renderListItem: ({ title }: { title: string }) => <MKText flexShrink={1} text={title} />,
};
const subListItemProps = {
  renderSubListItem: ({ subListItem }: { subListItem: string }) => (
    <MKText color="gray101s" pHpx={20} pVpx={10} size={3} text={subListItem} />
  ),
};

export const Highlight = () => (
  <Accordion data={data} listItemProps={listItemProps} subListItemProps={subListItemProps} />
);

export const InPlace = () => (
  <Accordion
    data={data}
    listItemProps={{ ...listItemProps, touchableType: 'opacity', useFlatList: false }}
    subListItemProps={subListItemProps}
    useFlatList={false}
  />
);
