const face = (family: string, weight: string, source: string, more = 'font-display: swap') =>
  `@font-face { font-family: "${family}"; font-weight: ${weight}; src: ${source}; ${more}; }`;

const file = (address: string) => `url("${address}") format("woff2")`;

const FALLBACK = 'Proxima Nova Fallback';
const LOCAL = 'local("Arial"), local("Roboto"), local("Helvetica Neue")';
const LOCAL_BOLD = 'local("Arial Bold"), local("Roboto Bold"), local("Helvetica Neue Bold")';

/** Free fonts, registered under the names of the fonts in the shop's designs. */
const FACES = [
  face('Proxima Nova', '400', file(require('@/assets/fonts/Figtree-Regular.woff2'))),
  face('Proxima Nova', '600 700', file(require('@/assets/fonts/Figtree-Bold.woff2'))),
  face('URWClassico-Regular', '400 700', file(require('@/assets/fonts/Newsreader-Regular.woff2'))),
  face('URWClassico-Bold', '400 700', file(require('@/assets/fonts/Newsreader-Bold.woff2'))),
  // Scaled to the width of the real fonts, so that texts don't move when those have loaded.
  face(FALLBACK, '400', LOCAL, 'size-adjust: 99%; ascent-override: 96%; descent-override: 25%'),
  face(FALLBACK, '600 700', LOCAL_BOLD, 'size-adjust: 96%; ascent-override: 99%; descent-override: 26%'),
];

/** Starts loading the font that every screen needs; texts are drawn in the fallback until then. */
export async function registerFonts(): Promise<void> {
  const rules = document.createElement('style');
  rules.textContent = FACES.join('\n');
  document.head.append(rules);
  for (const weight of [400, 700]) document.fonts.load(`${weight} 16px "Proxima Nova"`).catch(() => {});
}

export const withFallback = (family: string) => `${family},${FALLBACK},System`;

/** Loads a font before the first text that needs it. */
export const prepareFont = (family: string) =>
  void document.fonts.load(`16px ${family}`).catch(() => undefined);
