import { LOCAL_PATHS } from '../../../config/localPlatform';

/** Events that the local platform sends to an app in a browser, in place of the vendors' services. */
type LocalEvents = {
  flags: Record<string, unknown>;
  link: unknown;
  push: Record<string, unknown>;
  quickAction: { title?: string };
  update: Record<string, unknown>;
};

type Message = { name: keyof LocalEvents; data: never };

const NAMES: Message['name'][] = ['flags', 'link', 'push', 'quickAction', 'update'];
const SHARED = 'mirelka-events';

const listeners = new Set<(message: Message) => void>();
const tell = (message: Message) => listeners.forEach(hear => hear(message));

function connect(onMessage: (message: Message) => void): EventSource {
  const source = new EventSource(`${LOCAL_PATHS.control}/events`);
  for (const name of NAMES) {
    source.addEventListener(name, ({ data }) => onMessage({ name, data: JSON.parse(data) as never }));
  }
  return source;
}

/**
 * A browser opens only six connections to a server, and this one stays open. So one tab has it and tells the others,
 * until it is closed and the next one connects.
 */
async function connectOneTab() {
  const tabs = new BroadcastChannel(SHARED);
  tabs.onmessage = ({ data }) => tell(data);
  const connectForAll = () => {
    connect(message => {
      tell(message);
      tabs.postMessage(message);
    });
    return new Promise<never>(() => undefined);
  };
  await navigator.locks.request(SHARED, connectForAll);
}

/** For browsers without locks, as on pages without encryption, or without channels, as where storage is blocked. */
function connectWhileVisible() {
  let source: EventSource | undefined;
  const follow = () => {
    source?.close();
    if (!document.hidden) source = connect(tell);
  };
  document.addEventListener('visibilitychange', follow);
  follow();
}

let isConnected = false;

/** Without a local platform no event ever arrives. */
export function onLocalEvent<Name extends keyof LocalEvents>(
  name: Name,
  listener: (data: LocalEvents[Name]) => void,
): () => void {
  if (!isConnected) connectOneTab().catch(connectWhileVisible);
  isConnected = true;
  const hear = (message: Message) => {
    if (message.name === name) listener(message.data);
  };
  listeners.add(hear);
  return () => void listeners.delete(hear);
}
