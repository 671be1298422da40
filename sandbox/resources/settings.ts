import { notFound } from '../errors.ts';
import type { Router } from '../router.ts';

/** Switches of the shop. Test builds read the names with an ending. */
export const registerSettings = (router: Router): void => {
  router.get('/settings/v1/platforminstances/:id', ({ params }) => {
    if (params.id !== '70') throw notFound('The platform instance');
    return {
      id: 70,
      siteKeys: [
        { name: 'maxLimitProductDisclaimer', integrationKey: '0' },
        { name: 'maxLimitProductDisclaimerPreview', integrationKey: '0' },
        { name: 'blockedScalesCategoriesProduct', integrationKey: '' },
      ],
    };
  });

  router.get('/settings/v1/sitefeatures', () =>
    ['silentSales', 'silentSalesPreview', 'removePromoBox', 'removePromoBoxDev'].map(name => ({
      name,
      status: false,
    })),
  );
};
