import type { Frame } from './types';

const WIDEST_PHONE = 500;
const DESKTOP_FRAME = { width: 414, height: 896 };

const page = document.documentElement;
const onPhone = page.clientWidth <= WIDEST_PHONE;

/**
 * The area that the app is drawn in, read once: a phone's whole window, or a phone-sized part of a desktop's.
 */
export const frame: Frame = onPhone
  ? { width: page.clientWidth, height: page.clientHeight }
  : { width: DESKTOP_FRAME.width, height: Math.min(page.clientHeight, DESKTOP_FRAME.height) };

/** The area as it is now. */
export const readFrame = (): Frame => ({
  width: document.body.clientWidth,
  height: document.body.clientHeight,
});

/**
 * The page's body is the frame. A transformed body also holds everything that is placed against the window,
 * so modal windows stay inside the frame without knowing of it.
 *
 * It is clipped, since a browser would scroll what is hidden: to a field in a window that is still sliding in.
 *
 * The navigation's stack gives the body the height of a touch screen's window. That is right on a phone only: a desktop's
 * frame has the stronger selector.
 */
const frameRules = `
  html { background: ${onPhone ? '#fff' : '#e3e3e3'}; overflow: hidden; }
  ${onPhone ? 'body' : 'html > body'} {
    background: #fff;
    height: ${onPhone ? '100%' : `min(100%, ${frame.height}px)`};
    margin: 0 auto;
    overflow: hidden;
    overflow: clip;
    position: relative;
    transform: translate(0);
    width: ${frame.width}px;
  }
  ${onPhone ? '' : 'html { align-items: center; display: flex; }'}
`;

/**
 * Shown to people who move with the keyboard only. Inside the element, where no parent can cut it off, and once more in
 * front of the pictures that it holds.
 */
const focusRules = `
  :focus { outline: none; }
  :focus-visible, button:focus-visible::after { outline: 2px solid rgb(0, 122, 255); outline-offset: -2px; }
  button:focus-visible::after { content: ''; inset: 0; pointer-events: none; position: absolute; z-index: 1; }
  input:focus-visible, textarea:focus-visible { outline: 1px solid rgb(19, 19, 19); outline-offset: -1px; }
`;

/** A text that can be pressed dims as other touchables do by themselves. */
const pressRules = `
  [dir=auto]:is([role=button], [role=link]):not([aria-disabled=true]):active { opacity: 0.7; }
`;

const rules = document.createElement('style');
rules.textContent = frameRules + focusRules + pressRules;
document.head.append(rules);

// The blank chooses a radio button of the browser's own. Those of the app are pressed by Enter alone otherwise.
document.addEventListener('keydown', event => {
  const target = event.target as HTMLElement;
  if (event.key !== ' ' || target.getAttribute('role') !== 'radio') return;
  event.preventDefault();
  target.click();
});
