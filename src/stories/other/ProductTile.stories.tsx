import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { PropsWithChildren } from 'react';

import { FINAL_SALE_TAG_ID } from '@/catalog/model/labels';
import { fetchListing } from '@/catalog/requests/listings';
import { ProductTile as Tile } from '@/catalog/tile/ProductTile';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKView } from '@/components/atoms/MKView';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { OVCConfigOverrideContext } from '@/ovcConfig/siteFeatures';

import { useStoryInput } from '../browser/storyInputs';
import { makeStoryWithNavigation } from '../navigation/makeStoryWithNavigation';

export default { title: 'Other' };

const FINAL_SALE = { id: FINAL_SALE_TAG_ID, name: 'Final Sale', priority: 1 };

/** Shows a random product of the shop. */
function StoryBPT({ isBig, hasLabel }: { isBig?: boolean; hasLabel?: boolean }) {
  const { data } = useQuery({ queryKey: ['product-tile-story'], queryFn: () => fetchListing({}) });
  const [fraction] = useState(Math.random);

  const entries = data?.products.entries ?? [];
  const entry = entries[Math.floor(fraction * entries.length)];
  if (!entry) return <LoadingSpinner />;
  return (
    <MKView mBpx={16}>
      <Tile
        onPress={() => {}}
        product={hasLabel ? { ...entry, labels: [FINAL_SALE] } : entry}
        size={isBig ? 'BIG' : 'NORMAL'}
      />
    </MKView>
  );
}

const ProductTiles = () => (
  <MKContainer>
    <MKScrollView>
      <StoryBPT />
      <StoryBPT isBig />
      <StoryBPT hasLabel isBig />
      <StoryBPT hasLabel />
    </MKScrollView>
  </MKContainer>
);

const SilentSaleToggler = ({ children }: PropsWithChildren) => (
  <OVCConfigOverrideContext value={{ hasSilentSale: useStoryInput('Silent Sale', false) }}>
    {children}
  </OVCConfigOverrideContext>
);

const Navigation = makeStoryWithNavigation([{ name: 'Product Tiles', component: ProductTiles }], true);

export const ProductTile = () => (
  <SilentSaleToggler>
    <Navigation />
  </SilentSaleToggler>
);
