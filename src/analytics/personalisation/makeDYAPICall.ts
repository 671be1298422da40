import { getCatalogRegion, getLanguage } from '@/localization/locale';
import { sendHttp } from '@/platform/http';
import { settings } from '@/platform/settings';
import { withoutSecrets } from '@/utils/secrets';

import { DYDataContext } from './types';
import type { DYRequestParams, DYResponse } from './types';

const TIME_LIMIT = 15000;

const url_paths = {
  choose: `${settings.DYNAMIC_YIELD_SERVE_URL}/v2/serve/user/choose`,
  events: `${settings.DYNAMIC_YIELD_COLLECT_URL}/v2/collect/user/event`,
  engagement: `${settings.DYNAMIC_YIELD_COLLECT_URL}/v2/collect/user/engagement`,
};

export type DYCallKind = keyof typeof url_paths;

function describePage({ type, data = [], contextType, options }: DYRequestParams) {
  if (!type) return {};
  const { type: pageType, location } = DYDataContext[type];
  const locale = `${getLanguage()}_${getCatalogRegion()}`;
  return {
    context: { page: { type: pageType, data, location: contextType ?? location, locale } },
    ...(options && { options }),
  };
}

const makeBody = (params: DYRequestParams) => ({
  ...describePage(params),
  ...(params.selectors && { selector: { names: params.selectors } }),
  ...(params.userId && { user: { dyid: params.userId, dyid_server: params.userId } }),
  ...(params.sessionId && { session: { dy: params.sessionId } }),
  ...(params.events && { events: params.events }),
  ...(params.engagements && { engagements: params.engagements }),
});

/** One request to the personalisation service: for a choice of content, or to tell what happened. */
export async function makeDYAPICall(
  params: DYRequestParams,
  kind: DYCallKind,
  signal?: AbortSignal,
): Promise<DYResponse> {
  const { data } = await sendHttp({
    url: url_paths[kind],
    method: 'POST',
    headers: { 'dy-api-key': settings.DYNAMIC_YIELD_KEY },
    body: withoutSecrets(makeBody(params)),
    timeout: TIME_LIMIT,
    signal,
  });
  return data as DYResponse;
}
