import { getLocalizationHeaders } from '@/localization/locale';

import { constants } from './constants';

/** What nearly every request to the platform carries: a JSON body, in the shopper's region and language. */
export const getPlatformHeaders = () => ({ ...constants.headers.json, ...getLocalizationHeaders() });
