import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ImageProps, ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';
import { AnimatableImage } from '@/animations/animatables';
import { Icons } from '@/assets/icons';
import { isPictureCached } from '@/platform/picture';

interface GracefulImageProps extends Omit<ImageProps, 'style'> {
  placeholder?: ImageSourcePropType;
  /** Off: nothing stands in while the picture loads. */
  useLoadingPlaceholder?: boolean;
  /** Laid over the placeholder's style. */
  loadingStyle?: StyleProp<ImageStyle>;
  style?: StyleProp<ImageStyle>;
}

/** In browsers packaged pictures have an address too, but without a scheme. */
function getRemoteAddress(source: GracefulImageProps['source']): string | undefined {
  if (typeof source !== 'object' || source === null || !('uri' in source)) return undefined;
  return source.uri && /^[a-z]+:/i.test(source.uri) ? source.uri : undefined;
}

const TRANSITION = ['opacity', 'scale'] as const;

/** How long, in ms, a picture that failed rests before it is asked for again. The pause doubles with every failure. */
const FIRST_PAUSE = 2000;
const MOST_RETRIES = 6;

/** The addresses of pictures that have been shown. They don't fade in once more. */
const shown = new Set<string>();

/** A remote picture that fades in over its placeholder once it is there. */
export function GracefulImage({
  source,
  placeholder = Icons.mkPlaceholder,
  useLoadingPlaceholder = true,
  loadingStyle,
  style,
  onLoad,
  onError,
  ...rest
}: GracefulImageProps) {
  const address = getRemoteAddress(source);
  const [isLoaded, setIsLoaded] = useState(() => address !== undefined && shown.has(address));
  const [retries, setRetries] = useState(0);

  useEffect(() => {
    if (!address) return;
    isPictureCached(address)
      .then(isCached => isCached && setIsLoaded(true))
      .catch(() => {}); // Then the picture's own report counts.
  }, [address]);

  const picture = (
    <AnimatableImage
      key={retries}
      {...rest}
      defaultSource={useLoadingPlaceholder ? undefined : placeholder}
      // One that was shown before may be gone.
      onError={event => {
        if (address) shown.delete(address);
        setIsLoaded(false);
        if (address && retries < MOST_RETRIES) {
          setTimeout(() => setRetries(retries + 1), FIRST_PAUSE * 2 ** retries);
        }
        onError?.(event);
      }}
      onLoad={event => {
        if (address) {
          shown.add(address);
          setIsLoaded(true);
        }
        onLoad?.(event);
      }}
      source={source}
      style={[isLoaded ? styles.shown : styles.hidden, style]}
      transition={TRANSITION}
    />
  );
  if (!useLoadingPlaceholder) return picture;
  return (
    <>
      <AnimatableImage
        resizeMode="contain"
        source={placeholder}
        style={[style, styles.placeholder, isLoaded ? styles.hidden : styles.shown, loadingStyle]}
        transition={TRANSITION}
      />
      {picture}
    </>
  );
}

const styles = StyleSheet.create({
  hidden: { opacity: 0, transform: [{ scale: 0.1 }] },
  shown: { opacity: 1, transform: [{ scale: 1 }] },
  placeholder: { alignSelf: 'center', position: 'absolute' },
});
