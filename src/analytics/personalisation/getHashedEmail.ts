import { sha256 } from '@/platform/hashing';

/** The form in which the personalisation service gets to know an e-mail address. */
export const getHashedEmail = (email: string): Promise<string> => sha256(email);
