import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';

import { useReportUserDYPageview } from '@/analytics/personalisation/hooks';
import { queryClient } from '@/api/queryClient';
import { ProductTileContext } from '@/catalog/contexts';
import { DYBelowFoldProvider } from '@/catalog/scrollers/DYBelowFoldProvider';
import { MKContainer } from '@/components/atoms/MKContainer';
import { homeScreen } from '@/elementIds';
import { useRefresh } from '@/hooks/useBusy';
import { useHomeTabNavigation, useHomeTabsRootRoute } from '@/navigation/screenNavigation';
import { preparePicture } from '@/platform/picture';
import { RefreshControl } from '@/platform/refreshControl';
import { useSetAllUserOnboardingFlags } from '@/session/hooks';

import { ContentGate } from '../content/ContentGate';
import { useContent } from '../content/contentQuery';
import { ModuleList } from '../modules/ModuleList';
import { parseHomeCMSDataToComponentData } from './homeModules';
import type { HomeModule } from './homeModules';
import { homeContentQuery } from './prepareHome';
import { renderContentItems } from './renderContentItems';

/** Each module reports itself whether it was visible without scrolling. */
const renderModule = (place: { item: HomeModule; index: number }) => (
  <DYBelowFoldProvider>{renderContentItems(place)}</DYBelowFoldProvider>
);

/** Scrolls to the top when a route parameter asks for it, and removes the parameter. */
function useScrollToTop(list: React.RefObject<FlatList<HomeModule> | null>) {
  const { setParams } = useHomeTabNavigation();
  const { params } = useHomeTabsRootRoute<'HomeScreen'>();
  const shouldScroll = params?.scrollToTop === true;

  useFocusEffect(
    useCallback(() => {
      if (!shouldScroll) return;
      setParams({ scrollToTop: false });
      list.current?.scrollToOffset({ offset: 0, animated: true });
    }, [shouldScroll, setParams, list]),
  );
}

/** The home tab, with modules from the content service. */
export function HomeScreen() {
  const list = useRef<FlatList<HomeModule>>(null);
  const content = useContent(homeContentQuery, parseHomeCMSDataToComponentData);
  const { isRefreshing, refresh } = useRefresh(content.refetch);

  useScrollToTop(list);

  // Reaching this screen completes onboarding.
  const setAllOnboardingFlags = useSetAllUserOnboardingFlags();
  useEffect(() => {
    setAllOnboardingFlags();
  }, [setAllOnboardingFlags]);

  const reportPageview = useReportUserDYPageview();
  useFocusEffect(useCallback(() => reportPageview({ type: 'HOMEPAGE', data: [] }), [reportPageview]));

  return (
    <ContentGate content={content}>
      {modules => (
        <MKContainer shouldAnimate testID={homeScreen.CONTAINER}>
          <ProductTileContext value="HomeScreen">
            <ModuleList
              keyPrefix="home-screen-"
              modules={modules}
              ref={list}
              refreshControl={<RefreshControl onRefresh={() => void refresh()} refreshing={isRefreshing} />}
              renderModule={renderModule}
              testID={homeScreen.SECTION_LIST}
            />
          </ProductTileContext>
        </MKContainer>
      )}
    </ContentGate>
  );
}

/** Loads the first slide's picture, the largest on the tab, as soon as the content is there. */
export function prepareFirstPicture(): void {
  const modules = parseHomeCMSDataToComponentData(queryClient.getQueryData(homeContentQuery.queryKey));
  const carousel = modules?.find(module => module.name === 'carousel');
  const source = carousel?.slides[0]?.image.source;
  if (source) preparePicture({ uri: source });
}
