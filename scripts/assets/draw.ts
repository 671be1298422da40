/** Draws every picture of the app and writes the tables that name them: `node scripts/assets/draw.ts`. */
import { mkdir, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { icons, images } from './pictures.ts';
import type { Picture } from './picture.ts';
import { render } from './render.ts';

const assets = join(import.meta.dirname, '../../src/assets');

const writeTable = async (table: string, folder: string, pictures: Picture[]) => {
  const entries = pictures.map(({ name, file }) => `  ${name}: require('./${folder}/${file ?? name}.png'),`);
  const type = table.replace(/s$/, 'Name');
  const source = `import type { ImageSourcePropType } from 'react-native';

/** Written by scripts/assets/draw.ts. */
const files = {
${entries.join('\n')}
};

export type ${type} = keyof typeof files;

export const ${table}: Record<${type}, ImageSourcePropType> = files;
`;
  await writeFile(join(assets, `${folder}.ts`), source);
};

for (const [table, folder, pictures] of [
  ['Icons', 'icons', icons],
  ['Images', 'images', images],
] as const) {
  await rm(join(assets, folder), { recursive: true, force: true });
  await mkdir(join(assets, folder), { recursive: true });
  await Promise.all(pictures.map(picture => render(picture, join(assets, folder))));
  await writeTable(table, folder, pictures);
}
