import { memo, useState } from 'react';
import type { ReactElement, ReactNode, Ref } from 'react';
import { FlatList } from 'react-native';
import type { FlatListProps, ListRenderItem } from 'react-native';

import { BugsnagErrorBoundary } from '@/analytics/crashReports/Bugsnag';
import { RoomAtEnd } from '@/components/atoms/PageEnd';
import { SharedStyles } from '@/styles/layout';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

import { createPage, PageContext } from './place';
import { NearMark } from './WhenNear';

/** About a screen and a half of modules. */
const BATCH = 5;

/** In heights of the list, above and below what is seen: more than any page has. */
const WHOLE_PAGE = 1000;

/** How often, in ms, scroll events are handled. */
const MOVE_INTERVAL = 100;

type RenderModule<Module> = (place: { item: Module; index: number }) => ReactNode;

interface ModuleListProps<Module> extends Pick<FlatListProps<Module>, 'refreshControl' | 'testID'> {
  ref?: Ref<FlatList<Module>>;
  modules: readonly Module[];
  renderModule: RenderModule<Module>;
  keyPrefix: string;
}

type ListedModuleProps = { item: unknown; index: number; renderModule: RenderModule<never> };

const Nothing = () => null;

/** Memoised, so that modules don't render again when more are added. */
const ListedModule = memo(({ item, index, renderModule }: ListedModuleProps) =>
  renderModule({ item: item as never, index }),
);
ListedModule.displayName = 'ListedModule';

/**
 * The modules of a page. They are rendered in batches when the shopper comes near, and then stay mounted, so that rows
 * keep their scroll position. A module that throws is left out.
 */
export function ModuleList<Module>({
  modules,
  renderModule,
  keyPrefix,
  ...rest
}: ModuleListProps<Module>): ReactElement {
  const [count, setCount] = useState(BATCH);
  const [page] = useState(createPage);

  const renderItem: ListRenderItem<Module> = ({ item, index }) => (
    <BugsnagErrorBoundary FallbackComponent={Nothing}>
      <ListedModule index={index} item={item} renderModule={renderModule} />
    </BugsnagErrorBoundary>
  );
  return (
    <PageContext value={page}>
      <FlatList
        {...DEFAULT_SCROLL_VIEW_PROPS}
        {...rest}
        data={modules.slice(0, count)}
        initialNumToRender={BATCH}
        keyExtractor={(_, index) => keyPrefix + index}
        ListFooterComponent={
          count < modules.length ? <NearMark onNear={() => setCount(count + BATCH)} /> : RoomAtEnd
        }
        maxToRenderPerBatch={BATCH}
        onContentSizeChange={page.move}
        onScroll={page.move}
        renderItem={renderItem}
        scrollEventThrottle={MOVE_INTERVAL}
        style={SharedStyles.fullWidthP}
        windowSize={WHOLE_PAGE}
      />
    </PageContext>
  );
}
