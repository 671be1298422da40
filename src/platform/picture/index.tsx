import { Image } from 'react-native';

/** Draws a picture, packaged or remote. */
export const Picture = Image;

/** Whether the phone holds the picture of this address, so that it can be shown without waiting. */
export async function isPictureCached(uri: string): Promise<boolean> {
  const found = await Image.queryCache([uri]);
  return Object.keys(found).length > 0;
}
