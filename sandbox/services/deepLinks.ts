import { LOCAL_PATHS } from '../../config/localPlatform.ts';
import { notFound } from '../errors.ts';
import { randomCode } from '../ids.ts';
import { isRecord, recordIn } from '../input.ts';
import type { Router } from '../router.ts';
import { Reply } from '../router.ts';
import type { SandboxContext } from '../types.ts';

type Parameters = Record<string, unknown>;

/** What an app is told when a link opens it. */
interface LinkEvent {
  error: string | null;
  params: Parameters;
  uri: string;
}

const links = ({ store }: SandboxContext) => store.collection<Parameters>('links');

/**
 * Short links. `POST` {`params`} creates one and answers {`url`}; `GET` of its address brings the parameters
 * back. A person who follows it in a browser lands in the app, which finds the address in its query as `link`.
 */
export const registerDeepLinks = (root: Router, context: SandboxContext): void => {
  root.post(LOCAL_PATHS.deepLinks, ({ body, origin }) => {
    const code = randomCode(10);
    links(context).put(code, recordIn(body, 'params'));
    return { url: `${origin}${LOCAL_PATHS.deepLinks}/${code}` };
  });

  root.get(`${LOCAL_PATHS.deepLinks}/:code`, ({ params, origin, headers }) => {
    const uri = `${origin}${LOCAL_PATHS.deepLinks}/${params.code}`;
    if (headers.accept?.includes('text/html')) {
      return new Reply({ status: 302, headers: { location: `/?link=${encodeURIComponent(uri)}` } });
    }
    const event = openLink(context, uri);
    if (event.error) throw notFound('The link');
    return event;
  });
};

/** A link is a short link, any other address, or the bare parameters of one. */
export const openLink = (context: SandboxContext, link: unknown): LinkEvent => {
  if (isRecord(link)) return { error: null, params: { '+clicked_branch_link': true, ...link }, uri: '' };
  const uri = String(link);
  const code = new RegExp(`${LOCAL_PATHS.deepLinks}/([^/?#]+)`).exec(uri)?.[1];
  if (!code) return { error: null, params: { '+clicked_branch_link': false }, uri };
  const params = links(context).get(code);
  return params
    ? { error: null, params: { '+clicked_branch_link': true, ...params }, uri }
    : { error: 'This link does not exist.', params: {}, uri };
};
