import { useEffect, useState } from 'react';

import { afterNextPicture } from './afterNextPicture';

/**
 * Whether the header of a new screen has been painted. It is painted first, as a quick response to the tap that opened
 * the screen.
 */
export function useIsFrameDrawn(hasFrame: boolean): boolean {
  const [isDrawn, setIsDrawn] = useState(!hasFrame);
  useEffect(() => (isDrawn ? undefined : afterNextPicture(() => setIsDrawn(true))), [isDrawn]);
  return isDrawn;
}
