/** A plain sneaker seen from the side, 200 wide and 100 high, toe to the right, without any maker's sign. */
export type SneakerColors = {
  upper: string;
  panel: string;
  sole: string;
  tread: string;
  lace: string;
  lining: string;
};

const SOLE =
  'M11 79C40 82 70 81 100 81C135 81 168 81 194 78C198 83 197 89 191 93C187 95 180 96 172 96H20C13 96 11 93 11 89Z';
const TREAD = 'M12 91C60 92 140 92 194 90C191 97 183 100 172 100H22C15 100 12 97 12 91Z';
const GUARD = 'M112 82C118 72 130 66 144 67C164 68 184 70 191 77C193 79 193 81 193 82Z';
const HOLES = [
  [147, 60],
  [154, 61],
  [161, 62.5],
].map(([x, y]) => `<circle cx="${x}" cy="${y}" r="1.1"/>`);

const foot = ({ sole, tread, lining }: SneakerColors) =>
  `<path d="${SOLE}" fill="${sole}"/><path d="${TREAD}" fill="${tread}"/><g fill="${lining}">${HOLES.join('')}</g>`;

const LOW = {
  lining: 'M28 29C42 23 62 22 75 17L68 36C56 50 36 48 28 29Z',
  tongue: 'M68 28C69 15 71 6 78 3C85 1 91 4 95 10L122 40C125 44 128 48 131 53L120 56L70 30Z',
  upper:
    'M14 82C12 70 8 52 12 31C17 26 27 26 31 32C37 42 52 45 62 37C69 31 71 22 76 15' +
    'L128 51C140 56 154 56 168 60C184 65 193 72 193 82Z',
  heel: 'M14 82C12 70 8 52 12 31C17 26 27 26 31 32C33 36 36 38 40 40C38 46 30 47 28 54C26 64 40 70 52 82Z',
  eyestay: 'M66 32C71 26 73 20 76 15L128 51C124 59 116 64 104 65C88 62 74 50 66 32Z',
  laces: 'M79 27L88 13M88.5 33.5L97.5 19.5M98 40L107 26M107.5 46.5L116.5 32.5M117 53L126 39',
};

/** The high one stands 40 above the box of the low one. */
const HIGH = {
  lining: 'M16 -14C30 -22 56 -24 74 -30L70 -4H22Z',
  tongue: 'M62 -20C63 -32 66 -38 73 -40C80 -41 85 -37 87 -31L122 40C125 44 128 48 131 53L118 56L66 -10Z',
  upper:
    'M14 82C12 70 10 50 14 30C16 14 12 0 13 -14C18 -19 25 -18 29 -13C38 -4 56 -6 64 -16L71 -26' +
    'L128 51C140 56 154 56 168 60C184 65 193 72 193 82Z',
  heel: 'M14 82C12 70 10 50 14 30L16 24C26 26 36 30 40 38C44 50 26 58 52 82Z',
  eyestay: 'M58 -11L71 -26L128 51C124 59 116 64 104 65C84 56 70 30 58 -11Z',
  laces:
    'M68 -8L81 -17M74 4L87 -5M80.5 16L94 7M88 27.5L101 18M97 38L109.5 28.5M106.5 48L118.5 38M117 56L127 46',
};

const draw = (cut: typeof LOW, colors: SneakerColors) =>
  [
    `<path d="${cut.lining}" fill="${colors.lining}"/>`,
    `<path d="${cut.tongue}${cut.upper}" fill="${colors.upper}"/>`,
    `<path d="${cut.heel}${GUARD}${cut.eyestay}" fill="${colors.panel}"/>`,
    `<path d="${cut.laces}" stroke="${colors.lace}" stroke-width="4" stroke-linecap="round" fill="none"/>`,
    foot(colors),
  ].join('');

export const sneaker = (colors: SneakerColors) => draw(LOW, colors);
export const highSneaker = (colors: SneakerColors) => draw(HIGH, colors);
