import { quoteForScript } from '@/utils/quoteForScript';

/** Fills in the look-up of the track-order page and sends it. */
export const getTrackOrderJavascriptInjector = (email: string, orderNumber: string) => `
(() => {
  const find = name => document.getElementById('guest-order-form-' + name);
  const [orderField, emailField, button] = ['order-id', 'email', 'submit-button'].map(find);
  if (!orderField || !emailField || !button) return;
  const fillIn = (field, text) => {
    // The page may watch the field through a setter of its own, which would take this for an old value.
    const { set } = Object.getOwnPropertyDescriptor(Object.getPrototypeOf(field), 'value');
    set.call(field, text);
    field.dispatchEvent(new Event('input', { bubbles: true }));
  };
  fillIn(orderField, ${quoteForScript(orderNumber)});
  fillIn(emailField, ${quoteForScript(email)});
  button.click();
})();
true;`;
