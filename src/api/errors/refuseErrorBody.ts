import type { AxiosResponse } from 'axios';

import { isOVCErrorAs201 } from './parseError';

/** The body of an answer. The platform reports some failures under a success status; those fail here. */
export function refuseErrorBody<Body>(response: AxiosResponse<Body>): Body {
  if (isOVCErrorAs201(response)) throw new Error('The platform answered with an error');
  return response.data;
}
