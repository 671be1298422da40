import { SectionList, StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';

import { stories, storyGroups } from './storyFiles';
import type { Story } from './storyFiles';

const styles = StyleSheet.create({
  title: { backgroundColor: 'white', paddingBottom: 8, paddingHorizontal: 20, paddingTop: 16 },
  story: { paddingHorizontal: 32, paddingVertical: 10 },
});

export const StoryList = ({ onSelect }: { onSelect: (story: Story) => void }) => (
  <SectionList
    initialNumToRender={stories.length}
    keyExtractor={({ id }) => id}
    renderItem={({ item }) => (
      <MKText onPress={() => onSelect(item)} style={styles.story} testID={item.id} text={item.name} />
    )}
    renderSectionHeader={({ section }) => <MKText text={section.title} bold style={styles.title} />}
    sections={storyGroups}
  />
);
