import { constants } from '@/api/constants';
import { createOVCInstance } from '@/api/createOVCInstance';
import { refuseErrorBody } from '@/api/errors/refuseErrorBody';
import { getPlatformHeaders } from '@/api/getPlatformHeaders';

import type { OVCCountrySettings, OVCState, PlatformInstance, SiteFeature } from './types';

const { settings } = constants.url_paths;

async function get<Result>(functionName: string, path: string): Promise<Result> {
  const response = await createOVCInstance({ functionName }).get<Result>(path, {
    headers: getPlatformHeaders(),
  });
  return refuseErrorBody(response);
}

export const fetchCountrySettings = (countryCode: string) =>
  get<OVCCountrySettings>('fetchCountrySettings', settings.country(countryCode));

export const fetchStateSettings = (countryCode: string) =>
  get<OVCState[]>('fetchStateSettings', settings.state(countryCode));

export const fetchPlatformInstances = (id: number) =>
  get<PlatformInstance>('fetchPlatformInstances', settings.platformInstances(id));

export const fetchSiteFeatures = () => get<SiteFeature[]>('fetchSiteFeatures', settings.sitefeatures);
