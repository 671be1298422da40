/*
 * Shows MKPicker closed and open over a list of states. Two values are kept apart: the one the
 * picker currently stands on, and the one confirmed with Done, which is printed above it.
 */
import { useState } from 'react';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKPicker } from '@/components/atoms/MKPicker';
import { MKText } from '@/components/atoms/MKText';

export default { title: 'Kit/MKPicker' };

const STATES = [
  'Alabama',
  'Alaska',
  'Arizona',
  'California',
  'Colorado',
  'New York',
  'Washington',
  '加利福尼亚州',
];
/**
 * Each name serves as key, label and value, so the names must be unique.
 */
const pickerItems = STATES.map(name => ({ key: name, props: { label: name, value: name } }));

function Example({ startsOpen = false }) {
  const [isVisible, setIsVisible] = useState(startsOpen);
  // Follows the picker as it moves. Cancelling does not reset it, so the next opening starts from
  // the last value touched.
  const [state, setState] = useState('California');
  const [chosen, setChosen] = useState('');
  const close = () => setIsVisible(false);
  return (
    <MKContainer style={{ minHeight: 500 }}>
      <MKButton mAllpx={20} onPress={() => setIsVisible(true)} text="Choose a state" />
      <MKText mHpx={20} text={`Chosen: ${chosen || 'none'}`} />
      <MKPicker
        isVisible={isVisible}
        onCancel={close}
        onDone={() => {
          // Confirms the current value before closing. Pressing Done without moving the picker
          // gives California.
          setChosen(state);
          close();
        }}
        onValueChange={setState}
        pickerItems={pickerItems}
        selectedValue={state}
      />
    </MKContainer>
  );
}

export const Closed = () => <Example />;

export const Open = () => <Example startsOpen />;
