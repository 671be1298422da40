import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { list, orElse, readShape, record, text } from '@/api/shapes';
import type { Shape, ValueOf } from '@/api/shapes';
import { getCatalogRegion } from '@/localization/locale';
import { IOS } from '@/platform/device';
import { sendHttp } from '@/platform/http';
import type { HttpRequest } from '@/platform/http';
import { settings } from '@/platform/settings';

/** Google's address look-up, "Places API (New)". The shop only asks for addresses where it delivers. */

const GOOGLE_GEOCODING_KEY = settings[IOS ? 'IOS_GOOGLE_GEOCODING_KEY' : 'ANDROID_GOOGLE_GEOCODING_KEY'];
const TIME_LIMIT = 10000;

type Call<Answer> = Pick<HttpRequest, 'url' | 'body' | 'headers'> & { name: string; answer: Shape<Answer> };

async function ask<Answer>({ name, url, headers, body, answer }: Call<Answer>): Promise<Answer> {
  try {
    const { data } = await sendHttp({
      url: `${settings.GOOGLE_PLACES_URL}/v1/places${url}`,
      method: body ? 'POST' : 'GET',
      headers: { 'X-Goog-Api-Key': GOOGLE_GEOCODING_KEY, ...headers },
      body,
      timeout: TIME_LIMIT,
    });
    const read = readShape(answer, data);
    if ('misfit' in read) throw new Error(`Unreadable answer: ${read.misfit}`);
    return read.value;
  } catch (error) {
    throw bugsnagHandleError({ error, customMessage: name });
  }
}

const suggestionsShape = record({
  // Left out where nothing is found.
  suggestions: orElse(
    list(record({ placePrediction: record({ placeId: text, text: record({ text }) }) })),
    [],
  ),
});

export type Place = { fullAddress: string; placeId: string };

/** Addresses that begin like the text, the likeliest first. */
export async function getGooglePlaces(input: string): Promise<Place[]> {
  const { suggestions } = await ask({
    name: 'getGooglePlaces',
    url: ':autocomplete',
    body: {
      input,
      includedPrimaryTypes: ['street_address', 'premise', 'subpremise'],
      includedRegionCodes: [getCatalogRegion().toLowerCase()],
      languageCode: 'en',
    },
    answer: suggestionsShape,
  });
  return suggestions.map(({ placePrediction: { placeId, text: label } }) => ({
    fullAddress: label.text,
    placeId,
  }));
}

const componentShape = record({ longText: text, shortText: text, types: list(text) });
const detailsShape = record({ addressComponents: list(componentShape) });

/**
 * Finds the component of the first type that the address has. A town is a "locality" in most countries, but not in
 * Britain or New York City.
 */
const findPart = (components: ValueOf<typeof componentShape>[], ...types: string[]) =>
  types.flatMap(type => components.find(component => component.types.includes(type)) ?? [])[0];

/** All that a suggestion names before its town, or else its first part. York House may stand in York Road, York. */
function readStreet(label: string, town: string): string {
  const parts = label.split(', ');
  return parts.slice(0, Math.max(1, parts.lastIndexOf(town))).join(', ');
}

/** The parts of a suggested address. It fails when one is missing. */
export async function getGooglePlaceIdInfo(placeId: string, label: string) {
  const { addressComponents } = await ask({
    name: 'getGooglePlaceIdInfo',
    url: `/${encodeURIComponent(placeId)}?languageCode=en`,
    headers: { 'X-Goog-FieldMask': 'addressComponents' },
    answer: detailsShape,
  });
  const number = findPart(addressComponents, 'street_number');
  const street = findPart(addressComponents, 'route');
  const flat = findPart(addressComponents, 'subpremise');
  const zipCode = findPart(addressComponents, 'postal_code');
  const city = findPart(addressComponents, 'locality', 'postal_town', 'sublocality_level_1');
  const state = findPart(addressComponents, 'administrative_area_level_1');
  const country = findPart(addressComponents, 'country');
  if (!zipCode || !city || !state || !country) throw new Error('The place has no complete address');
  return {
    // Many houses in Britain have a name and no number.
    addressLine1:
      number && street
        ? `${number.longText} ${street.longText}${flat ? `, ${flat.longText}` : ''}`
        : readStreet(label, city.longText),
    zipCode: zipCode.longText,
    city: city.longText,
    state: state.longText,
    stateShort: state.shortText,
    country: country.shortText,
  };
}
export type PlaceInfo = Awaited<ReturnType<typeof getGooglePlaceIdInfo>>;
