import { useEffect, useEffectEvent, useRef } from 'react';

type Player = { play: () => void; pause: () => void; isPlaying: () => boolean };

/** Starts a player with `autoplay` when it becomes visible, and pauses it while it is out of sight. */
export function usePlayInSight(player: Player, options: { autoplay: boolean; canPlay: boolean }): void {
  const { autoplay, canPlay } = options;
  const shouldPlay = useRef(autoplay);

  const start = useEffectEvent(() => {
    if (shouldPlay.current) player.play();
  });
  const rest = useEffectEvent(() => {
    shouldPlay.current = player.isPlaying();
    player.pause();
  });
  useEffect(() => {
    if (!canPlay) return;
    start();
    return () => rest();
  }, [canPlay]);
}
