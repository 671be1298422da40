import { WhenNear } from '../modules/WhenNear';
import type { CollectionModule } from './collectionModules';
import { CollectionSetList } from './CollectionSetList';
import { CuratedSelectionsGalleryList } from './CuratedSelectionsGalleryList';
import { CuratedSelectionsHero } from './CuratedSelectionsHero';
import { CuratedSelectionsMedia } from './CuratedSelectionsMedia';
import { CuratedSelectionsSet } from './CuratedSelectionsSet';

/** Renders one module of a collection. */
export function renderContentItems({ item }: { item: CollectionModule }) {
  switch (item.name) {
    case 'curatedSelectionsHero':
      return <CuratedSelectionsHero {...item} />;
    case 'curatedSelectionsGallery':
      return <CuratedSelectionsGalleryList images={item.images} />;
    case 'curatedSelectionsMediaBlocks':
      return <CuratedSelectionsMedia mediaBlocks={item.mediaBlocks} />;
    case 'collectionList':
      return <CollectionSetList collectionSets={item.collectionSets} />;
    case 'shopAllCuratedSelectionsSet':
      return (
        <WhenNear height={0}>
          <CuratedSelectionsSet generalCuratedSelectionsSet={item.generalCuratedSelectionsSet} />
        </WhenNear>
      );
    default:
      return null;
  }
}
