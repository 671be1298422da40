import type { Colorway } from '../pictures/colorways.ts';

/** A colour of the colour filter and the catalogue's record of it. */
interface ColorFamily {
  /** 1 to 16: the value of the colour filter. */
  value: number;
  id: number;
  name: string;
}

const FAMILY_RECORDS: readonly [name: string, id: number][] = [
  ['BLACK', 112495],
  ['WHITE', 112496],
  ['GREY', 112497],
  ['NEUTRALS', 112498],
  ['BROWN', 112499],
  ['GREEN', 112501],
  ['BLUE', 112503],
  ['RED', 112505],
  ['PINK', 112507],
  ['YELLOW', 112529],
  ['METALLIC', 112531],
  ['MULTICOLOUR', 112533],
  ['GOLD', 112535],
  ['SILVER', 112537],
  ['PURPLE', 112539],
  ['ORANGE', 112541],
];

export const COLOR_FAMILIES: readonly ColorFamily[] = FAMILY_RECORDS.map(([name, id], index) => ({
  value: index + 1,
  id,
  name,
}));

export type FamilyName =
  | 'BLACK'
  | 'WHITE'
  | 'GREY'
  | 'NEUTRALS'
  | 'BROWN'
  | 'GREEN'
  | 'BLUE'
  | 'RED'
  | 'PINK'
  | 'YELLOW'
  | 'METALLIC'
  | 'MULTICOLOUR'
  | 'GOLD'
  | 'SILVER'
  | 'PURPLE'
  | 'ORANGE';

export const familyOf = (name: FamilyName): ColorFamily =>
  COLOR_FAMILIES.find(family => family.name === name)!;

export interface NamedColorway extends Colorway {
  nickname: string;
  family: FamilyName;
  secondary?: FamilyName;
}

const way = (
  nickname: string,
  family: FamilyName,
  base: string,
  second: string,
  accent: string,
  secondary?: FamilyName,
): NamedColorway => ({ nickname, family, base, second, accent, ...(secondary && { secondary }) });

/** The colourways that the models of the catalogue come in. */
export const COLORWAYS: readonly NamedColorway[] = [
  way('Night Shift', 'BLACK', '#26282c', '#3b3e44', '#d9d4c7'),
  way('Black Cherry', 'BLACK', '#2a2528', '#e9e4da', '#a3243b', 'RED'),
  way('Carbon Lime', 'BLACK', '#2b2d2f', '#55595c', '#b9d13a', 'GREEN'),
  way('Ink', 'BLACK', '#1f2126', '#ece8df', '#3d5a99', 'BLUE'),
  way('Panda Milk', 'BLACK', '#232427', '#f3f0e8', '#232427', 'WHITE'),
  way('Chalk', 'WHITE', '#f3f1ea', '#dcd8cd', '#2c3e57', 'BLUE'),
  way('First Snow', 'WHITE', '#f5f4f0', '#e4e3de', '#aeb4b8', 'GREY'),
  way('Milk and Moss', 'WHITE', '#f4f1e7', '#dfe3d6', '#4d6b4a', 'GREEN'),
  way('Gallery White', 'WHITE', '#f4f2ee', '#e8e2d6', '#c44a32', 'RED'),
  way('Wolf Fog', 'GREY', '#8e949a', '#d5d8da', '#33373c', 'BLACK'),
  way('Concrete', 'GREY', '#a7a9a6', '#dedcd5', '#d9682f', 'ORANGE'),
  way('Graphite', 'GREY', '#5c6167', '#c9ccce', '#e8e4da', 'WHITE'),
  way('Soft Steel', 'GREY', '#b4bac0', '#eceded', '#4a6c8f', 'BLUE'),
  way('Oat', 'NEUTRALS', '#dccdb2', '#f1eadb', '#8a6f4d', 'BROWN'),
  way('Sand Dune', 'NEUTRALS', '#cbb793', '#ece3cf', '#5b6b52', 'GREEN'),
  way('Bone', 'NEUTRALS', '#e6dcc8', '#f4eee1', '#3a3733', 'BLACK'),
  way('Linen', 'NEUTRALS', '#d8cab4', '#efe7d8', '#b0543a', 'RED'),
  way('Cocoa', 'BROWN', '#6d4c3b', '#d9c6ac', '#e9e0cf', 'NEUTRALS'),
  way('Walnut', 'BROWN', '#85603f', '#e5d7bf', '#2f3a34', 'GREEN'),
  way('Baroque Brown', 'BROWN', '#4e382e', '#b58a5e', '#eadfca'),
  way('Pine', 'GREEN', '#2f5a45', '#eae5d6', '#d4a43d', 'YELLOW'),
  way('Sage', 'GREEN', '#93a789', '#eceade', '#4a5d49', 'WHITE'),
  way('Moss Agate', 'GREEN', '#5d6d43', '#d8d6c0', '#2b2e29', 'BLACK'),
  way('Court Green', 'GREEN', '#21784f', '#f2efe6', '#f2efe6', 'WHITE'),
  way('Harbor', 'BLUE', '#34548a', '#e9e5da', '#e0a83c', 'YELLOW'),
  way('Midnight', 'BLUE', '#24304d', '#dfe1e0', '#b7c0cc', 'GREY'),
  way('University Sky', 'BLUE', '#86b2d6', '#f2f1ec', '#2d4667', 'WHITE'),
  way('Cobalt', 'BLUE', '#2653b8', '#eeece5', '#1f2126', 'BLACK'),
  way('Brick', 'RED', '#a9412f', '#ece2d2', '#2a2a2c', 'BLACK'),
  way('Varsity Red', 'RED', '#c0202f', '#f3f0e9', '#1f2023', 'WHITE'),
  way('Cherry Cola', 'RED', '#74202b', '#e7d9c7', '#d9a441'),
  way('Blush', 'PINK', '#e8b9b6', '#f6ece6', '#a5525b', 'WHITE'),
  way('Rose Clay', 'PINK', '#cf8e8a', '#f1e4da', '#5b3a3c'),
  way('Sherbet', 'PINK', '#f2a9b8', '#fbeee2', '#f09a4b', 'ORANGE'),
  way('Butter', 'YELLOW', '#f0d987', '#faf4df', '#8b7a42', 'WHITE'),
  way('Mustard', 'YELLOW', '#d7a62f', '#efe8d5', '#2e3a55', 'BLUE'),
  way('Gunmetal', 'METALLIC', '#6f757c', '#a9afb5', '#dfe3e6', 'SILVER'),
  way('Prism', 'MULTICOLOUR', '#3f6fb5', '#f0c64a', '#d24c3e', 'RED'),
  way('Carnival', 'MULTICOLOUR', '#e1583e', '#3c9a8f', '#f2c14a', 'GREEN'),
  way('Old Gold', 'GOLD', '#c39b4e', '#efe5cd', '#3a3024', 'BLACK'),
  way('Liquid Silver', 'SILVER', '#c3c8cd', '#eef0f1', '#6b737b', 'GREY'),
  way('Lilac Haze', 'PURPLE', '#b7a4cf', '#f1edf2', '#5d4a80', 'WHITE'),
  way('Court Plum', 'PURPLE', '#5b3a72', '#ece6ea', '#d7a62f', 'YELLOW'),
  way('Apricot', 'ORANGE', '#eda06b', '#f8ecdd', '#7c4a33'),
  way('Tangerine', 'ORANGE', '#e0692c', '#f2ede3', '#26304a', 'BLUE'),
];

export const colorwayNamed = (nickname: string): NamedColorway => {
  const found = COLORWAYS.find(colorway => colorway.nickname === nickname);
  if (!found) throw new Error(`There is no colourway "${nickname}".`);
  return found;
};
