import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';

/** Each gives the digest of a text in hexadecimal digits. A browser has them on secure pages only. */
export const sha256 = (text: string): Promise<string> =>
  digestStringAsync(CryptoDigestAlgorithm.SHA256, text);
export const sha1 = (text: string): Promise<string> => digestStringAsync(CryptoDigestAlgorithm.SHA1, text);
