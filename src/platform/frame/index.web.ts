import { useSyncExternalStore } from 'react';

import { scrollFromOutside } from './scrollFromOutside';
import type { Frame } from './types';

const WIDEST_PHONE = 500;
const DESKTOP_FRAME = { width: 414, height: 896 };

/** With less height the bars leave no room for the page between them. A lower window, as of an enlarged page, scrolls. */
const LOWEST = 320;

const page = document.documentElement;
const shortSide = Math.min(screen.width, screen.height);
const longSide = Math.max(screen.width, screen.height);
const isUpright = page.clientWidth <= WIDEST_PHONE;
const isSideways = !isUpright && shortSide <= WIDEST_PHONE && matchMedia('(pointer: coarse)').matches;
const onPhone = isUpright || isSideways;

function chooseFrame(): Frame {
  const height = Math.max(page.clientHeight, LOWEST);
  if (isUpright) return { width: page.clientWidth, height };
  if (isSideways) return { width: shortSide, height: longSide };
  return { width: DESKTOP_FRAME.width, height: Math.min(height, DESKTOP_FRAME.height) };
}

/**
 * The area that the app is drawn in, read once: a phone's whole window, as it is when the phone is held upright, or a
 * phone-sized part of a desktop's.
 */
export const frame = chooseFrame();

/** The height that the area can grow to with its window. */
export const tallest = onPhone ? longSide : DESKTOP_FRAME.height;

/** The area as it is now. */
export const readFrame = (): Frame => ({
  width: document.body.clientWidth,
  height: document.body.clientHeight,
});

function onResize(listen: () => void) {
  addEventListener('resize', listen);
  return () => removeEventListener('resize', listen);
}

/** The height of the area as it is now. An open keyboard makes no difference. */
export const useFrameHeight = () => useSyncExternalStore(onResize, () => readFrame().height);

/**
 * The page's body is the frame. `transform` makes it the containing block of fixed elements, so modal windows stay
 * inside the frame. It is clipped, because a browser would scroll to a focused field in a window that is still sliding
 * in. The navigation library sets the body's height to that of the window, which is right on phones only: the desktop's
 * rule has a stronger selector.
 */
const frameRules = `
  html { background: ${onPhone ? '#fff' : '#e3e3e3'}; overflow: hidden; }
  ${onPhone ? 'body' : 'html > body'} {
    background: #fff;
    height: ${onPhone ? '100%' : `min(100%, ${tallest}px)`};
    margin: 0 auto;
    overflow: hidden;
    overflow: clip;
    position: relative;
    transform: translate(0);
    width: ${frame.width}px;
  }
  ${onPhone ? '' : 'html { align-items: center; display: flex; }'}
  @media (height < ${LOWEST}px) {
    html { align-items: flex-start; overflow-y: auto; }
    body { min-height: ${LOWEST}px; }
  }
`;

/**
 * The focus outline, only for those who move it by keys. A browser also shows it to those who typed into a field, as
 * on a phone, when the focus returns to a button. It is drawn inside the element, where no parent can clip it, and again
 * above pictures in the element.
 */
const focusRules = `
  :focus { outline: none; }
  :where(.by-keys) :focus-visible, :where(.by-keys) button:focus-visible::after { outline: 2px solid rgb(0, 122, 255); outline-offset: -2px; }
  button:focus-visible::after { content: ''; inset: 0; pointer-events: none; position: absolute; z-index: 1; }
  input:focus-visible, textarea:focus-visible { outline: 1px solid rgb(19, 19, 19); outline-offset: -1px; }
`;

/** With a system's high contrast, a browser would paint tinted icons in the colour of the background. */
const contrastRules = `
  body { forced-color-adjust: none; }
`;

/** Pressable texts dim like other touchables. */
const pressRules = `
  [dir=auto]:is([role=button], [role=link]):not([aria-disabled=true]):active { opacity: 0.7; }
`;

const rules = document.createElement('style');
rules.textContent = frameRules + focusRules + contrastRules + pressRules;
document.head.append(rules);

// Arrows move it from a field to its suggestions. Elsewhere they scroll.
const movesFocus = ({ key, target }: KeyboardEvent) =>
  key === 'Tab' || (/^Arrow(Up|Down)$/.test(key) && target instanceof HTMLInputElement);

document.addEventListener('keydown', event => movesFocus(event) && page.classList.add('by-keys'), true);
document.addEventListener('pointerdown', () => page.classList.remove('by-keys'), true);

// The space bar selects a browser's own radio buttons. Without this, the app's react only to Enter.
document.addEventListener('keydown', event => {
  const target = event.target as HTMLElement;
  if (event.key !== ' ' || target.getAttribute('role') !== 'radio') return;
  event.preventDefault();
  target.click();
});

// Whoever holds the Enter key down sends a form once, presses a button once, and takes nothing from the wheel it opens.
document.addEventListener(
  'keydown',
  event => {
    const isTypingLines = event.target instanceof HTMLTextAreaElement;
    if (event.key !== 'Enter' || !event.repeat || isTypingLines) return;
    event.preventDefault();
    event.stopPropagation();
  },
  true,
);

scrollFromOutside();
