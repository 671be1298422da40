import { makeStoryWithNavigation } from '../navigation/makeStoryWithNavigation';
import {
  CartScreenStoryConfig,
  DomesticCheckoutFormScreenStoryConfig,
  ProductDetailsScreenStoryConfig,
  ReviewOrderScreenStoryConfig,
  SAMPLE_PRODUCTS,
  ShippingOptionsScreenStoryConfig,
  SizeGuideScreenStoryConfig,
} from '../navigation/routes';

export default { title: 'Screens|PDP' };

const makePDPStory = (productId: number) =>
  makeStoryWithNavigation(
    [
      ProductDetailsScreenStoryConfig(productId),
      CartScreenStoryConfig,
      SizeGuideScreenStoryConfig(productId),
      DomesticCheckoutFormScreenStoryConfig,
      ShippingOptionsScreenStoryConfig,
      ReviewOrderScreenStoryConfig,
    ],
    true,
  );

export const Socks = makePDPStory(SAMPLE_PRODUCTS.SOCKS);
export const Shoes = makePDPStory(SAMPLE_PRODUCTS.SHOES);
export const Shorts = makePDPStory(SAMPLE_PRODUCTS.OVC_SHORTS);
export const TShirt = makePDPStory(SAMPLE_PRODUCTS.T_SHIRT);
export const ShoesWithBadge = makePDPStory(SAMPLE_PRODUCTS.PRODUCT_BADGE);

Shorts.storyName = 'Shorts (OVC)';
TShirt.storyName = 'T-Shirt (OVC)';
ShoesWithBadge.storyName = 'Shoes (OVC) - Product Badge';
