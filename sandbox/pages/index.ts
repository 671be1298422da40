import type { Router } from '../router.ts';
import type { SandboxContext } from '../types.ts';
import { registerCardForm } from './cardForm.ts';
import { registerPhoneSettings } from './phoneSettings.ts';
import { registerProviderPages } from './provider.ts';
import { registerShopWeb } from './shopWeb.ts';

/** The web pages around the platform, one file each. */
export const PAGES: ((root: Router, context: SandboxContext) => void)[] = [
  registerCardForm,
  registerPhoneSettings,
  registerProviderPages,
  registerShopWeb,
];
