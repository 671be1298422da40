export const getDimensionsFromAspectRatio = (wanted: { aspectRatio: number; desiredWidth: number }) => ({
  width: wanted.desiredWidth,
  height: wanted.desiredWidth / wanted.aspectRatio,
});

type Span = { start: number; end: number };

export const isValueInclusivelyBetween = ({ value, start, end }: Span & { value: number }): boolean =>
  start <= value && value <= end;

export const areCoordinatesBetweenConstraints = (touch: {
  xValue: number;
  yValue: number;
  layoutConstraints: { pageX: Span; pageY: Span };
}): boolean =>
  isValueInclusivelyBetween({ value: touch.xValue, ...touch.layoutConstraints.pageX }) &&
  isValueInclusivelyBetween({ value: touch.yValue, ...touch.layoutConstraints.pageY });

/** A key that resets a form. */
export const randomGen = (): number => Math.floor(Math.random() * 10_000_000);
