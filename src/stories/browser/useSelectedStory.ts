import { useEffect, useState } from 'react';
import { Linking } from 'react-native';

import { plainStorage } from '@/platform/plainStorage';

import { stories } from './storyFiles';
import type { Story } from './storyFiles';

const SELECTED = 'selectedStory';

const findStory = (id?: string | null) => stories.find(story => story.id === id);

/** A link may name the story after its "#"; else the one that was open last comes back. */
async function findFirstStory() {
  const [, linked] = (await Linking.getInitialURL())?.split('#') ?? [];
  return findStory(linked && decodeURIComponent(linked)) ?? findStory(await plainStorage.read(SELECTED));
}

export function useSelectedStory() {
  const [story, setStory] = useState<Story>();

  useEffect(() => {
    void findFirstStory().then(setStory);
  }, []);

  const select = (chosen: Story) => {
    setStory(chosen);
    void plainStorage.write(SELECTED, chosen.id);
  };
  return { story, select };
}
