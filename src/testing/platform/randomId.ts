import { randomUUID } from 'node:crypto';

export const createRandomId = (): string => randomUUID();
