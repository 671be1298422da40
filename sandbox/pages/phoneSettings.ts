import { LOCAL_PATHS } from '../../config/localPlatform.ts';
import type { Router } from '../router.ts';
import { Reply } from '../router.ts';
import { html, page, shopHeader } from './layout.ts';

/** What a phone has in its settings for the app. The browser keeps it, where the app reads it. */
export const registerPhoneSettings = (root: Router): void => {
  root.get(LOCAL_PATHS.phoneSettings, () =>
    Reply.html(
      page({
        title: 'Settings',
        body: html`${shopHeader('Settings')}
          <main>
            <label class="row">Allow notifications <input type="checkbox" /></label>
            <p class="quiet">Close this page to go back to the shop.</p>
          </main>`,
        style: `
          .row { display: flex; align-items: center; justify-content: space-between; font-size: 16px; }
          .row input { width: 24px; height: 24px; margin: 0; appearance: auto; accent-color: var(--red); }`,
        script: `
          const box = document.querySelector('input');
          box.checked = localStorage.getItem('areNotificationsAllowed') === 'true';
          box.addEventListener('change', () => localStorage.setItem('areNotificationsAllowed', box.checked));`,
      }),
    ),
  );
};
