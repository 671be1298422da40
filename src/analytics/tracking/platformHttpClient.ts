import axios from 'axios';

import { settings } from '@/platform/settings';

/** Where the platform's own client library sends. */
export const configApiTessivar = { baseURL: settings.BASE_URL };

const TIME_LIMIT = 10000;

/** Carries what concerns tracking. The set-up gives it its address and headers. */
export const platformHttpClient = axios.create({ timeout: TIME_LIMIT });
