import { settings } from '@/platform/settings';

import { base_url, url_paths } from './urlPaths';

/** Identifiers of this shop on the platform. */
export const DEFAULT_MERCHANT_ID = 11218;
export const PARTNER_USA_MERCHANT_ID = 12949;
export const TENANT_ID = 54000;
export const TENANT_NAME = 'Mirelka';
export const TALLIVOX_TENANT_ID = 54000;
export const TALLIVOX_CLIENT_ID = 54001;

export const constants = {
  base_url,
  environmentCode: settings.OVC_ENVIRONMENT_CODE,
  tenant_url: settings.BASE_DOTCOM_URL,
  /** How long a platform request may take, in ms. */
  timeout: 60000,
  url_paths,
  grantTypes: { clientCredentials: 'client_credentials', password: 'password' },
  headers: {
    apiKey: { 'x-api-key': settings.OVC_API_KEY },
    host: { 'X-Forwarded-Host': settings.X_FORWARDED_HOST },
    'x-www-form': { 'Content-Type': 'application/x-www-form-urlencoded' },
    json: { 'Content-Type': 'application/json' },
  },
} as const;
