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

const listeners = new Set<(message: Message) => void>();
let source: MessagePort | Worker | undefined;

/** The worker's code comes from the local platform, and says why tabs share it. */
function connect() {
  const script = `${LOCAL_PATHS.control}/events.js`;
  const port = 'SharedWorker' in window ? new SharedWorker(script).port : new Worker(script);
  port.onmessage = ({ data }: MessageEvent<Message>) => listeners.forEach(hear => hear(data));
  return port;
}

/** All listeners share one connection. Without a local platform no event ever arrives. */
export function onLocalEvent<Name extends keyof LocalEvents>(
  name: Name,
  listener: (data: LocalEvents[Name]) => void,
): () => void {
  source ??= connect();
  const hear = (message: Message) => {
    if (message.name === name) listener(message.data);
  };
  listeners.add(hear);
  return () => void listeners.delete(hear);
}
