import { drawBackpack, drawTote, drawWaistBag } from './bags.ts';
import { drawBottom, type BottomKind } from './bottoms.ts';
import { Canvas, type Frame } from './canvas.ts';
import { garmentColors, shoeColors, type Colorway, type Scheme } from './colorways.ts';
import type { GarmentDesign } from './garment.ts';
import { drawBeanie, drawCap } from './headwear.ts';
import { boot, courtHigh, midCage, midShine, midTop } from './highShoes.ts';
import { drawJacket } from './jackets.ts';
import { canvasLow, courtLow, skateLow } from './lowShoes.ts';
import type { Print } from './prints.ts';
import { chunkyRunner, knitRunner, runner } from './runningShoes.ts';
import { drawClog, drawSlide } from './sandals.ts';
import { drawBottle, drawGlasses, drawSocks } from './smallGoods.ts';
import { drawSide, type Silhouette } from './sneaker.ts';
import { drawBack, drawTop } from './sneakerViews.ts';
import { drawHoodie, drawSweatshirt, drawTee } from './tops.ts';

const SNEAKERS = {
  courtLow,
  skateLow,
  canvasLow,
  runner,
  knitRunner,
  chunkyRunner,
  courtHigh,
  midTop,
  midCage,
  midShine,
  boot,
} satisfies Record<string, Silhouette>;

type SneakerName = keyof typeof SNEAKERS;
export type DrawingName = SneakerName | 'slide' | 'clog' | keyof typeof GARMENTS;

/** Everything that a product's pictures are drawn from. */
export interface Design {
  drawing: DrawingName;
  colors: Colorway;
  scheme: Scheme;
  print: Print;
}

/** The picture at a place of the product's series, from 1. */
export const drawView = (design: Design, view: number): string => {
  const { drawing } = design;
  if (drawing === 'slide' || drawing === 'clog') return sandalView(design, view);
  return drawing in SNEAKERS ? sneakerView(design, drawing as SneakerName, view) : garmentView(design, view);
};

/** The product as its first picture shows it, to be placed in a larger scene. */
export const drawProduct = ({ drawing, colors, scheme, print }: Design): Canvas => {
  if (drawing === 'slide') return drawSlide(shoeColors(colors, scheme));
  if (drawing === 'clog') return drawClog(shoeColors(colors, scheme));
  if (drawing in SNEAKERS) return drawSide(SNEAKERS[drawing as SneakerName], shoeColors(colors, scheme));
  return GARMENTS[drawing as keyof typeof GARMENTS]({ colors: garmentColors(colors, scheme), print });
};

const GARMENTS = {
  tee: drawTee,
  sweatshirt: drawSweatshirt,
  hoodie: drawHoodie,
  puffer: (design: GarmentDesign) => drawJacket(design, 'puffer'),
  varsity: (design: GarmentDesign) => drawJacket(design, 'varsity'),
  shell: (design: GarmentDesign) => drawJacket(design, 'shell'),
  ...(Object.fromEntries(
    (['sweatpants', 'cargo', 'track', 'shorts'] as const).map(kind => [
      kind,
      (design: GarmentDesign) => drawBottom(design, kind),
    ]),
  ) as Record<BottomKind, (design: GarmentDesign) => Canvas>),
  cap: drawCap,
  beanie: drawBeanie,
  backpack: drawBackpack,
  waistBag: drawWaistBag,
  tote: drawTote,
  socks: drawSocks,
  bottle: drawBottle,
  glasses: drawGlasses,
} satisfies Record<string, (design: GarmentDesign) => Canvas>;

/** Frames are five by three; low shoes sit in the middle of theirs. */
const LOW: Frame = [52, 46, 906, 543.6];
const HIGH: Frame = [40, -4, 930, 558];
const WHOLE: Frame = [0, 0, 1000, 600];
const GARMENT: Frame = [25, 15, 950, 570];
const SHORTS: Frame = [125, -10, 750, 450];

const HIGH_SHOES: readonly DrawingName[] = ['courtHigh', 'boot', 'midTop', 'midCage', 'midShine'];
const COLLAR_HEIGHTS: Partial<Record<SneakerName, number>> = {
  courtHigh: 420,
  boot: 440,
  midTop: 366,
  midCage: 366,
  midShine: 366,
};

const mirror = (canvas: Canvas): Canvas => new Canvas().embed(canvas, 'translate(1010 0) scale(-1 1)');

const sneakerView = (design: Design, name: SneakerName, view: number): string => {
  const colors = shoeColors(design.colors, design.scheme);
  const frame = HIGH_SHOES.includes(name) ? HIGH : LOW;
  if (view === 3) return mirror(drawSide(SNEAKERS[name], colors)).toSvg(frame);
  if (view === 4) return drawTop(colors).toSvg(WHOLE);
  if (view === 5) return drawBack(colors, COLLAR_HEIGHTS[name] ?? 284).toSvg(WHOLE);
  return drawSide(SNEAKERS[name], colors).toSvg(view === 6 ? [440, 250, 500, 300] : frame);
};

const sandalView = (design: Design, view: number): string => {
  const frame: Frame = design.drawing === 'slide' ? [52, 130, 906, 543.6] : [52, 104, 906, 543.6];
  const canvas = drawProduct(design);
  if (view === 3) return mirror(canvas).toSvg(frame);
  if (view === 4) {
    const pair = new Canvas().embed(drawProduct(design), 'translate(130 -40) scale(.8)');
    return pair.embed(canvas, 'translate(10 110) scale(.84)').toSvg(WHOLE);
  }
  if (view === 5) return canvas.toSvg([90, 250, 500, 300]);
  return canvas.toSvg(view === 6 ? [420, 240, 500, 300] : frame);
};

/** Close looks at clothes: the neck or the waist, the hem, the sleeve. */
const CLOTHES_DETAILS: readonly Frame[] = [
  [290, 40, 420, 252],
  [290, 300, 420, 252],
  [440, 150, 400, 240],
];

/** What is small needs one close look. */
const ACCESSORY_DETAILS: Partial<Record<DrawingName, Frame>> = {
  cap: [340, 200, 380, 228],
  beanie: [330, 336, 340, 204],
  backpack: [330, 306, 340, 204],
  waistBag: [300, 304, 400, 240],
  tote: [330, 250, 340, 204],
  socks: [270, 30, 380, 228],
  bottle: [370, 30, 260, 156],
  glasses: [480, 170, 400, 240],
};

/** How many pictures there are of a product. */
export const viewCountOf = (drawing: DrawingName): number => (drawing in ACCESSORY_DETAILS ? 4 : 6);

const garmentView = (design: Design, view: number): string => {
  const draw = GARMENTS[design.drawing as keyof typeof GARMENTS];
  const colors = garmentColors(design.colors, design.scheme);
  const detail = ACCESSORY_DETAILS[design.drawing] ?? CLOTHES_DETAILS[view - 4];
  const whole = design.drawing === 'shorts' ? SHORTS : GARMENT;
  return draw({ colors, print: design.print, back: view === 3 }).toSvg(view > 3 && detail ? detail : whole);
};
