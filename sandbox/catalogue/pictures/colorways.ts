import { darker, lighter, luminance, mix } from './color.ts';
import type { GarmentColors } from './garment.ts';
import type { ShoeColors } from './sneaker.ts';

/** How a product's colours are spread over its parts. */
export type Scheme = 'tonal' | 'contrast' | 'panels' | 'mono';

export interface Colorway {
  base: string;
  second: string;
  accent: string;
}

const PAPER = '#f6f3ec';
const GUM = '#b98a58';

export const shoeColors = ({ base, second, accent }: Colorway, scheme: Scheme): ShoeColors => {
  const soft = luminance(base) > 0.6 ? darker(base, 0.1) : lighter(base, 0.13);
  switch (scheme) {
    case 'mono':
      return {
        upper: base,
        overlay: soft,
        toe: soft,
        accent: soft,
        lining: darker(base, 0.1),
        tongue: base,
        lace: lighter(base, 0.08),
        midsole: base,
        outsole: darker(base, 0.22),
      };
    case 'tonal':
      return {
        upper: base,
        overlay: soft,
        toe: soft,
        accent,
        lining: second,
        tongue: base,
        lace: second,
        midsole: PAPER,
        outsole: luminance(base) > 0.6 ? GUM : darker(base, 0.12),
      };
    case 'panels':
      return {
        upper: mix(second, PAPER, 0.35),
        overlay: base,
        toe: base,
        accent,
        lining: base,
        tongue: mix(second, PAPER, 0.5),
        lace: PAPER,
        midsole: PAPER,
        outsole: base,
      };
    case 'contrast':
      return {
        upper: base,
        overlay: second,
        toe: base,
        accent,
        lining: accent,
        tongue: second,
        lace: PAPER,
        midsole: mix(PAPER, second, 0.18),
        outsole: accent,
      };
  }
};

export const garmentColors = (colorway: Colorway, scheme: Scheme): GarmentColors => {
  const cloths = clothsOf(colorway, scheme);
  // prints need two inks that both show on the cloth
  return {
    ...cloths,
    print: cloths.trim === cloths.main ? mix(cloths.accent, cloths.main, 0.45) : cloths.trim,
  };
};

const clothsOf = ({ base, second, accent }: Colorway, scheme: Scheme): Omit<GarmentColors, 'print'> => {
  switch (scheme) {
    case 'mono':
      return {
        main: base,
        second: base,
        accent: luminance(base) > 0.55 ? darker(base, 0.28) : lighter(base, 0.26),
        trim: base,
      };
    case 'tonal':
      return { main: base, second: base, accent, trim: base };
    case 'panels':
      return { main: base, second, accent, trim: second };
    case 'contrast':
      return { main: base, second: base, accent: second, trim: accent };
  }
};
