import { LOCAL_PATHS } from '../../../config/localPlatform';

/** Events that the local platform sends to an app in a browser, in place of the vendors' services. */
type LocalEvents = {
  flags: Record<string, unknown>;
  link: unknown;
  push: Record<string, unknown>;
  quickAction: { title?: string };
  update: Record<string, unknown>;
  reset: { scenario: string };
};

let source: EventSource | undefined;

/** All listeners share one connection. Without a local platform no event ever arrives. */
export function onLocalEvent<Name extends keyof LocalEvents>(
  name: Name,
  listener: (data: LocalEvents[Name]) => void,
): () => void {
  const stream = (source ??= new EventSource(`${LOCAL_PATHS.control}/events`));
  const hear = (event: MessageEvent<string>) => listener(JSON.parse(event.data));
  stream.addEventListener(name, hear);
  return () => stream.removeEventListener(name, hear);
}
