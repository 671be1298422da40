import { createContentParser } from '../content/createContentParser';
import {
  readAsset,
  readField,
  readFlag,
  readList,
  readListing,
  readSetId,
  readTallImage,
  readText,
} from '../content/readers';
import type { CMSImage, ListingReference } from '../content/readers';
import type { ContentComponent } from '../content/requests';

/** All pictures of a collection have height by width as their ratio. */

export interface HeroModule extends Pick<ListingReference, 'listingType' | 'listingId' | 'slug'> {
  name: 'curatedSelectionsHero';
  title: string;
  description: string;
  buttonLabel: string;
  image: CMSImage;
}

export interface MediaBlock {
  image: CMSImage;
  /** Without a source the block is a picture. */
  video: { provider: string; source: string; autoplay: boolean; loop: boolean; hideControls: boolean };
}

export interface GalleryImage {
  image: CMSImage;
  isLeftColumn: boolean;
}

export interface CollectionSetData {
  collectionImage: CMSImage;
  headerGraphic?: CMSImage;
  setText: string;
  set: { pageSize: string; setId: number | string };
}

export type CollectionModule =
  | HeroModule
  | { name: 'curatedSelectionsMediaBlocks'; mediaBlocks: MediaBlock[] }
  | { name: 'curatedSelectionsGallery'; images: GalleryImage[] }
  | { name: 'collectionList'; collectionSets: CollectionSetData[] }
  | { name: 'shopAllCuratedSelectionsSet'; generalCuratedSelectionsSet: { setId: number | string } };

function componentFromHero(component: ContentComponent): CollectionModule {
  const { listingType, listingId, slug } = readListing(readField(component, 'setOrCategory'), [
    'slug',
    'category',
  ]);
  return {
    name: 'curatedSelectionsHero',
    title: readText(component, 'title'),
    description: readText(component, 'description'),
    buttonLabel: readText(component, 'buttonLabel'),
    image: readTallImage(component, 'curatedSelectionsHero'),
    listingType,
    listingId,
    slug,
  };
}

function readMediaBlock(component: ContentComponent): MediaBlock {
  const media = component.customType === 'media' ? component : readField(component, 'media');
  const { provider = 'Youtube', source = '' } = readField(media, 'video') ?? {};
  const isOn = (option: string) => media?.displayOptions?.[option]?.toLowerCase() === 'true';
  return {
    image: readTallImage(media),
    video: {
      provider,
      source,
      autoplay: isOn('autoplay'),
      loop: isOn('loop'),
      hideControls: isOn('hideControls'),
    },
  };
}

const readGalleryImage = (component: ContentComponent): GalleryImage => ({
  image: readTallImage(component, 'galleryImage'),
  isLeftColumn: readFlag(component, 'isLeftColumn'),
});

const readCollectionSet = (component: ContentComponent): CollectionSetData => ({
  collectionImage: readTallImage(component, 'collectionImage'),
  headerGraphic: readAsset(component, 'headerGraphic')?.width
    ? readTallImage(component, 'headerGraphic')
    : undefined,
  setText: readText(component, 'setText'),
  set: { pageSize: readText(component, 'set', 'pageSize'), setId: readSetId(component) },
});

/** The modules of a collection, by the editors' names for them. */
export const parseCollectionCMSDataToComponentData = createContentParser<CollectionModule>({
  curatedSelectionsHero: componentFromHero,
  curatedSelectionsMediaBlocks: component => ({
    name: 'curatedSelectionsMediaBlocks',
    mediaBlocks: readList(component, 'optionalMediaBlocks').map(readMediaBlock),
  }),
  curatedSelectionsGallery: component => ({
    name: 'curatedSelectionsGallery',
    images: readList(component, 'galleryImage').map(readGalleryImage),
  }),
  collectionList: component => ({
    name: 'collectionList',
    collectionSets: readList(component, 'collectionSets').map(readCollectionSet),
  }),
  shopAllCuratedSelectionsSet: component => ({
    name: 'shopAllCuratedSelectionsSet',
    generalCuratedSelectionsSet: { setId: readSetId(component, 'generalCuratedSelectionsSet') },
  }),
});
