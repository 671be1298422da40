import { badRequest, notFound } from '../errors.ts';
import { requiredSecret, requiredText, textIn } from '../input.ts';
import { joinLoyalty } from '../model/loyalty.ts';
import { takeOverOrders } from '../model/orders.ts';
import type { Member } from '../model/shoppers.ts';
import {
  changeMember,
  changePassword,
  createGuest,
  createMember,
  findMember,
  isPasswordOf,
  memberProfile,
} from '../model/shoppers.ts';
import { isRegion } from '../regions.ts';
import type { Router, SandboxRequest } from '../router.ts';
import type { Region, SandboxContext } from '../types.ts';

/** Guests, members and their profiles. */
export const registerUsers = (router: Router, context: SandboxContext): void => {
  router.post('/account/v1/guestusers', ({ body }) =>
    createGuest(context, textIn(body, 'ip'), countryIn(body)),
  );

  router.post('/account/v1/users', ({ body, caller }) => {
    const member = createMember(
      context,
      {
        email: requiredText(body, 'email'),
        firstName: textIn(body, 'firstName'),
        lastName: textIn(body, 'lastName'),
        name: textIn(body, 'name'),
        countryCode: countryIn(body),
        receiveNewsletters: body['receiveNewsletters'] === true,
      },
      requiredSecret(body, 'password'),
    );
    joinLoyalty(context, member.id);
    if (caller?.kind === 'guest') takeOverOrders(context, caller.userId, member);
    return memberProfile(member);
  });

  router.get('/account/v1/users/me', request => memberProfile(callingMember(context, request)), {
    access: 'member',
  });

  router.patch(
    '/api/legacy/v1/users/:id',
    request => {
      const member = callingMember(context, request, request.params.id);
      requirePassword(member, request.body['currentPassword']);
      const given = ['email', 'firstName', 'lastName', 'name', 'phoneNumber'].flatMap(field =>
        request.body[field] === undefined ? [] : [[field, textIn(request.body, field)]],
      );
      return memberProfile(changeMember(context, member.id, Object.fromEntries(given)));
    },
    { access: 'member' },
  );

  router.post(
    '/api/legacy/v1/account/password/change',
    request => {
      const member = callingMember(context, request, request.body['userId']);
      requirePassword(member, request.body['oldPassword']);
      changePassword(context, member.id, requiredSecret(request.body, 'newPassword'));
      return { success: true };
    },
    { access: 'member' },
  );

  // The answer does not tell whether the address has an account.
  router.post('/legacy/v1/account/password/recover', ({ body }) => {
    requiredText(body, 'username');
    return { success: true };
  });
};

/** The member who calls; a member can name no other one. */
export const callingMember = (context: SandboxContext, { caller }: SandboxRequest, id?: unknown): Member => {
  const member = caller?.kind === 'member' ? findMember(context, caller.userId) : undefined;
  if (!member || (id !== undefined && String(id) !== String(member.id))) throw notFound('The user');
  return member;
};

const requirePassword = (member: Member, password: unknown): void => {
  if (typeof password !== 'string' || !isPasswordOf(member, password)) {
    throw badRequest('The current password is not correct.');
  }
};

const countryIn = (body: Record<string, unknown>): Region => {
  const code = textIn(body, 'countryCode').toUpperCase();
  if (!isRegion(code)) throw badRequest('The shop does not sell to this country.');
  return code;
};
