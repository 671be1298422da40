import { sendHttp } from '@/platform/http';
import { plainStorage } from '@/platform/plainStorage';
import { settings } from '@/platform/settings';
import { withTimeLimit } from '@/utils/withTimeLimit';

import { watchForChanges } from './changes';
import type { FlagService, FlagServiceOptions, FlagValue, RemoteFlag } from './types';

/** By container and name: the flags that the service has a value for. */
type Configuration = Record<string, Record<string, FlagValue> | undefined>;

const STORAGE_KEY = 'featureFlags';
const TIME_LIMIT = 30000;
/** How long, in ms, a start that has the flags of the last one waits for new ones. */
const LONGEST_REFRESH = 2000;

const containers = new Map<string, Record<string, RemoteFlag>>();
const properties: Record<string, string> = {};
let options: FlagServiceOptions | undefined;
let requestCount = 0;

function apply(configuration: Configuration) {
  for (const [container, flags] of containers) {
    for (const [name, flag] of Object.entries(flags)) {
      const value = configuration[container]?.[name];
      flag.value = typeof value === typeof flag.defaultValue ? value! : flag.defaultValue;
    }
  }
}

async function applyStoredConfiguration() {
  const stored = await plainStorage.read(STORAGE_KEY);
  if (stored) apply(JSON.parse(stored));
  return stored !== null;
}

async function fetchConfiguration({ apiKey, version, onConfigurationFetched }: FlagServiceOptions) {
  const request = ++requestCount;
  const { data } = await sendHttp({
    url: settings.ROLLOUT_URL,
    // Sent as a header, because they identify the shopper, and addresses end up in server logs.
    headers: {
      'X-Api-Key': apiKey,
      'X-Properties': encodeURIComponent(JSON.stringify({ ...properties, version })),
    },
    timeout: TIME_LIMIT,
  });
  if (typeof data !== 'object' || data === null) throw new Error('The flag service sends no configuration');
  // A newer request with more properties is on its way.
  if (request !== requestCount) return;

  apply(data as Configuration);
  onConfigurationFetched();
  plainStorage.write(STORAGE_KEY, JSON.stringify(data)).catch(() => undefined);
}

async function refresh() {
  if (options) await fetchConfiguration(options).catch(() => undefined);
}

export const flagService: FlagService = {
  register: (container, flags) => void containers.set(container, flags),

  setCustomStringProperty(name, value) {
    if (properties[name] === value) return;
    properties[name] = value;
    void refresh();
  },

  async setUp(given) {
    const hasStored = await applyStoredConfiguration().catch(() => false);
    options = given;
    watchForChanges(() => void refresh());
    const fetched = fetchConfiguration(given);
    await (hasStored ? withTimeLimit(fetched, LONGEST_REFRESH, () => undefined) : fetched);
  },
};
