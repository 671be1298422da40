import type { ComponentType } from 'react';

/** Shown under the name of its export, unless it has a `storyName`. */
export type StoryComponent = ComponentType & { storyName?: string };

/** A story file: its default export names the group, every other export is one story. */
type StoryFile = { default: { title: string } } & Record<string, StoryComponent>;

export type Story = {
  /** Names the story in links: "Kit/MKButton/Disabled". */
  id: string;
  title: string;
  name: string;
  Component: ComponentType;
};

const files = require.context('..', true, /\.stories\.tsx$/);

export const stories: Story[] = files.keys().flatMap(path => {
  const {
    default: { title },
    ...exported
  } = files(path) as StoryFile;
  return Object.entries(exported).map(([key, Component]) => ({
    id: `${title}/${key}`,
    title,
    name: Component.storyName ?? key,
    Component,
  }));
});
