import { SectionList, StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';

import { stories } from './storyFiles';
import type { Story } from './storyFiles';

const titles = [...new Set(stories.map(({ title }) => title))].sort();
const sections = titles.map(title => ({ title, data: stories.filter(story => story.title === title) }));

const styles = StyleSheet.create({
  title: { backgroundColor: 'white', paddingBottom: 8, paddingHorizontal: 20, paddingTop: 16 },
  story: { paddingHorizontal: 32, paddingVertical: 10 },
});

export const StoryList = ({ onSelect }: { onSelect: (story: Story) => void }) => (
  <SectionList
    sections={sections}
    keyExtractor={({ id }) => id}
    renderSectionHeader={({ section }) => <MKText text={section.title} bold style={styles.title} />}
    renderItem={({ item }) => <MKText text={item.name} onPress={() => onSelect(item)} style={styles.story} />}
  />
);
