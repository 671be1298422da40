import { constants } from '@/api/constants';
import { createOVCInstance } from '@/api/createOVCInstance';
import { refuseErrorBody } from '@/api/errors/refuseErrorBody';
import { getLocalizationHeaders } from '@/localization/locale';

type Options = {
  params?: object;
  /** In place of the headers of the shopper's region. */
  headers?: Record<string, string>;
};

/** Reads one resource of the catalogue. Crash reports name the calling routine. */
export async function getFromPlatform<Answer>(
  functionName: string,
  path: string,
  { params, headers = getLocalizationHeaders() }: Options = {},
): Promise<Answer> {
  const response = await createOVCInstance({ functionName }).get<Answer>(path, {
    params,
    headers: { ...constants.headers.json, ...headers },
  });
  return refuseErrorBody(response);
}
