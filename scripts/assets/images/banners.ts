import { BLACK, BRIGHT_RED, WHITE, icon, place } from '../picture.ts';
import { word } from '../lettering.ts';
import { highSneaker, sneaker } from '../sneaker.ts';
import { BLACK_SHOE, GRAY_SHOE, RED_SHOE, SHADE, rect, shape } from './props.ts';

const banner = (title: string, brand: string, ground: string, panel: string, ink: string, shoe: string) =>
  icon(
    title,
    192,
    115,
    rect(0, 0, 192, 115, ground),
    shape('M92 0H192V115H165Z', panel),
    word(brand, 96, 106, 13, ink),
    shoe,
  );

export const bannerImages = [
  banner('jordanCommonBanner', 'JORDAN', BLACK, '#2a2a2a', WHITE, place(highSneaker(RED_SHOE), 41, 31, 0.53)),
  banner('nikeCommonBanner', 'NIKE', BRIGHT_RED, '#b00016', WHITE, place(sneaker(BLACK_SHOE), 31, 14, 0.65)),
  banner('adidasCommonBanner', 'ADIDAS', SHADE, '#d4d4d4', BLACK, place(sneaker(GRAY_SHOE), 31, 14, 0.65)),
  banner('carouselJordan', 'JORDAN', BLACK, '#2a2a2a', WHITE, place(highSneaker(RED_SHOE), 41, 31, 0.53)),
  banner('carouselNike', 'NIKE', BRIGHT_RED, '#b00016', WHITE, place(sneaker(BLACK_SHOE), 31, 14, 0.65)),
  banner('carouselPalace', 'PALACE', SHADE, '#d4d4d4', BLACK, place(sneaker(GRAY_SHOE), 31, 14, 0.65)),
  banner('carouselSupreme', 'SUPREME', SHADE, '#d4d4d4', BLACK, place(sneaker(GRAY_SHOE), 31, 14, 0.65)),
  banner('carouselAdidasYeezy', 'ADIDAS YEEZY', SHADE, '#d4d4d4', BLACK, place(sneaker(GRAY_SHOE), 31, 14, 0.65)),
];
