import { Image } from 'react-native';
import type { ImageSourcePropType } from 'react-native';

/** Renders a picture, packaged or remote. */
export const Picture = Image;

/** Loads a remote picture before it is rendered. Packaged ones don't need it. */
export function preparePicture(source: ImageSourcePropType): void {
  if (typeof source === 'object' && 'uri' in source && source.uri)
    void Image.prefetch(source.uri).catch(() => undefined);
}

/** Whether the picture is in the phone's cache, so that it can be shown without waiting. */
export async function isPictureCached(uri: string): Promise<boolean> {
  const found = await Image.queryCache([uri]);
  return Object.keys(found).length > 0;
}
