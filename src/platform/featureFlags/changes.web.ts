import { onLocalEvent } from '@/platform/localEvents';

/** In a browser the local platform tells when somebody has switched a flag. */
export const watchForChanges = (onChange: () => void): void => void onLocalEvent('flags', onChange);
