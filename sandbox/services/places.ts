import { LOCAL_PATHS } from '../../config/localPlatform.ts';
import { badRequest, notFound, PlatformError } from '../errors.ts';
import { isRegion } from '../regions.ts';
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

/** Towns where every street exists. In each region the fourth lies abroad and the last one can't be resolved. */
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
 * Address look-up. `GET ?query=350 fifth&country=US` suggests [{`fullAddress`, `placeId`}];
 * `GET /{placeId}` tells the parts of one.
 */
export const registerPlaces = (root: Router): void => {
  root.get(LOCAL_PATHS.places, ({ query }) => {
    const street = streetIn(query.get('query') ?? '');
    const country = query.get('country');
    const region = isRegion(country) ? country : 'US';
    if (street.length < 3) return [];
    const [nearest, ...others] = TOWNS[region].map(({ city, stateShort, country }, index) => ({
      fullAddress: `${street}, ${city}, ${stateShort}, ${country}`,
      placeId: Buffer.from(JSON.stringify([region, index, street])).toString('base64url'),
    }));
    // Clients show three. "1 test street" brings the one that can't be resolved and the one abroad among them.
    return [nearest, ...(/test/i.test(street) ? others.toReversed() : others)];
  });

  root.get(`${LOCAL_PATHS.places}/:placeId`, ({ params }) => {
    const [region, index, street] = readPlaceId(params.placeId);
    const found = isRegion(region) ? TOWNS[region][Number(index)] : undefined;
    if (!found || typeof street !== 'string') throw notFound('The place');
    if (!found.zipCode) throw new PlatformError(422, 422, 'This place has no complete address.');
    return { addressLine1: street, ...found };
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
