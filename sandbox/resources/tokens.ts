import { accessDenied, badRequest } from '../errors.ts';
import { requiredSecret, requiredText, wholeNumberIn } from '../input.ts';
import { findLivingGuest, findMemberByEmail, isPasswordOf } from '../model/shoppers.ts';
import { issueToken } from '../model/tokens.ts';
import type { Router, SandboxRequest } from '../router.ts';
import type { SandboxContext } from '../types.ts';

/** Access tokens of the app itself, of guests and of members. These calls carry the API key in place of one. */
export const registerTokens = (router: Router, context: SandboxContext): void => {
  router.post(
    '/authentication/v1/tokens',
    request => {
      requireApiKey(request);
      if (request.body['grantType'] === 'client_credentials') return issueToken(context, { kind: 'base' });
      if (request.body['grantType'] !== 'password') throw badRequest('The grant type is not known.');
      const member = findMemberByEmail(context, requiredText(request.body, 'username'));
      if (!member || !isPasswordOf(member, requiredSecret(request.body, 'password'))) {
        throw badRequest('invalid username or password');
      }
      return issueToken(context, { kind: 'member', userId: member.id });
    },
    { access: 'open' },
  );

  router.post(
    '/authentication/v1/guesttokens',
    request => {
      requireApiKey(request);
      const guest = findLivingGuest(context, wholeNumberIn(request.body, 'guestUserId'));
      if (!guest) throw badRequest('The guest does not exist or has expired.');
      return issueToken(context, { kind: 'guest', userId: guest.id });
    },
    { access: 'open' },
  );
};

const requireApiKey = ({ headers }: SandboxRequest): void => {
  if (!headers['x-api-key']) throw accessDenied();
};
