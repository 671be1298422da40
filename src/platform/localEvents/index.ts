import { LOCAL_PATHS } from '../../../config/localPlatform';

/** What the local platform tells a running app in a browser, in place of the vendors' services. */
type LocalEvents = {
  flags: Record<string, unknown>;
  link: unknown;
  push: Record<string, unknown>;
  quickAction: { title?: string };
  update: Record<string, unknown>;
  reset: { scenario: string };
};

let source: EventSource | undefined;

/** All listeners share one connection. Where there is no local platform nothing ever comes. */
export function onLocalEvent<Name extends keyof LocalEvents>(
  name: Name,
  listener: (data: LocalEvents[Name]) => void,
): () => void {
  const stream = (source ??= new EventSource(`${LOCAL_PATHS.control}/events`));
  const hear = (event: MessageEvent<string>) => listener(JSON.parse(event.data));
  stream.addEventListener(name, hear);
  return () => stream.removeEventListener(name, hear);
}
