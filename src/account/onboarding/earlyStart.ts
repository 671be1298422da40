import { create } from 'zustand';

/** The first slide needs no answer of the platform: a new shopper sees it before the shop behind it is open. */
export const useWelcome = create(() => ({ isShown: false, isStartPressed: false }));

export const beginWelcome = () => useWelcome.setState({ isShown: true });

export const pressStart = () => useWelcome.setState({ isStartPressed: true });

/** Returns whether the shopper has pressed "GET STARTED" meanwhile. */
export function endWelcome(): boolean {
  const { isStartPressed } = useWelcome.getState();
  useWelcome.setState({ isShown: false, isStartPressed: false });
  return isStartPressed;
}
