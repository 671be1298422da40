import { BLACK, WHITE, solid } from '../picture.ts';
import type { Picture } from '../picture.ts';
import { wordMark } from '../wordMark.ts';

const SHOE =
  'M2 5h6.4l3.2 5.2 2.6 1.3 5.3 1.2c1.5.4 2.5 1.6 2.5 3.1V18H2z';

export const brandIcons: Picture[] = [
  { name: 'logo', width: 719 / 3, height: 79 / 3, body: solid(wordMark(719 / 3, 79 / 3)) },
  { name: 'logoLarge', width: 120, height: 46, body: solid(wordMark(120, 46)) },
  { name: 'bootsplashLogo', file: 'bootsplash_logo', width: 238, height: 42, body: solid(wordMark(238, 42)) },
  { name: 'mkPlaceholder', width: 160, height: 160, body: `<g transform="translate(40 45) scale(3.3)">${solid(SHOE, '#e3e3e3')}</g>` },
  { name: 'tabNavShoe', width: 22, height: 22, body: `<path d="${SHOE}" fill="none" stroke="${BLACK}" stroke-width="1.5"/>` },
  { name: 'tabNavShoeFilled', width: 22, height: 22, body: solid(SHOE) },
  { name: 'whiteShoe', width: 22, height: 22, body: solid(SHOE, WHITE) },
  { name: 'whoopsError', width: 120, height: 120, body: `<g transform="translate(20 25) scale(3.6)">${solid(SHOE, '#a2a2a2')}</g>` },
  { name: 'cnShippingAccent', width: 375, height: 8, body: stripes() },
];

function stripes() {
  const parts: string[] = [];
  for (let x = -8, i = 0; x < 383; x += 16, i++) {
    parts.push(`<path d="M${x + 6} 0h10l-6 8h-10z" fill="${i % 2 ? '#131313' : '#a41d23'}"/>`);
  }
  return parts.join('');
}
