import { useState } from 'react';
import type { ImageProps } from 'react-native';

import { Picture } from '@/platform/picture';
import { getImageSource } from '@/styles/records';

interface Props extends Omit<ImageProps, 'source' | 'onError'> {
  /** "" when there is none. */
  address: string;
}

/** A picture that is there at once. One that can't be had leaves its place empty, without a browser's mark. */
export function ContentPicture({ address, ...rest }: Props) {
  const [failedAddress, setFailedAddress] = useState('');
  if (address === failedAddress) return null;
  return <Picture {...rest} onError={() => setFailedAddress(address)} source={getImageSource(address)} />;
}
