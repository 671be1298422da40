import type { ComponentType } from 'react';

/** A story file: its default export names the group, every other export is one story. */
type StoryFile = { default: { title: string } } & Record<string, ComponentType>;

export type Story = {
  /** Names the story in links: "Kit/MKButton/Disabled". */
  id: string;
  title: string;
  name: string;
  Component: ComponentType;
};

const files = require.context('..', true, /\.stories\.tsx$/);

const toWords = (name: string) => name.replace(/(?<=[a-z])(?=[A-Z0-9])/g, ' ');

export const stories: Story[] = files.keys().flatMap(path => {
  const {
    default: { title },
    ...exported
  } = files(path) as StoryFile;
  return Object.entries(exported).map(([key, Component]) => ({
    id: `${title}/${key}`,
    title,
    name: toWords(key),
    Component,
  }));
});
