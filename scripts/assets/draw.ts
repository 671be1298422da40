/** Draws every picture of the app and writes the tables that name them: `node scripts/assets/draw.ts`. */
import { mkdir, rm, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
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

const writePictures = async (folder: string, pictures: Picture[]) => {
  const files = (await Promise.all(pictures.map(render))).flat();
  await rm(join(assets, folder), { recursive: true, force: true });
  for (const { file, png } of files) {
    await mkdir(dirname(join(assets, folder, file)), { recursive: true });
    await writeFile(join(assets, folder, file), png);
  }
};

await writePictures('icons', icons);
await writeTable('Icons', 'icons', icons);
await writePictures('images', images);
await writeTable('Images', 'images', images);
