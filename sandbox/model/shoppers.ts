import { randomBytes, randomInt, scryptSync, timingSafeEqual } from 'node:crypto';

import { badRequest, PlatformError } from '../errors.ts';
import type { Region, SandboxContext } from '../types.ts';
import { createBag } from './bags.ts';
import { readSettings } from './settings.ts';
import { createWishlist } from './wishlists.ts';

export interface Guest {
  id: number;
  /** Clients tell a guest from a member by it when they report who shops. */
  isGuest: true;
  ip: string;
  countryCode: Region;
  expiryDate: string;
  bagId: string;
  wishlistId: string;
}

export interface Member {
  id: number;
  email: string;
  firstName: string;
  lastName: string;
  name: string;
  phoneNumber: string;
  countryCode: Region;
  receiveNewsletters: boolean;
  bagId: string;
  wishlistId: string;
  createdDate: string;
  /** Salt and hash. It never leaves the platform. */
  secret: string;
}

/**
 * After a reset the ids start at another number, because apps may still use a shopper of the old state, whose id must
 * not belong to somebody else.
 */
const nextUserId = ({ store }: SandboxContext): number =>
  store.nextId('user', randomInt(10_000_000, 90_000_000));

const guests = ({ store }: SandboxContext) => store.collection<Guest>('guests');
const members = ({ store }: SandboxContext) => store.collection<Member>('members');

export const createGuest = (context: SandboxContext, ip: string, countryCode: Region): Guest => {
  const id = nextUserId(context);
  const lifetime = readSettings(context).guestMinutes * 60_000;
  return guests(context).put(id, {
    id,
    isGuest: true,
    ip,
    countryCode,
    expiryDate: new Date(context.now().getTime() + lifetime).toISOString(),
    bagId: createBag(context, id),
    wishlistId: createWishlist(context, id),
  });
};

export const findGuest = (context: SandboxContext, id: number): Guest | undefined => guests(context).get(id);

/** A guest whose time has not run out. */
export const findLivingGuest = (context: SandboxContext, id: number): Guest | undefined => {
  const guest = findGuest(context, id);
  return guest && new Date(guest.expiryDate) > context.now() ? guest : undefined;
};

type NewMember = Pick<Member, 'email' | 'firstName' | 'lastName' | 'countryCode'> &
  Partial<Pick<Member, 'name' | 'phoneNumber' | 'receiveNewsletters'>>;

export const createMember = (context: SandboxContext, member: NewMember, password: string): Member => {
  refuseTakenEmail(context, member.email);
  const id = nextUserId(context);
  return members(context).put(id, {
    id,
    email: member.email,
    firstName: member.firstName,
    lastName: member.lastName,
    name: member.name || `${member.firstName} ${member.lastName}`.trim(),
    phoneNumber: member.phoneNumber ?? '',
    countryCode: member.countryCode,
    receiveNewsletters: member.receiveNewsletters ?? false,
    bagId: createBag(context, id),
    wishlistId: createWishlist(context, id),
    createdDate: context.now().toISOString(),
    secret: hashPassword(password),
  });
};

export const findMember = (context: SandboxContext, id: number): Member | undefined =>
  members(context).get(id);

export const findMemberByEmail = (context: SandboxContext, email: string): Member | undefined =>
  members(context)
    .all()
    .find(member => member.email.toLowerCase() === email.trim().toLowerCase());

export const changeMember = (
  context: SandboxContext,
  id: number,
  changes: Partial<Pick<Member, 'email' | 'firstName' | 'lastName' | 'name' | 'phoneNumber'>>,
): Member => {
  if (changes.email) refuseTakenEmail(context, changes.email, id);
  return members(context).put(id, { ...(members(context).get(id) as Member), ...changes });
};

export const changePassword = (context: SandboxContext, id: number, password: string): void => {
  members(context).put(id, { ...(members(context).get(id) as Member), secret: hashPassword(password) });
};

export const isPasswordOf = (member: Member, password: string): boolean => {
  const [salt = '', hash = ''] = member.secret.split(':');
  return timingSafeEqual(Buffer.from(hash, 'hex'), scryptSync(password, salt, HASH_LENGTH));
};

/** What the platform tells of a member. */
export const memberProfile = ({ secret: _secret, ...profile }: Member) => ({ ...profile, isGuest: false });

const refuseTakenEmail = (context: SandboxContext, email: string, ownId?: number): void => {
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) throw badRequest('Please enter a valid email address.');
  const owner = findMemberByEmail(context, email);
  if (owner && owner.id !== ownId) {
    throw new PlatformError(409, 409, 'An account with this email address already exists.');
  }
};

const HASH_LENGTH = 32;

const hashPassword = (password: string): string => {
  const salt = randomBytes(16).toString('hex');
  return `${salt}:${scryptSync(password, salt, HASH_LENGTH).toString('hex')}`;
};
