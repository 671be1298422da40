import type { SyntheticEvent } from 'react';
import { StyleSheet } from 'react-native';
import type { ImageProps, ImageSourcePropType, ImageStyle } from 'react-native';
import { unstable_createElement as createElement } from 'react-native-web';

type Source = { uri?: string; width?: number; height?: number };

/** Packaged pictures have three resolutions. The bundler returns the address of the smallest. */
const SCALE = Math.min(Math.ceil(window.devicePixelRatio), 3);
const sharpen = (uri: string) => (SCALE > 1 ? uri.replace(/\.png$/, `@${SCALE}x.png`) : uri);

const FITS: Partial<Record<string, string>> = { contain: 'contain', stretch: 'fill', center: 'scale-down' };
const MASK_SIZES: Partial<Record<string, string>> = { cover: 'cover', stretch: '100% 100%' };

/** Only packaged pictures have a `width`, by which they are recognised. */
function readSource(source: ImageProps['source']) {
  const { uri = '', width, height } = (Array.isArray(source) ? source[0] : (source ?? {})) as Source;
  return { uri, src: width === undefined ? uri : sharpen(uri), size: { width, height } };
}

/** Loads a picture before it is rendered. */
export function preparePicture(source: ImageSourcePropType): void {
  new Image().src = readSource(source).src;
}

type ImageEvent = SyntheticEvent<HTMLImageElement>;

/** A browser doesn't tell what its cache holds. */
export const isPictureCached = () => Promise.resolve(false);

/**
 * Renders a packaged or remote picture in a single element, because lists contain many of them. A tinted picture is a
 * coloured element with the picture as its mask.
 */
export function Picture(props: ImageProps) {
  const { source, resizeMode, style, onLoad, onError, accessibilityLabel, id, nativeID, testID } = props;
  const { src, size } = readSource(source);
  const flatStyle = StyleSheet.flatten(style as ImageStyle) ?? {};
  const mode = resizeMode ?? flatStyle.resizeMode ?? 'cover';
  const identity = { id: id ?? nativeID, testID, 'aria-hidden': props['aria-hidden'] };
  const box = [styles.picture, size, style, styles.phoneOnly];

  if (flatStyle.tintColor) {
    const mask = `url("${src}") center / ${MASK_SIZES[mode] ?? 'contain'} no-repeat`;
    return createElement('div', {
      ...identity,
      'aria-label': accessibilityLabel,
      role: accessibilityLabel ? 'img' : undefined,
      style: [styles.inText, box, { backgroundColor: flatStyle.tintColor, mask }],
    });
  }
  return createElement('img', {
    ...identity,
    alt: accessibilityLabel ?? '',
    decoding: 'async',
    draggable: false,
    onError: (event: ImageEvent) => {
      // Hides the browser's icon for broken pictures.
      event.currentTarget.style.visibility = 'hidden';
      onError?.(event as never);
    },
    onLoad: (event: ImageEvent) => {
      event.currentTarget.style.visibility = '';
      onLoad?.(event as never);
    },
    src: src || undefined,
    style: [box, { objectFit: FITS[mode] ?? 'cover' }],
  });
}

const styles = StyleSheet.create({
  /** Keeps a tinted picture within the line of the text that it's part of. */
  inText: { display: 'inline-block', verticalAlign: 'middle' } as unknown as ImageStyle,
  picture: { flexShrink: 0 },
  /** Entries that a browser doesn't know. */
  phoneOnly: { tintColor: null, resizeMode: null } as unknown as ImageStyle,
});
