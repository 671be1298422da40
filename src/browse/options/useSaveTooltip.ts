import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';

/** Long enough for the screen to have slid in. */
const OPENS_AFTER = 550;
const CLOSES_AFTER = 5000;

/** A hint is shown once at most, and never where the search is saved already. */
type Phase = 'waiting' | 'open' | 'over' | 'never';

/** When the hint to save a search shows. */
export function useSaveTooltip(isWanted: boolean, isSearchSaved: boolean) {
  const isFocused = useIsFocused();
  const [phase, setPhase] = useState<Phase>(isSearchSaved ? 'never' : 'waiting');
  const isOffered = isWanted && phase === 'waiting';
  const isOpen = phase === 'open';

  useEffect(() => {
    if (!isOffered || !isFocused) return;
    const timer = setTimeout(() => setPhase('open'), OPENS_AFTER);
    return () => clearTimeout(timer);
  }, [isOffered, isFocused]);

  const close = useCallback(() => setPhase('over'), []);
  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(close, CLOSES_AFTER);
    return () => clearTimeout(timer);
  }, [isOpen, close]);

  return { isOffered: isOffered || isOpen, isOpen, hasBeenSeen: isOpen || phase === 'over', close };
}
