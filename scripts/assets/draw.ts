/** Draws every picture of the app and writes the tables that name them: `npx node scripts/assets/draw.ts`. */
import { mkdir, readdir, rm, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { androidActionIcons, iosActionIcons, phoneIcons } from './appIcons.ts';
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

type File = Awaited<ReturnType<typeof render>>[number];

/** Writes the files and removes those of earlier runs that are no longer drawn. */
const fillFolder = async (folder: string, files: File[]) => {
  const target = join(assets, folder);
  for (const { file, png } of files) {
    await mkdir(dirname(join(target, file)), { recursive: true });
    await writeFile(join(target, file), png);
  }
  const drawn = new Set(files.map(({ file }) => join(target, file)));
  for (const entry of await readdir(target, { recursive: true, withFileTypes: true })) {
    const path = join(entry.parentPath, entry.name);
    if (entry.isFile() && !drawn.has(path)) await rm(path);
  }
};

const renderAll = async (pictures: Picture[], scales?: number[]) =>
  (await Promise.all(pictures.map(picture => render(picture, scales)))).flat();

await fillFolder('icons', await renderAll(icons));
await writeTable('Icons', 'icons', icons);
await fillFolder('images', await renderAll(images));
await writeTable('Images', 'images', images);
await fillFolder('app', [
  ...(await renderAll([...phoneIcons, ...androidActionIcons], [1])),
  ...(await renderAll(iosActionIcons)),
]);
