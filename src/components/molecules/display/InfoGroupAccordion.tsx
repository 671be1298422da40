import type { StyleProp, ViewStyle } from 'react-native';

import type { IconName } from '@/assets/icons';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { Accordion } from '@/components/molecules/accordion/Accordion';

import { MKMarkdownText } from './MKMarkdownText';

export interface InfoGroup {
  title: string;
  icon: IconName;
  /** Markdown. */
  content: string;
}

interface InfoGroupAccordionProps {
  data: readonly InfoGroup[];
  style?: StyleProp<ViewStyle>;
  /** Off: the groups stand in place, not in a list that scrolls. */
  useFlatlistForAccordion?: boolean;
  useFlatlistForAccordionListItems?: boolean;
}

/** Texts that open under their titles, one at a time. */
export const InfoGroupAccordion = ({
  data,
  style,
  useFlatlistForAccordion,
  useFlatlistForAccordionListItems,
}: InfoGroupAccordionProps) => (
  <Accordion
    data={data.map(({ title, icon, content }) => ({ title, icon, subListData: [content] }))}
    flatListProps={{ style }}
    listItemProps={{
      useFlatList: useFlatlistForAccordionListItems,
      touchableProps: { style: { borderBottomWidth: 0 } },
      rightIconProps: { style: { height: 8, width: 8 }, tintColor: 'red' },
      renderListItem: ({ title, icon }) => (
        <MKView alignItems="center" flex={0.9} flexDirection="row">
          <MKImage image={icon} resizeMode="contain" size={20} />
          <MKText color="gray101s" flexShrink={1} mLpx={10} text={title} textTransform="uppercase" />
        </MKView>
      ),
    }}
    subListItemProps={{
      renderSubListItem: ({ subListItem }) => (
        <MKMarkdownText style={{ paddingLeft: 48, paddingRight: 15 }} text={subListItem} />
      ),
    }}
    useFlatList={useFlatlistForAccordion}
  />
);
