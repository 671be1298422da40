import { onLocalEvent } from '@/platform/localEvents';

/** In a browser the local platform sends an event when a flag is changed. */
export const watchForChanges = (onChange: () => void): void => void onLocalEvent('flags', onChange);
