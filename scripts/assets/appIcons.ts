import { BLACK, BRIGHT_RED, WHITE, icon, place } from './picture.ts';
import type { Picture } from './picture.ts';
import { signIcons } from './icons/signs.ts';
import { shoppingIcons } from './icons/shopping.ts';
import { tabIcons } from './icons/tabs.ts';
import { EMBLEM, emblem } from './wordMark.ts';

const centred = (size: number, width: number, drawing: string) => {
  const scale = width / EMBLEM.width;
  return place(drawing, (size - width) / 2, (size - EMBLEM.height * scale) / 2, scale);
};

const ground = (size: number) => `<rect width="${size}" height="${size}" fill="${BLACK}"/>`;

/** Android cuts an adaptive icon to a shape that always holds the middle three fifths. */
const ADAPTIVE = 432;
const adaptive = (name: string, drawing: string) =>
  icon(name, ADAPTIVE, ADAPTIVE, centred(ADAPTIVE, 204, drawing));

/** Pictures for the phone's own screens, named in the app's configuration: one size each. */
export const phoneIcons = [
  icon('icon', 1024, 1024, ground(1024), centred(1024, 640, emblem(WHITE, BRIGHT_RED))),
  adaptive('adaptiveForeground', emblem(WHITE, BRIGHT_RED)),
  icon('adaptiveBackground', ADAPTIVE, ADAPTIVE, ground(ADAPTIVE)),
  adaptive('adaptiveMonochrome', emblem(WHITE)),
  icon('splashEmblem', 512, 316, place(emblem(BLACK, BRIGHT_RED), 0, 0, 4)),
  icon('notification', 96, 96, centred(96, 88, emblem(WHITE))),
  icon('favicon', 48, 48, ground(48), centred(48, 36, emblem(WHITE, BRIGHT_RED))),
];

const ACTIONS = { bag: 'bag', shop: 'tabNavShoe', account: 'tabNavAccount', search: 'blackSearch' };

/** The icon of that name, scaled into the middle of a square. */
const within = (size: number, iconName: string, share: number) => {
  const drawn = [...shoppingIcons, ...signIcons, ...tabIcons].find(({ name }) => name === iconName);
  if (!drawn) throw new Error(`No drawing for the icon ${iconName}`);
  const scale = (size * share) / 22;
  return place(drawn.body, (size - drawn.width * scale) / 2, (size - drawn.height * scale) / 2, scale);
};

const actions = (prefix: string, size: number, share: number): Picture[] =>
  Object.entries(ACTIONS).map(([name, iconName]) =>
    icon(`${prefix}/${name}`, size, size, within(size, iconName, share)),
  );

/** The entries of the menu on the home screen's icon: a template of 35 points for iOS, a foreground for Android. */
export const iosActionIcons = actions('quickActions/ios', 35, 0.75);
export const androidActionIcons = actions('quickActions/android', 216, 0.4);
