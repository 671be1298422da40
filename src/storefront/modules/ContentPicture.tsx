import { useState } from 'react';
import type { ImageProps } from 'react-native';

import { Picture } from '@/platform/picture';
import { getImageSource } from '@/styles/records';

interface Props extends Omit<ImageProps, 'source' | 'onError'> {
  /** "" when there is none. */
  address: string;
}

/** A picture without a fade-in. If it can't be loaded, its place stays empty. */
export function ContentPicture({ address, ...rest }: Props) {
  const [failedAddress, setFailedAddress] = useState('');
  if (address === failedAddress) return null;
  return <Picture {...rest} onError={() => setFailedAddress(address)} source={getImageSource(address)} />;
}
