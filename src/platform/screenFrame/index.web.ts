import { useEffect, useState } from 'react';

/** A page in the background draws nothing. */
const LONGEST_WAIT = 100;

/** Runs when the picture under way has been drawn. Returns a function that calls it off. */
function afterNextPicture(run: () => void) {
  const timer = setTimeout(run, LONGEST_WAIT);
  const request = requestAnimationFrame(() => {
    clearTimeout(timer);
    channel.port1.onmessage = run;
    channel.port2.postMessage(undefined);
  });
  const channel = new MessageChannel();
  return () => {
    clearTimeout(timer);
    cancelAnimationFrame(request);
    channel.port1.close();
  };
}

/** Whether the frame of a new screen, its header, has been drawn. It answers the tap that opened the screen. */
export function useIsFrameDrawn(hasFrame: boolean): boolean {
  const [isDrawn, setIsDrawn] = useState(!hasFrame);
  useEffect(() => (isDrawn ? undefined : afterNextPicture(() => setIsDrawn(true))), [isDrawn]);
  return isDrawn;
}
