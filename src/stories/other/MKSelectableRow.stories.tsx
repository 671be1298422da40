import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { MKSelectableRow as SelectableRow } from '@/components/molecules/rows/MKSelectableRow';
import type { MKSelectableRowProps } from '@/components/molecules/rows/MKSelectableRow';
import { useToggle } from '@/hooks/useToggle';

import { useStoryAction } from '../browser/storyInputs';

export default { title: 'Other' };

type RowProps = Partial<MKSelectableRowProps<{ label: string }>> & { text: string };

const Row = ({ text, ...rest }: RowProps) => {
  const [isSelected, toggle] = useToggle();
  return (
    <SelectableRow
      isSelected={isSelected}
      onPress={toggle}
      showWhenNotSelected
      style={{ paddingVertical: 12 }}
      togglePosition="left"
      {...rest}>
      <MKText flex={1} mHpx={10} text={text} />
    </SelectableRow>
  );
};

export const MKSelectableRow = () => {
  const action = useStoryAction();
  return (
    <MKView pHpx={20}>
      <Row text="Check me please" toggleType="checkbox" />
      <Row text="Checkmark toggleType always looks selected" toggleType="checkmark" />
      <Row text="Toggle me please" toggleType="radio-circle" />
      <Row text="Toggle can go on the right, why not?" togglePosition="right" toggleType="radio-circle" />
      <Row
        text="System default is different on iOS vs Android"
        toggleType="radio-circle"
        useSystemDefaultToggle
      />
      <Row
        isSelected={false}
        item={{ label: "I'm in your console" }}
        onPress={({ label }) => action(label)()}
        text="`item` prop is passed to `onPress`"
        toggleType="checkbox"
        useSystemDefaultToggle
      />
    </MKView>
  );
};
