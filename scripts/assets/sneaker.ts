/** A plain low sneaker seen from the side, 200 wide and 100 high, toe to the right, without any maker's sign. */
export type SneakerColors = {
  upper: string;
  panel: string;
  sole: string;
  tread: string;
  lace: string;
  lining: string;
};

const UPPER =
  'M14 82C12 70 8 52 12 31C17 26 27 26 31 32C37 42 52 45 62 37C69 31 71 22 76 15' +
  'L128 51C140 56 154 56 168 60C184 65 193 72 193 82Z';
const LINING = 'M29 29C42 23 62 22 75 17L66 36C54 46 37 43 29 29Z';
const TONGUE = 'M68 28C69 15 71 6 78 3C85 1 91 4 95 10L122 40C125 44 128 48 131 53L120 56L70 30Z';
const EYESTAY = 'M66 32C71 26 73 20 76 15L128 51C124 59 116 64 104 65C88 62 74 50 66 32Z';
const HEEL = 'M14 82C12 70 8 52 12 31C17 26 27 26 31 32C33 36 36 38 40 40C38 46 30 47 28 54C26 64 40 70 52 82Z';
const GUARD = 'M112 82C118 72 130 66 144 67C164 68 184 70 191 77C193 79 193 81 193 82Z';
const SOLE =
  'M11 79C40 82 70 81 100 81C135 81 168 81 194 78C198 83 197 89 191 93C187 95 180 96 172 96H20C13 96 11 93 11 89Z';
const TREAD = 'M12 91C60 92 140 92 194 90C191 97 183 100 172 100H22C15 100 12 97 12 91Z';
const LACES = 'M79 27L88 13M88.5 33.5L97.5 19.5M98 40L107 26M107.5 46.5L116.5 32.5M117 53L126 39';
const HOLES = [
  [147, 60],
  [154, 61],
  [161, 62.5],
].map(([x, y]) => `<circle cx="${x}" cy="${y}" r="1.1"/>`);

export const sneaker = ({ upper, panel, sole, tread, lace, lining }: SneakerColors) =>
  [
    `<path d="${LINING}" fill="${lining}"/>`,
    `<path d="${TONGUE}${UPPER}" fill="${upper}"/>`,
    `<path d="${HEEL}${GUARD}${EYESTAY}" fill="${panel}"/>`,
    `<path d="${LACES}" stroke="${lace}" stroke-width="4" stroke-linecap="round" fill="none"/>`,
    `<path d="${SOLE}" fill="${sole}"/>`,
    `<path d="${TREAD}" fill="${tread}"/>`,
    `<g fill="${lining}">${HOLES.join('')}</g>`,
  ].join('');
