import { BLACK, BRIGHT_RED, RED, WHITE, icon, place } from '../picture.ts';
import { word } from '../lettering.ts';
import type { SneakerColors } from '../sneaker.ts';
import { highSneaker, sneaker } from '../sneaker.ts';
import { BLACK_SHOE, GRAY_SHOE, RED_SHOE, heroGround, hoodie, shirt } from './props.ts';

const SIZE = { width: 192, height: 115 };

const ON_BLACK = { ground: BLACK, panel: '#2a2a2a', ink: WHITE };
const ON_RED = { ground: BRIGHT_RED, panel: RED, ink: WHITE };
const ON_GRAY = { ground: '#ececec', panel: '#dedede', ink: BLACK };

/** A brand's banner: its name in plain type under a piece of its kind, and no sign of its own. */
const banner = (title: string, brand: string, { ground, panel, ink }: typeof ON_BLACK, piece: string) =>
  icon(title, SIZE.width, SIZE.height, heroGround(SIZE, ground, panel), word(brand, 96, 104, 13, ink), piece);

const low = (colors: SneakerColors) => place(sneaker(colors), 31, 14, 0.65);
const high = (colors: SneakerColors) => place(highSneaker(colors), 41, 30, 0.53);
const garment = (drawing: string) => place(drawing, 56, 8, 0.5);

export const bannerImages = [
  banner('jordanCommonBanner', 'JORDAN', ON_BLACK, high({ ...RED_SHOE, tread: BRIGHT_RED })),
  banner('nikeCommonBanner', 'NIKE', ON_RED, low(BLACK_SHOE)),
  banner(
    'adidasCommonBanner',
    'ADIDAS',
    ON_GRAY,
    low({ ...RED_SHOE, panel: '#2b2b2b', lace: '#8b9093', tread: '#c79a6b' }),
  ),
  banner('carouselJordan', 'JORDAN', ON_BLACK, high({ ...RED_SHOE, tread: BRIGHT_RED })),
  banner('carouselNike', 'NIKE', ON_RED, low(BLACK_SHOE)),
  banner('carouselPalace', 'PALACE', ON_GRAY, garment(shirt(BLACK, '#3a3a3a'))),
  banner('carouselSupreme', 'SUPREME', ON_BLACK, garment(hoodie('#a9adaf', '#8d9193'))),
  banner('carouselAdidasYeezy', 'ADIDAS YEEZY', ON_GRAY, low(GRAY_SHOE)),
];
