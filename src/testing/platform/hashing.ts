import { createHash } from 'node:crypto';

const digest = (algorithm: string) => async (text: string) =>
  createHash(algorithm).update(text).digest('hex');

export const sha1 = digest('sha1');
export const sha256 = digest('sha256');
