import { useRef } from 'react';

import { useIsMounted } from '@/hooks/useIsMounted';
import { useToggle } from '@/hooks/useToggle';
import { getCatalogRegion } from '@/localization/locale';

import { useRegionNotice } from '../useRegionNotice';
import type { AddressOption } from './AddressLookup';
import { getGooglePlaceIdInfo } from './places';
import type { PlaceInfo } from './places';

type Outcomes = {
  /** The shopper's own words for the street. */
  onStreet: (street: string) => void;
  onPlace: (place: PlaceInfo) => void;
  onFailure: () => void;
};

/** Reads what was chosen in the look-up. Another choice, or leaving the form, ends what is still being read. */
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
