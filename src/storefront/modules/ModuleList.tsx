import { memo, useCallback, useMemo, useState } from 'react';
import type { ReactElement, ReactNode, Ref } from 'react';
import { FlatList } from 'react-native';
import type { FlatListProps, ListRenderItem } from 'react-native';

import { SharedStyles } from '@/styles/layout';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

import { createSight, PlaceContext } from './sight';
import type { Place } from './sight';

/** About a screen and a half of modules. */
const BATCH = 5;

/** In heights of the list, on both sides of what is seen: more than any page has. */
const WHOLE_PAGE = 1000;

/** One pixel on the screen is enough to be seen. */
const VIEWABILITY = { viewAreaCoveragePercentThreshold: 0 };

type RenderModule<Module> = (place: { item: Module; index: number }) => ReactNode;

export interface ModuleListProps<Module> extends Pick<
  FlatListProps<Module>,
  'onRefresh' | 'refreshing' | 'testID'
> {
  ref?: Ref<FlatList<Module>>;
  modules: readonly Module[];
  renderModule: RenderModule<Module>;
  keyPrefix: string;
}

type ListedModuleProps = Place & { item: unknown; index: number; renderModule: RenderModule<never> };

const ListedModule = memo(function ListedModule({ sight, moduleKey, item, index, renderModule }: ListedModuleProps) {
  const place = useMemo(() => ({ sight, moduleKey }), [sight, moduleKey]);
  return <PlaceContext value={place}>{renderModule({ item: item as never, index })}</PlaceContext>;
});

/**
 * The modules of a page, one below the other. They are drawn, and load what they need, a batch at a time when the
 * shopper comes near, and stay from then on: whoever scrolls back finds every row as it was left.
 */
export function ModuleList<Module>({
  modules,
  renderModule,
  keyPrefix,
  ...rest
}: ModuleListProps<Module>): ReactElement {
  const [count, setCount] = useState(BATCH);
  const [sight] = useState(createSight);
  const getKey = (_: Module, index: number) => keyPrefix + index;

  const followSight: FlatListProps<Module>['onViewableItemsChanged'] = useCallback(
    ({ viewableItems }: { viewableItems: { key: string }[] }) =>
      sight.setSeen(viewableItems.map(({ key }) => key)),
    [sight],
  );
  const renderItem: ListRenderItem<Module> = ({ item, index }) => (
    <ListedModule
      index={index}
      item={item}
      moduleKey={keyPrefix + index}
      renderModule={renderModule}
      sight={sight}
    />
  );

  return (
    <FlatList
      {...DEFAULT_SCROLL_VIEW_PROPS}
      {...rest}
      data={modules.slice(0, count)}
      initialNumToRender={BATCH}
      keyExtractor={getKey}
      maxToRenderPerBatch={BATCH}
      onEndReached={() => setCount(current => current + BATCH)}
      onEndReachedThreshold={1}
      onViewableItemsChanged={followSight}
      renderItem={renderItem}
      style={SharedStyles.fullWidthP}
      viewabilityConfig={VIEWABILITY}
      windowSize={WHOLE_PAGE}
    />
  );
}
