import type { SandboxContext } from '../types.ts';

/** What a scenario may turn about the platform itself. */
interface PlatformSettings {
  /** How long a new guest lives. Apps renew a guest that has an hour or less to live. */
  guestMinutes: number;
  /** How long a token is good. */
  tokenSeconds: number;
  /** New guests and members find something in their bags. */
  fillNewBags: boolean;
}

const DEFAULTS: PlatformSettings = { guestMinutes: 30 * 24 * 60, tokenSeconds: 3600, fillNewBags: false };

const settings = ({ store }: SandboxContext) => store.collection<Partial<PlatformSettings>>('settings');

export const readSettings = (context: SandboxContext): PlatformSettings => ({
  ...DEFAULTS,
  ...settings(context).get('platform'),
});

export const changeSettings = (context: SandboxContext, changes: Partial<PlatformSettings>): void => {
  settings(context).put('platform', { ...settings(context).get('platform'), ...changes });
};
