import { addEntry, readEntry } from './webDatabase';

export type Sealed = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer };

const ALGORITHM = 'AES-GCM';

let key: Promise<CryptoKey> | undefined;

/**
 * The key is stored as non-extractable: scripts can use it, but not read it. Two tabs that start at once agree on one
 * key.
 */
function getKey(): Promise<CryptoKey> {
  key ??= (async () =>
    (await readEntry<CryptoKey>('keys', ALGORITHM)) ??
    addEntry(
      'keys',
      ALGORITHM,
      await crypto.subtle.generateKey({ name: ALGORITHM, length: 256 }, false, ['encrypt', 'decrypt']),
    ))();
  key.catch(() => (key = undefined));
  return key;
}

export async function encrypt(text: string): Promise<Sealed> {
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const data = await crypto.subtle.encrypt(
    { name: ALGORITHM, iv },
    await getKey(),
    new TextEncoder().encode(text),
  );
  return { iv, data };
}

export async function decrypt({ iv, data }: Sealed): Promise<string> {
  return new TextDecoder().decode(await crypto.subtle.decrypt({ name: ALGORITHM, iv }, await getKey(), data));
}
