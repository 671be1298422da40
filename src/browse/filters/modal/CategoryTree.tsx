import { MKText } from '@/components/atoms/MKText';
import { Accordion } from '@/components/molecules/accordion/Accordion';

import type { ChosenCategories } from '../categories';
import type { FacetValue } from '../types';
import { FacetRow, INDENT } from './FacetRow';

type Props = {
  categories: readonly FacetValue[];
  chosen: ChosenCategories;
  onPress: (category: FacetValue) => void;
};

/** Categories that open to show what belongs to them; those that hold nothing more can be ticked. */
export const CategoryTree = ({ categories, chosen, onPress }: Props) =>
  categories.map(category =>
    category.subListData?.length ? (
      <Accordion
        data={[category]}
        key={category.value}
        listItemProps={{
          renderListItem: ({ description, deep = 0 }) => <MKText mLpx={INDENT * deep} text={description} />,
          useFlatList: false,
        }}
        subListItemProps={{
          renderSubListItem: ({ subListItem }) => (
            <CategoryTree categories={[subListItem]} chosen={chosen} onPress={onPress} />
          ),
        }}
        useFlatList={false}
      />
    ) : (
      <FacetRow
        depth={category.deep}
        isSelected={!!chosen[category.value]}
        key={category.value}
        onPress={onPress}
        row={category}
      />
    ),
  );
