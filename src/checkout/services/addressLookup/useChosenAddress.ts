import { useRef } from 'react';

import { useIsMounted } from '@/hooks/useIsMounted';
import { useToggle } from '@/hooks/useToggle';
import { getCatalogRegion } from '@/localization/locale';

import { useRegionNotice } from '../useRegionNotice';
import type { AddressOption } from './AddressLookup';
import { getGooglePlaceIdInfo } from './places';
import type { PlaceInfo } from './places';

type Outcomes = {
  /** The shopper chose the text as typed. */
  onStreet: (street: string) => void;
  onPlace: (place: PlaceInfo) => void;
  onFailure: () => void;
};

/**
 * Fetches the details of the address that was chosen in the look-up. The answer is ignored when another address has
 * been chosen meanwhile, or the form was left.
 */
export function useChosenAddress() {
  const showRegionNotice = useRegionNotice();
  const isMounted = useIsMounted();
  const latest = useRef<AddressOption>(undefined);
  const [isReading, toggleReading] = useToggle();

  const readOption = async (option: AddressOption, { onStreet, onPlace, onFailure }: Outcomes) => {
    const { placeId, label } = option;
    latest.current = option;
    toggleReading(placeId !== undefined);
    if (placeId === undefined) return onStreet(label);

    const place = await getGooglePlaceIdInfo(placeId, label).catch(() => undefined);
    if (latest.current !== option || !isMounted.current) return;
    toggleReading(false);
    if (!place) onFailure();
    else if (place.country === getCatalogRegion()) onPlace(place);
    else showRegionNotice();
  };
  return { isReading, readOption };
}
