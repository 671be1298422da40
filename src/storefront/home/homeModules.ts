import { commonTexts } from '@/localization/texts/commonTexts';
import { isAbsoluteUrl } from '@/utils/isAbsoluteUrl';

import { createContentParser } from '../content/createContentParser';
import {
  createTenantUrlFromSource,
  findIdInFacets,
  readField,
  readFlag,
  readList,
  readSetId,
  readTallImage,
  readText,
  readWideImage,
} from '../content/readers';
import type { CMSImage } from '../content/readers';
import type { ContentComponent } from '../content/requests';

export interface AnnouncementModule {
  name: 'announcement';
  text: string;
  branchLink?: string;
  productSet?: { setId: number | string; title: string };
  productCategory?: { id: string; name: string };
  /** A countdown to the end runs between them. */
  dates?: { startDateTime: string; endDateTime: string };
}

interface ProductSetModule {
  name: 'productSetScroller';
  setId: number | string;
  canViewMore: boolean;
  title: string;
}

export interface CarouselSlide {
  imageText: string;
  /** Width by height. */
  image: CMSImage;
  callToAction: { url: string; text: string };
}

export interface PromoBlockModule {
  name: 'promoBlock';
  eyebrow: string;
  headline: string;
  /** Height by width. */
  image: CMSImage;
  url: string;
}

interface ReferAFriendModule {
  name: 'mobileReferAFriendBanner';
  title: string;
  body: string;
  /** Tells the referral page where the shopper comes from. */
  source: string;
  /** Width by height. The banner has one of its own. */
  image?: CMSImage;
}

export type HomeModule =
  | AnnouncementModule
  | ProductSetModule
  | { name: 'carousel'; slides: CarouselSlide[] }
  | PromoBlockModule
  | ReferAFriendModule
  | { name: 'mobileRecentlyViewed'; title: string }
  | { name: 'dyCampaign'; selector: string; type: string };

function componentFromAnnouncement(component: ContentComponent): HomeModule {
  const productSet = readField(component, 'productSet');
  const productCategory = readField(component, 'productCategory');
  const facets = readField(productCategory, 'categoryById')?.facets ?? [];
  return {
    name: 'announcement',
    text: readText(component, 'announcementText'),
    branchLink: readField(component, 'branchLink') && readText(component, 'branchLink'),
    productSet: productSet && {
      setId: readSetId(productSet),
      title: readText(productSet, 'title') || commonTexts.products,
    },
    productCategory: productCategory && {
      id: findIdInFacets(facets)?.value ?? '',
      name: facets.find(({ key }) => key === 'name')?.value ?? '',
    },
    dates:
      component.customType === 'mobileAnnouncementWithCountdown'
        ? {
            startDateTime: readField(component, 'startDateTime')?.utcDate ?? '',
            endDateTime: readField(component, 'endDateTime')?.utcDate ?? '',
          }
        : undefined,
  };
}

const componentFromProductSet = (component: ContentComponent): HomeModule => ({
  name: 'productSetScroller',
  setId: readSetId(component),
  canViewMore: readFlag(component, 'canViewMore'),
  title: readText(component, 'title'),
});

function slideFromComponent(component: ContentComponent): CarouselSlide {
  const { url = '', text = '' } = readField(component, 'callToAction') ?? {};
  return {
    imageText: readText(component, 'textOnImage'),
    image: readWideImage(component, 'image'),
    callToAction: { url, text },
  };
}

const componentFromContentCarousel = (component: ContentComponent): HomeModule => ({
  name: 'carousel',
  slides: readList(component, 'slides').map(slideFromComponent),
});

function componentFromPromoBlock(component: ContentComponent): PromoBlockModule {
  const url = readField(component, 'url')?.url ?? '';
  return {
    name: 'promoBlock',
    eyebrow: readText(component, 'eyebrow'),
    headline: readText(component, 'headline'),
    image: readTallImage(component, 'image'),
    url: !url || isAbsoluteUrl(url) ? url : createTenantUrlFromSource(url),
  };
}

function componentFromReferAFriendBanner(component: ContentComponent): HomeModule {
  const image = readWideImage(component, 'image');
  return {
    name: 'mobileReferAFriendBanner',
    title: readText(component, 'titleText'),
    body: readText(component, 'bodyText'),
    source: readField(component, 'sourceInApp')?.displayOptions?.source ?? '',
    image: image.source ? image : undefined,
  };
}

const componentFromRecentlyViewed = (component: ContentComponent): HomeModule => ({
  name: 'mobileRecentlyViewed',
  title: readText(component, 'title'),
});

const componentFromDYRecommendation = (component: ContentComponent): HomeModule => ({
  name: 'dyCampaign',
  selector: readText(component, 'selector'),
  type: readText(component, 'type'),
});

/** The home tab's modules, by the editors' names for them. */
export const parseHomeCMSDataToComponentData = createContentParser<HomeModule>({
  mobileAnnouncement: componentFromAnnouncement,
  mobileAnnouncementWithCountdown: componentFromAnnouncement,
  mobileProductSet: componentFromProductSet,
  heroCarousel: componentFromContentCarousel,
  mobilePromoBlock: componentFromPromoBlock,
  mobileReferAFriendBanner: componentFromReferAFriendBanner,
  mobileRecentlyViewed: componentFromRecentlyViewed,
  dyCampaign: componentFromDYRecommendation,
});
