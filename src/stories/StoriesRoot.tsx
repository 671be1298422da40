import { useEffect, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';

import { BugsnagErrorBoundary } from '@/analytics/crashReports/Bugsnag';
import { MKText } from '@/components/atoms/MKText';
import { hideBootSplash } from '@/platform/bootSplash';

import { StoryList } from './browser/StoryList';
import { StoryPanel } from './browser/StoryPanel';
import { StoryProviders } from './browser/StoryProviders';
import type { Story } from './browser/storyFiles';
import { StoryPanelContext } from './browser/storyInputs';
import type { StoryInput } from './browser/storyInputs';
import { useSelectedStory } from './browser/useSelectedStory';

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white', flex: 1 },
  bar: { backgroundColor: '#f0f0f0', flexShrink: 0, paddingHorizontal: 12, paddingVertical: 8 },
});

/** The story browser, started in place of the app: a list, and the story that was chosen of it. */
export function StoriesRoot() {
  const { story, select } = useSelectedStory();
  /** The story that was left for the list. An address may lead to another one meanwhile. */
  const [leftStory, setLeftStory] = useState<Story>();
  const isListOpen = !story || story === leftStory;

  useEffect(() => {
    void hideBootSplash();
  }, []);

  const open = (chosen: Story) => {
    select(chosen);
    setLeftStory(undefined);
  };

  return (
    <StoryProviders>
      <SafeAreaView style={styles.screen}>
        <MKText
          text={story ? `☰  ${story.title} · ${story.name}` : 'Stories'}
          size={1}
          numberOfLines={1}
          testID={story?.id}
          onPress={() => setLeftStory(isListOpen ? undefined : story)}
          style={styles.bar}
        />
        {isListOpen ? <StoryList onSelect={open} /> : <OpenStory key={story.id} story={story} />}
      </SafeAreaView>
    </StoryProviders>
  );
}

const BrokenStory = () => <MKText mAllpx={20} text="This story can't be drawn. The console tells why." />;

/** Its inputs and actions start afresh whenever it is opened. */
function OpenStory({ story: { Component } }: { story: Story }) {
  const [inputs, setInputs] = useState<StoryInput[]>([]);
  const [actions, setActions] = useState<string[]>([]);

  const panel = useMemo(
    () => ({
      inputs,
      addInput: (input: StoryInput) =>
        setInputs(known => [...known.filter(({ label }) => label !== input.label), input]),
      changeInput: (label: string, value: StoryInput['value']) =>
        setInputs(known => known.map(input => (input.label === label ? { ...input, value } : input))),
      log: (action: string) => setActions(known => [action, ...known]),
    }),
    [inputs],
  );

  return (
    <StoryPanelContext.Provider value={panel}>
      {/* The bar above it has kept it clear of the notch. */}
      <SafeAreaProvider>
        <BugsnagErrorBoundary FallbackComponent={BrokenStory}>
          <Component />
        </BugsnagErrorBoundary>
      </SafeAreaProvider>
      <StoryPanel inputs={inputs} actions={actions} onChange={panel.changeInput} />
    </StoryPanelContext.Provider>
  );
}
