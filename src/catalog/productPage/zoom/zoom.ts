/** How a picture is looked at: how much larger, and how far moved, in points. */
export type View = { scale: number; x: number; y: number };

/** From the middle of the picture's area. */
type Point = { x: number; y: number };

type Area = { width: number; height: number };

/** The area in which the picture is seen, and how large the picture is at its resting scale. */
export type Frame = { area: Area; picture: Area };

export const RESTING_VIEW: View = { scale: 1, x: 0, y: 0 };

const LARGEST = 4;
/** Smaller zooms are treated as accidental. */
const SMALLEST_ZOOM = 1.05;

const clamp = (value: number, limit: number) => Math.max(-limit, Math.min(limit, value));

/** Keeps the picture's edges from being pulled into its area, and a smaller picture in the middle. */
export function keepInside({ scale, x, y }: View, { area, picture }: Frame): View {
  const getSpare = (side: keyof Area) => Math.max(picture[side] * scale - area[side], 0) / 2;
  return { scale, x: clamp(x, getSpare('width')), y: clamp(y, getSpare('height')) };
}

/** Enlarges by the factor, so that what lies at the point stays there. */
export function zoomAt(view: View, factor: number, point: Point, frame: Frame): View {
  const scale = Math.max(1, Math.min(view.scale * factor, LARGEST));
  const change = scale / view.scale;
  const move = (offset: number, at: number) => at - (at - offset) * change;
  return keepInside({ scale, x: move(view.x, point.x), y: move(view.y, point.y) }, frame);
}

export const isAtRest = ({ scale }: View) => scale < SMALLEST_ZOOM;
