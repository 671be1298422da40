import { useEffect, useState } from 'react';

import { afterNextPicture } from './afterNextPicture';

/** Whether the frame of a new screen, its header, has been drawn. It answers the tap that opened the screen. */
export function useIsFrameDrawn(hasFrame: boolean): boolean {
  const [isDrawn, setIsDrawn] = useState(!hasFrame);
  useEffect(() => (isDrawn ? undefined : afterNextPicture(() => setIsDrawn(true))), [isDrawn]);
  return isDrawn;
}
