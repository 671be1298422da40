import { useEffect, useState } from 'react';

import { addressHash } from '@/platform/addressHash';
import { plainStorage } from '@/platform/plainStorage';

import { stories } from './storyFiles';
import type { Story } from './storyFiles';

const SELECTED = 'selectedStory';

const findStory = (id?: string | null) => stories.find(story => story.id === id);

/** The story that the address names after "#", or else the one that was open last. */
const findFirstStory = async () =>
  findStory(await addressHash.read()) ?? findStory(await plainStorage.read(SELECTED));

export function useSelectedStory() {
  const [story, setStory] = useState<Story>();

  useEffect(() => {
    void findFirstStory().then(setStory);
    return addressHash.listen(id => setStory(findStory(id)));
  }, []);

  const select = (chosen: Story) => {
    setStory(chosen);
    addressHash.write(chosen.id);
    void plainStorage.write(SELECTED, chosen.id);
  };
  return { story, select };
}
