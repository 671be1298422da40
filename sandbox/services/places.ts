import { LOCAL_PATHS } from '../../config/localPlatform.ts';
import { badRequest, notFound } from '../errors.ts';
import { textIn } from '../input.ts';
import { isRegion, REGIONS } from '../regions.ts';
import type { Router } from '../router.ts';
import type { Region } from '../types.ts';

interface Town {
  city: string;
  state: string;
  stateShort: string;
  zipCode: string;
  country: Region;
}

const town = (country: Region, city: string, state: string, stateShort: string, zipCode: string): Town => ({
  country,
  city,
  state,
  stateShort,
  zipCode,
});

/** Towns where every street exists. In each region the fourth lies abroad, and the last one has no postal code. */
const TOWNS: Record<Region, Town[]> = {
  US: [
    town('US', 'New York', 'New York', 'NY', '10018'),
    town('US', 'Los Angeles', 'California', 'CA', '90014'),
    town('US', 'Miami', 'Florida', 'FL', '33127'),
    town('GB', 'London', 'England', 'ENG', 'E1 6QL'),
    town('US', 'Chicago', 'Illinois', 'IL', ''),
  ],
  CA: [
    town('CA', 'Toronto', 'Ontario', 'ON', 'M5V 2T6'),
    town('CA', 'Vancouver', 'British Columbia', 'BC', 'V6B 1A1'),
    town('CA', 'Montreal', 'Quebec', 'QC', 'H2X 1Y4'),
    town('US', 'Buffalo', 'New York', 'NY', '14202'),
    town('CA', 'Calgary', 'Alberta', 'AB', ''),
  ],
  GB: [
    town('GB', 'London', 'England', 'ENG', 'E1 6QL'),
    town('GB', 'Manchester', 'England', 'ENG', 'M4 1HQ'),
    town('GB', 'Glasgow', 'Scotland', 'SCT', 'G1 3SL'),
    town('US', 'Boston', 'Massachusetts', 'MA', '02116'),
    town('GB', 'Cardiff', 'Wales', 'WLS', ''),
  ],
  CN: [
    town('CN', '上海', '上海', 'SH', '200000'),
    town('CN', '北京', '北京', 'BJ', '100000'),
    town('CN', '广州', '广东', 'GD', '510000'),
    town('US', 'New York', 'New York', 'NY', '10018'),
    town('CN', '成都', '四川', 'SC', ''),
  ],
};

/**
 * Address look-up, as Google's "Places API (New)" answers it: `POST /v1/places:autocomplete` suggests addresses for a text,
 * `GET /v1/places/{placeId}` tells the parts of one.
 */
export const registerPlaces = (root: Router): void => {
  root.post(`${LOCAL_PATHS.places}/v1/places:autocomplete`, ({ body }) => {
    const street = streetIn(textIn(body, 'input'));
    const [country] = Array.isArray(body['includedRegionCodes']) ? body['includedRegionCodes'] : [];
    const code = String(country).toUpperCase();
    const region = isRegion(code) ? code : 'US';
    if (street.length < 3) return {};
    const [nearest, ...others] = TOWNS[region].map(({ city, stateShort, country }, index) => ({
      placePrediction: {
        placeId: Buffer.from(JSON.stringify([region, index, street])).toString('base64url'),
        text: { text: `${street}, ${city}, ${stateShort}, ${country}` },
      },
    }));
    // Clients show three. "1 test street" brings the one without a postal code and the one abroad among them.
    return { suggestions: [nearest, ...(/test/i.test(street) ? others.toReversed() : others)] };
  });

  root.get(`${LOCAL_PATHS.places}/v1/places/:placeId`, ({ params }) => {
    const [region, index, street] = readPlaceId(params.placeId);
    const found = isRegion(region) ? TOWNS[region][Number(index)] : undefined;
    if (!found || typeof street !== 'string') throw notFound('The place');
    // "5 king st #4b" has a flat.
    const [, number = '', route = street, flat = ''] = /^(\d\S*) (.+?)(?: #(\S+))?$/.exec(street) ?? [];
    const part = (type: string, longText: string, shortText = longText) =>
      longText ? [{ longText, shortText, types: [type] }] : [];
    return {
      addressComponents: [
        ...part('subpremise', flat.toUpperCase()),
        ...part('street_number', number),
        ...part('route', route),
        ...part('locality', found.city),
        ...part('administrative_area_level_1', found.state, found.stateShort),
        ...part('country', REGIONS[found.country].country.name, found.country),
        ...part('postal_code', found.zipCode),
      ],
    };
  });
};

/** "350 fifth ave" reads "350 Fifth Ave". */
const streetIn = (typed: string): string =>
  typed
    .trim()
    .replace(/\s+/g, ' ')
    .replace(/(^| )\p{Ll}/gu, start => start.toUpperCase());

const readPlaceId = (placeId: string): unknown[] => {
  try {
    const parts: unknown = JSON.parse(Buffer.from(placeId, 'base64url').toString());
    return Array.isArray(parts) ? parts : [];
  } catch {
    throw badRequest('The place id is not valid.');
  }
};
