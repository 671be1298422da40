import { MKText } from '@/components/atoms/MKText';
import { SelectableListItem as Item } from '@/components/molecules/rows/SelectableListItem';
import type { SelectableListItemProps } from '@/components/molecules/rows/SelectableListItem';
import { useToggle } from '@/hooks/useToggle';

export default { title: 'Other' };

const Row = ({ text, ...rest }: SelectableListItemProps & { text: string }) => {
  const [isSelected, toggle] = useToggle();
  return (
    <Item {...rest} isSelected={isSelected} onPress={toggle}>
      <MKText text={text} />
    </Item>
  );
};

export const SelectableListItem = () => (
  <>
    <Row text="Something Editable" />
    <Row seen={false} text="Something unseen" />
    <Row disabled text="Something Unselectable" />
  </>
);
