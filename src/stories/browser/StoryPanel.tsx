import { StyleSheet, Switch, TextInput, View } from 'react-native';

import { MKText } from '@/components/atoms/MKText';

import type { InputValue, StoryInput } from './storyInputs';

type Props = {
  inputs: StoryInput[];
  actions: string[];
  onChange: (label: string, value: InputValue) => void;
};

const styles = StyleSheet.create({
  panel: { borderTopColor: '#ccc', borderTopWidth: 1, maxHeight: 200, padding: 12 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, paddingVertical: 4 },
  number: { borderColor: '#ccc', borderWidth: 1, padding: 4, width: 80 },
});

/** What can be changed of the story above, and what it has reported, the latest first. */
export function StoryPanel({ inputs, actions, onChange }: Props) {
  if (inputs.length === 0 && actions.length === 0) return null;
  return (
    <View style={styles.panel}>
      {inputs.map(input => (
        <View key={input.label} style={styles.row}>
          <MKText text={input.label} size={1} />
          <Control {...input} onChange={value => onChange(input.label, value)} />
        </View>
      ))}
      {actions.slice(0, 3).map((action, index) => (
        <MKText key={actions.length - index} text={action} size={1} color="gray101s" />
      ))}
    </View>
  );
}

function Control({ value, options, onChange }: StoryInput & { onChange: (value: InputValue) => void }) {
  if (options) {
    const next = options[(options.indexOf(value) + 1) % options.length]!;
    return <MKText text={String(value)} bold onPress={() => onChange(next)} />;
  }
  if (typeof value === 'boolean') return <Switch value={value} onValueChange={onChange} />;
  const read = typeof value === 'number' ? Number : String;
  return (
    <TextInput value={String(value)} onChangeText={text => onChange(read(text))} style={styles.number} />
  );
}
