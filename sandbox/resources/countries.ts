import { notFound } from '../errors.ts';
import { isRegion, REGIONS } from '../regions.ts';
import type { Router } from '../router.ts';
import { STATES } from '../states.ts';

/** The settings of the countries that the shop sells to. */
export const registerCountries = (router: Router): void => {
  router.get('/settings/v1/countries/:code', ({ params }) => {
    if (!isRegion(params.code)) throw notFound('The country');
    const { country, ...settings } = REGIONS[params.code];
    return {
      code: country.code,
      name: country.name,
      nativeName: country.nativeName,
      structures: [country.subfolder.toLowerCase()],
      platformId: country.id,
      cultures: [country.culture],
      isDefault: country.code === 'GB',
      newsletterSubscriptionOptionDefault: true,
      isCountryDefault: false,
      continentId: country.continentId,
      currencies: [
        {
          id: settings.currencyId,
          name: settings.currencyName,
          isoCode: settings.currency,
          cultureCode: settings.currencyCulture,
          symbol: settings.symbol,
        },
      ],
    };
  });

  router.get('/settings/v1/countries/:code/states', ({ params }) => {
    if (!isRegion(params.code)) throw notFound('The country');
    return STATES[params.code].toSorted((a, b) => a.name.localeCompare(b.name, REGIONS.CN.country.culture));
  });
};
