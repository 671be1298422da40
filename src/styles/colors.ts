/** The colours of the app. Components take them by name. */
export const RegularColors = {
  black: 'rgb(0, 0, 0)',
  black19s: 'rgb(19, 19, 19)',
  black19s10: 'rgba(19, 19, 19, 0.1)',
  black50: 'rgba(0, 0, 0, 0.5)',
  black50s: 'rgb(50, 50, 50)',
  black75: 'rgba(0, 0, 0, 0.75)',
  bloodRed: 'rgb(208, 2, 27)',
  gray101s: 'rgb(101, 101, 101)',
  gray162s: 'rgb(162, 162, 162)',
  gray196s: 'rgb(196, 196, 196)',
  gray204s: 'rgb(204, 204, 204)',
  gray227s: 'rgb(227, 227, 227)',
  gray239s: 'rgb(239, 239, 239)',
  hyperlink: 'rgb(0, 122, 255)',
  loyaltyPrimary: 'rgb(191, 144, 94)',
  navBorder: '#A7A7AA',
  paleGrey: 'rgb(237, 239, 240)',
  red: 'rgb(164, 29, 35)',
  red50: 'rgba(164, 29, 35, 0.5)',
  sharpRed: 'rgba(255, 0, 0, 1)',
  steel: 'rgb(137, 139, 142)',
  steel30: 'rgba(137, 139, 142, 0.3)',
  steel50: 'rgba(137, 139, 142, 0.5)',
  transparent: 'transparent',
  white: 'rgb(255, 255, 255)',
  white128s: 'rgb(128, 128, 128)',
  white238s: 'rgb(238, 238, 238)',
  white250s: 'rgb(250, 250, 250)',
  white70: 'rgba(250, 250, 250, 0.70)',
  white248s: 'rgb(248, 248, 248)',
} as const;

type RegularColorName = keyof typeof RegularColors;

/** Only plain opaque colours have a disabled variant. */
type ColorWithVariant = {
  [Name in RegularColorName]: (typeof RegularColors)[Name] extends `rgb(${string}` ? Name : never;
}[RegularColorName];

export type ColorName = RegularColorName | `disabled${Capitalize<ColorWithVariant>}`;

/** The name under which the disabled variant of a colour would stand; not every colour has one. */
export const createSingleDisabledColor = (name: string) =>
  `disabled${name.charAt(0).toUpperCase()}${name.slice(1)}`;

/** A translucent variant of every colour written as `rgb(...)`. */
export function createDisabledColors(
  colors: Readonly<Record<string, string>>,
  opacity = 0.7,
): Record<string, string> {
  const variants: Record<string, string> = {};
  for (const [name, value] of Object.entries(colors)) {
    const components = /rgb\(([^)]*)\)/.exec(value)?.[1];
    if (components) variants[createSingleDisabledColor(name)] = `rgba(${components}, ${opacity})`;
  }
  return variants;
}

export const Colors = { ...RegularColors, ...createDisabledColors(RegularColors) } as Readonly<
  Record<ColorName, string>
>;

/** The value of a colour that may have no entry, such as a disabled variant or a text from outside. */
export const findColor = (name: string): string | undefined =>
  Object.hasOwn(Colors, name) ? Colors[name as ColorName] : undefined;
