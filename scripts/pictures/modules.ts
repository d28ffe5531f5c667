/*
 * Builds the source text of the modules through which the app loads its pictures. writeModules
 * collects the results of three builders, each of which turns keys and files into one property per
 * line, with load making the require calls. The image module wraps its requires in functions, so
 * one runs when its function is called, whereas the other modules run theirs on import. Nothing is
 * written to disk here.
 */
import { dirname, relative } from 'node:path';
import { brandFiles, findFile, isDrawn, keyboard, kitPictures, noviceFolder, shareCovers } from './collect';
import { keysByFolder } from './keys';
import type { Picture } from './types';

type KeyAndFile = Pick<Picture, 'key' | 'file'>;

const notice = '// Written by `npm run pictures` from scripts/pictures: change it there.\n';

/** Pictures that code also imports by their own names. */
const ownNames = [
  'icon_public_loading',
  'iconHasBasket',
  'iconSupplyGoods',
  'batchListNormalIcon',
  'batchListSelectedIcon',
  'openIcon',
  'closeIcon',
  'homePayTypeSelectShadow',
  'checkMarkGreen',
  'iconSort',
];

/**
 * Seen from app/common/resources/images.ts, a file in a folder icons beside it becomes
 * ./icons/a.png, and app/common/a.png becomes ../a.png. Two or more steps up switch to the alias:
 * app/pages/a.png becomes @/pages/a.png. The path is written out as a literal, since React
 * Native's bundler can't resolve a computed one.
 */
function load(module: string, file: string): string {
  const path = relative(dirname(module), file);
  if (path.startsWith('../../')) return `require('${file.replace(/^app/, '@')}')`;
  return `require('${path.startsWith('.') ? path : `./${path}`}')`;
}

/**
 * Quotes keys that aren't plain identifiers: a-b becomes 'a-b'. The other two builders write keys
 * bare, so theirs have to be identifiers.
 */
const property = (key: string) => (/^[A-Za-z_]\w*$/.test(key) ? key : `'${key}'`);

function writeImages(module: string): string {
  const entry = (key: string) => {
    const brands = brandFiles[key];
    // The second file is for when the generated brand flag is true. Both must be drawn, else the
    // key falls back to its single file, or to no line if there is none.
    if (brands?.every(isDrawn))
      return `  ${key}: () => isBellquin ? ${load(module, brands[1])} : ${load(module, brands[0])},\n`;
    const file = findFile(key);
    return file ? `  ${key}: () => ${load(module, file)},\n` : '';
  };
  const folders = Object.entries(keysByFolder);
  const keys = folders.filter(([folder]) => folder !== noviceFolder).flatMap(([, folderKeys]) => folderKeys);
  const guides = folders
    .filter(([folder]) => folder === noviceFolder)
    .flatMap(([, folderKeys]) => folderKeys);
  return `${notice}import { getAppIsBellquin } from '@/platform/brand';
import { onDemand } from './onDemand';

const isBellquin = getAppIsBellquin();

const pictures = onDemand({
${keys.map(entry).join('')}});

const novice = onDemand({
${guides.map(entry).join('')}});

/**
 * Every picture of the screens by its key, and the first-use guides under \`novice\`. The set is complete: it holds
 * pictures that no screen shows yet.
 */
export const img = Object.assign(pictures, { novice });

export const {
${ownNames
  .filter(findFile)
  .map((key) => `  ${key},\n`)
  .join('')}} = img;
`;
}

/**
 * The comment lands inside a block comment of the output, so it must not contain the sign that
 * ends one. The generated type keeps the exact keys while the values widen to ImageSourcePropType.
 */
function writeRecord(module: string, name: string, comment: string, pictures: readonly KeyAndFile[]): string {
  const entries = pictures.map((picture) => `  ${property(picture.key)}: ${load(module, picture.file)},\n`);
  return `${notice}import type { ImageSourcePropType } from 'react-native';

const pictures = {
${entries.join('')}};

/** ${comment} */
export const ${name}: Readonly<Record<keyof typeof pictures, ImageSourcePropType>> = pictures;
`;
}

/**
 * The phone's list decides which keys exist; a pad picture with the same key only adds a choice by
 * isPad in front of the phone's require.
 */
function writeKeyImages(module: string): string {
  const entries = keyboard.phone.map(({ key, file }) => {
    const padPicture = keyboard.pad.find((picture) => picture.key === key);
    const choice = padPicture ? `isPad ? ${load(module, padPicture.file)} : ` : '';
    return `  ${key}: ${choice}${load(module, file)},\n`;
  });
  return `${notice}import type { ImageSourcePropType } from 'react-native';
import { isPad } from '@/platform/flags';

const pictures = {
${entries.join('')}};

/**
 * The faces of the number keyboard's keys. A "pressed" picture is a shade: it lies over the key's
 * face and lets face and label through.
 */
export const keyImages: Readonly<Record<keyof typeof pictures, ImageSourcePropType>> = pictures;
`;
}

/** The modules through which the app reaches its pictures, by file. */
export function writeModules(): Record<string, string> {
  // The search overlay of lists shows the same empty picture as the search of whole pages.
  const emptySearch = { key: 'icon_search_emptyStatus', file: findFile('emptyImgBySearch') ?? '' };
  const images = 'app/common/resources/images.ts';
  const kit = 'app/common/resources/kitImages.ts';
  const covers = 'app/common/resources/shareCovers.ts';
  const keys = 'app/base/common/components/VRNKeyboard2.0/keyImages.ts';
  // The paths serve twice: load works out relative paths from them, and index.ts writes and
  // formats the files under them.
  return {
    [images]: writeImages(images),
    [kit]: writeRecord(kit, 'kitImages', 'Pictures that belong to single components.', [
      ...kitPictures,
      emptySearch,
    ]),
    [covers]: writeRecord(
      covers,
      'shareCovers',
      'Covers of the pages that are shared into chats.',
      shareCovers,
    ),
    [keys]: writeKeyImages(keys),
  };
}
