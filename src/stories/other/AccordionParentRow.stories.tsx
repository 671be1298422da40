import { MKText } from '@/components/atoms/MKText';
import { AccordionParentRow as Row } from '@/components/molecules/accordion/AccordionParentRow';
import { useToggle } from '@/hooks/useToggle';

export default { title: 'Other' };

export const AccordionParentRow = () => {
  const [isExpanded, toggle] = useToggle();
  return (
    <Row isExpandable isExpanded={isExpanded} onPress={() => toggle()}>
      <MKText flexShrink={1} text="Just a parent row, nothing will appear below!" />
    </Row>
  );
};
