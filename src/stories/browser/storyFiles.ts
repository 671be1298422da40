import type { ComponentType } from 'react';

/** Shown under the name of its export, unless it has a `storyName`. */
export type StoryComponent = ComponentType & { storyName?: string };

/** A story file: its default export names the group, every other export is one story. */
type StoryFile = { default: { title: string } } & Record<string, StoryComponent>;

export type Story = {
  /** The story's name in links, such as "Kit/MKButton/Disabled". */
  id: string;
  title: string;
  name: string;
  Component: ComponentType;
};

/** The groups and stories at the top of the list. All others follow in the order of their files. */
const FIRST_STORIES: Record<string, string[]> = {
  Other: [
    'Accordion',
    'AccordionParentRow',
    'Divider',
    'LoadingSpinner',
    'RadioCircle',
    'BottomSheet',
    'FlashBanner',
    'FullError',
    'InfoGroupAccordion',
    'ProductTile',
    'PriceRangePicker',
    'SelectableListItem',
    'SelectSizeItem',
    'MKSelectableRow',
  ],
  Atoms: ['CheckMark', 'Empty Searches With Suggestions'],
  ControlledForm: [],
  'Loyalty Components': [],
  Modals: ['Filter Modal Storie', 'LoyaltyRewardConfirmationModal', 'SearchModal', 'WebViewModal'],
  NewCheckout: [],
  Screens: [],
  'Screens|PDP': [],
  'Screens|PLP': [],
  Scrollables: ['ProductSideScroller'],
  'Touchables/ApplePayButton': [],
  Touchables: [],
};

/** Moves the named items to the front, in the order of `names`. */
const putFirst = <Item>(items: Item[], names: string[], getName: (item: Item) => string) => [
  ...names.flatMap(name => items.filter(item => getName(item) === name)),
  ...items.filter(item => !names.includes(getName(item))),
];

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

const titles = [...new Set(stories.map(({ title }) => title))];

/** The groups of the list. */
export const storyGroups = putFirst(titles, Object.keys(FIRST_STORIES), title => title).map(title => ({
  title,
  data: putFirst(
    stories.filter(story => story.title === title),
    FIRST_STORIES[title] ?? [],
    ({ name }) => name,
  ),
}));
