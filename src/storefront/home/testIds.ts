export const TEST_IDS = {
  promoBlockOpTouch: 'promoBlockOpTouch',
  carouselCardImage: 'carouselCardImage',
} as const;
