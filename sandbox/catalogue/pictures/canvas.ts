import { darker, lighter, luminance } from './color.ts';

export type Point = readonly [x: number, y: number, corner?: 'corner'];

/** Points, or the same as a text: "120,300 160,280! 200,300", where "!" marks a corner. */
export type Outline = string | readonly Point[];

export const pointsOf = (outline: Outline): readonly Point[] =>
  typeof outline === 'string'
    ? Array.from(outline.matchAll(/(-?[\d.]+),(-?[\d.]+)(!?)/g), ([, x, y, corner]) =>
        corner ? ([Number(x), Number(y), 'corner'] as const) : ([Number(x), Number(y)] as const),
      )
    : outline;

/** A smooth line through the points; it breaks at those marked as corners. */
export const line = (outline: Outline, closed = false): string => {
  const points = pointsOf(outline);
  const count = points.length;
  const at = (index: number): Point =>
    closed ? points[(index + count) % count]! : points[Math.min(Math.max(index, 0), count - 1)]!;
  const tangent = (index: number): [number, number] => {
    if (at(index)[2]) return [0, 0];
    const [before, after] = [at(index - 1), at(index + 1)];
    return [(after[0] - before[0]) / 6, (after[1] - before[1]) / 6];
  };
  const parts = [`M${round(at(0)[0])} ${round(at(0)[1])}`];
  for (let index = 0; index < (closed ? count : count - 1); index += 1) {
    const [from, to] = [at(index), at(index + 1)];
    const [out, into] = [tangent(index), tangent(index + 1)];
    parts.push(
      `C${[from[0] + out[0], from[1] + out[1], to[0] - into[0], to[1] - into[1], to[0], to[1]].map(round).join(' ')}`,
    );
  }
  return parts.join('') + (closed ? 'Z' : '');
};

export const shape = (outline: Outline): string => line(outline, true);

const round = (value: number): number => Math.round(value * 10) / 10;

interface PanelStyle {
  /** Distance of a seam from the panel's edge; none when absent. */
  stitch?: number;
  /** The panel lies on top of what is below it and throws a narrow shadow there. */
  raised?: boolean;
  /** A fill other than the plain colour, such as a pattern. */
  fill?: string;
  seam?: string;
}

/** Unique in the process, so that one canvas can hold another. */
let definitionCount = 0;

/** Collects the shapes of one picture and the definitions that they refer to. */
export class Canvas {
  readonly #definitions: string[] = [];
  readonly #shadows: string[] = [];
  readonly #shapes: string[] = [];

  add(...shapes: string[]): this {
    this.#shapes.push(...shapes);
    return this;
  }

  define(make: (id: string) => string): string {
    definitionCount = (definitionCount + 1) % Number.MAX_SAFE_INTEGER;
    const id = `d${definitionCount.toString(36)}`;
    this.#definitions.push(make(id));
    return `url(#${id})`;
  }

  /** Everything that `draw` adds is cut off at the path. */
  clipped(path: string, draw: () => void): this {
    const clip = this.define(id => `<clipPath id="${id}"><path d="${path}"/></clipPath>`);
    this.add(`<g clip-path="${clip}">`);
    draw();
    return this.add('</g>');
  }

  /** Everything that `draw` adds is moved, scaled or turned. */
  placed(transform: string, draw: () => void): this {
    this.add(`<g transform="${transform}">`);
    draw();
    return this.add('</g>');
  }

  /** Puts a whole drawing into this one, with or without its shadow on the ground. */
  embed(other: Canvas, transform: string, withShadow = true): this {
    this.#definitions.push(...other.#definitions);
    return this.placed(transform, () => this.add(...(withShadow ? other.#shadows : []), ...other.#shapes));
  }

  /** Light and shade along a line: "0:+.4 1:-.3" goes from 40 % white to 30 % black. */
  shading(from: Point, to: Point, stops: string): string {
    const tags = Array.from(stops.matchAll(/([\d.]+):([+-])([\d.]+)/g), ([, offset, sign, strength]) =>
      stopTag(Number(offset), sign === '+' ? '#fff' : '#000', Number(strength)),
    );
    const [x1, y1, x2, y2] = [from[0], from[1], to[0], to[1]];
    return this.define(
      id =>
        `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">` +
        `${tags.join('')}</linearGradient>`,
    );
  }

  /** A soft round spot that fades to nothing. */
  glow(
    x: number,
    y: number,
    radiusX: number,
    radiusY: number,
    color: string,
    opacity: number,
    turn = 0,
  ): this {
    return this.add(this.#spot(x, y, radiusX, radiusY, color, opacity, turn));
  }

  /** What the thing throws on the ground it stands on. */
  shadow(x: number, y: number, radiusX: number, radiusY: number, opacity: number): this {
    this.#shadows.push(this.#spot(x, y, radiusX, radiusY, '#17181d', opacity, 0));
    return this;
  }

  #spot(
    x: number,
    y: number,
    radiusX: number,
    radiusY: number,
    color: string,
    opacity: number,
    turn: number,
  ): string {
    const fill = this.define(
      id =>
        `<radialGradient id="${id}">${stopTag(0, color, opacity)}${stopTag(0.5, color, opacity * 0.55)}` +
        `${stopTag(1, color, 0)}</radialGradient>`,
    );
    const transform = turn ? ` transform="rotate(${turn} ${x} ${y})"` : '';
    return `<ellipse cx="${x}" cy="${y}" rx="${radiusX}" ry="${radiusY}" fill="${fill}"${transform}/>`;
  }

  /** A knitted or meshed fill: small dots of a second tone on the colour. */
  mesh(color: string, dot: string, size = 9): string {
    const half = size / 2;
    const hole = (x: number, y: number): string =>
      `<ellipse cx="${x}" cy="${y}" rx="${size * 0.24}" ry="${size * 0.17}" fill="${dot}"/>`;
    return this.define(
      id =>
        `<pattern id="${id}" width="${size}" height="${size}" patternUnits="userSpaceOnUse" patternTransform="rotate(12)">` +
        `<rect width="${size}" height="${size}" fill="${color}"/>${hole(half / 2, half / 2)}${hole(half * 1.5, half * 1.5)}</pattern>`,
    );
  }

  fill(path: string, color: string, opacity = 1, transform = ''): this {
    const more =
      (opacity < 1 ? ` fill-opacity="${opacity}"` : '') + (transform && ` transform="${transform}"`);
    return this.add(`<path d="${path}" fill="${color}"${more}/>`);
  }

  stroke(path: string, color: string, width: number, opacity = 1, more = ''): this {
    return this.add(
      `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-opacity="${opacity}" ` +
        `stroke-linecap="round" stroke-linejoin="round"${more && ` ${more}`}/>`,
    );
  }

  /** A round cord with its shadow. */
  cord(path: string, color: string, width: number): this {
    return this.stroke(path, '#000', width + 2.5, 0.17, 'transform="translate(3 3)"')
      .stroke(path, darker(color, 0.35), width + 2)
      .stroke(path, color, width);
  }

  /** A flat strap with darker edges. */
  strap(path: string, color: string, width: number): this {
    return this.stroke(path, darker(color, 0.4), width + 4).stroke(path, color, width);
  }

  /** One cut piece of material: its shadow on the layer below, its edges and its seam. */
  panel(path: string, color: string, style: PanelStyle = {}): this {
    const dark = luminance(color) < 0.25;
    const seam = style.seam ?? (dark ? lighter(color, 0.35) : darker(color, 0.32));
    if (style.raised) {
      this.fill(path, '#000', 0.13, 'translate(0 4)').fill(path, '#000', 0.16, 'translate(0 2)');
    }
    this.fill(path, style.fill ?? color);
    this.clipped(path, () => {
      this.stroke(path, '#fff', 5, dark ? 0.14 : 0.35);
      if (style.stitch) this.seam(path, seam, style.stitch, style.fill ?? color);
    });
    return this.stroke(path, darker(color, 0.55), 1.3, dark ? 0.7 : 0.38);
  }

  /** A row of stitches inside the edge of a panel, drawn as a dashed rim whose outer part is covered again. */
  seam(path: string, color: string, distance: number, cover: string): this {
    const dashed = (width: number, ink: string, dashes: string): string =>
      `<path d="${path}" fill="none" stroke="${ink}" stroke-width="${width}" stroke-linejoin="round"${dashes}/>`;
    return this.add(
      dashed(distance * 2 + 4, color, ' stroke-opacity=".8" stroke-dasharray="8 4"'),
      dashed(distance * 2, cover, ''),
    );
  }

  /** The part of the drawing within the frame. */
  toSvg([x, y, width, height]: Frame): string {
    return (
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${x} ${y} ${width} ${height}" width="${width}" height="${height}">` +
      `<defs>${this.#definitions.join('')}</defs>${this.#shadows.join('')}${this.#shapes.join('')}</svg>`
    );
  }
}

export type Frame = readonly [x: number, y: number, width: number, height: number];

const stopTag = (offset: number, color: string, opacity: number): string =>
  `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`;
