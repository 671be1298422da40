import { ProductTileContext } from '@/catalog/contexts';
import { MKContainer } from '@/components/atoms/MKContainer';
import { homeScreen } from '@/elementIds';
import { useRootRoute } from '@/navigation/screenNavigation';

import { ContentGate } from '../content/ContentGate';
import { contentQuery, useContent } from '../content/contentQuery';
import { ModuleList } from '../modules/ModuleList';
import { parseCollectionCMSDataToComponentData } from './collectionModules';
import { renderContentItems } from './renderContentItems';

/** An editorial page about a selection of products. */
export function CollectionScreen() {
  const { url } = useRootRoute<'CollectionScreen'>().params;
  // A link may bring more than the collection's code.
  const [code = url] = url.split(/[?#]/);
  const content = useContent(contentQuery(code, code), parseCollectionCMSDataToComponentData);
  return (
    <ContentGate content={content}>
      {modules => (
        <MKContainer shouldAnimate testID={homeScreen.CONTAINER}>
          <ProductTileContext value="CollectionScreen">
            <ModuleList keyPrefix="collection-screen-" modules={modules} renderModule={renderContentItems} />
          </ProductTileContext>
        </MKContainer>
      )}
    </ContentGate>
  );
}
