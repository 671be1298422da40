import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';

import { createSitePlayer } from './sitePlayer';
import type { SiteVideoProps } from './types';
import { usePlayInSight } from './usePlayInSight';

const GREETING_INTERVAL = 500;
const LOAD_TIMEOUT = 15000;

/**
 * Connects to the video site's player in a frame that the caller renders. Returns the handler for the frame's messages.
 */
export function useSitePlayer(props: SiteVideoProps, post: (message: string) => void) {
  const [isReady, setIsReady] = useState(false);
  const owner = useRef({ ...props, post });
  useEffect(() => {
    owner.current = { ...props, post };
  });
  // eslint-disable-next-line react-hooks/refs -- the player speaks later, not while this is drawn
  const [player] = useState(() =>
    createSitePlayer(message => owner.current.post(message), {
      onReady: () => setIsReady(true),
      onStateChange: (state, time) => owner.current.onStateChange(state, time),
    }),
  );

  const tellReady = useEffectEvent(() => props.onReady());
  const tellError = useEffectEvent(() => props.onError());
  useEffect(() => {
    if (isReady) {
      tellReady();
      return;
    }
    const greeting = setInterval(player.greet, GREETING_INTERVAL);
    const patience = setTimeout(() => tellError(), LOAD_TIMEOUT);
    return () => {
      clearInterval(greeting);
      clearTimeout(patience);
    };
  }, [isReady, player]);

  useImperativeHandle(props.ref, () => ({ seekTo: player.seekTo }), [player]);
  usePlayInSight(player, { autoplay: props.autoplay, canPlay: isReady && props.isInSight });
  return player.receive;
}
