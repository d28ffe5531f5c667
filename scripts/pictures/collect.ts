/*
 * Gathers the drawn pictures into lists and builds two indexes when the module loads: from key to
 * file, and the set of all drawn files. `findFile` and `isDrawn` read these indexes, and
 * `findFaults` uses them to compare the key table with the drawings in both directions. Only
 * `tablePictures` and the animations can be found by key; the other lists count by file alone.
 */
import { animations, art } from './art/index';
import { icons } from './icons/index';
import { padKeys, phoneKeys } from './icons/keyboard';
import { kit } from './icons/kit';
import { payMethods } from './icons/payMethods';
import { keysByFolder } from './keys';
import type { AnimatedPicture, Picture } from './types';

/** Keys whose file depends on the brand: the main brand's file and the sibling's. */
export const brandFiles: Readonly<Record<string, readonly [string, string]>> = {
  logo: ['app/common/resources/img/logo.png', 'app/common/resources/img/logo_bellquin.png'],
  logoGray: ['app/common/resources/img/logo-gray.png', 'app/common/resources/img/logo_bellquin.png'],
  launchScreenImg: [
    'app/common/resources/img/launch/launchscreen.png',
    'app/common/resources/img/launch/launchscreen_bellquin.png',
  ],
  shareWechatCircleLogo: [
    'app/common/resources/img/share_wechat_circle/share_log.png',
    'app/common/resources/img/share_wechat_circle/share_log_bellquin.png',
  ],
  loadingGif: [
    'app/common/component/loading.screen/icon_listView_loading.gif',
    'app/common/component/loading.screen/bellquin_loading.gif',
  ],
};

/** Keys that show another key's picture. */
const sameAs: Readonly<Record<string, string>> = {
  saleVegetableDataClean: 'cardProductDelete',
  imgDefaultSearchEmptyData: 'emptyImgBySearch',
};

export const noviceFolder = 'app/common/novice/img';

/**
 * A picture without a table belongs to 'img'.
 */
const isIn = (table: Picture['table']) => (picture: Picture) => (picture.table ?? 'img') === table;

/**
 * These count as drawn, but `findFile` doesn't know their keys.
 */
const others = [...art.filter(isIn('other')), ...payMethods];
/** The app's own icons are among the others: the app's set-up names their files, no screen does. */
export const shareCovers = others.filter((picture) => picture.file.includes('/img/share/'));
export const kitPictures = kit;
/**
 * Phone and pad use the same key names, such as `digit`, so they can't share the key lookup.
 */
export const keyboard = { phone: phoneKeys, pad: padKeys };
const tablePictures = [...icons, ...art.filter((picture) => !isIn('other')(picture))];

/** Every still picture, each file once. */
export const stills: readonly Picture[] = [
  ...new Map(
    [...tablePictures, ...others, ...kitPictures, ...phoneKeys, ...padKeys].map((picture) => [
      picture.file,
      picture,
    ]),
  ).values(),
];
export const moving: readonly AnimatedPicture[] = animations;

/**
 * On a repeated key the later entry wins, so an animation goes before a still picture.
 */
const fileByKey = new Map([...tablePictures, ...animations].map((picture) => [picture.key, picture.file]));

const files = new Set([...stills, ...moving].map((picture) => picture.file));

/** The file of a picture for screens of this density. */
export function densityFile(file: string, density: number): string {
  return density === 1 ? file : file.replace(/(\.\w+)$/, `@${density}x$1`);
}

/**
 * Expects the plain name, without a density suffix and in the exact case.
 */
export function isDrawn(file: string): boolean {
  return files.has(file);
}

/**
 * A key's own picture goes before the one it borrows through `sameAs`. Borrowing goes one step
 * only, and a key with neither gives undefined.
 */
export function findFile(key: string): string | undefined {
  return fileByKey.get(key) ?? fileByKey.get(sameAs[key] ?? '');
}

/** What stands between the keys and the drawings; empty when each key has its picture and each picture its key. */
export function findFaults(): string[] {
  const faults: string[] = [];
  const keys: ReadonlySet<string> = new Set(Object.values(keysByFolder).flat());
  const brandPictures = new Set(Object.values(brandFiles).flat());
  for (const [folder, folderKeys] of Object.entries(keysByFolder)) {
    for (const key of folderKeys) {
      // A brand key is checked for both of its files, any other key for the one that `findFile`
      // gives.
      for (const file of brandFiles[key] ?? [findFile(key)]) {
        // Files from `findFile` are drawn by construction, so `isDrawn` matters for the paths
        // written by hand in `brandFiles`.
        if (!file || !isDrawn(file)) faults.push(`${key} has no picture`);
        else if (file.slice(0, file.lastIndexOf('/')) !== folder)
          faults.push(`${key} belongs into ${folder}, not ${file}`);
      }
    }
  }
  const fileOfKey = new Map<string, string>();
  for (const picture of [...tablePictures, ...moving]) {
    // The first picture of a key is compared with itself and passes. Brand keys may have several
    // files.
    if (!brandFiles[picture.key] && (fileOfKey.get(picture.key) ?? picture.file) !== picture.file) {
      faults.push(`${picture.key} has two pictures`);
    }
    fileOfKey.set(picture.key, picture.file);
    if (!keys.has(picture.key) && !brandPictures.has(picture.file)) faults.push(`${picture.file} has no key`);
  }
  // Takes in the pictures without keys too, since any two lists could claim the same path.
  const drawnTwice = new Map<string, string>();
  for (const picture of [...tablePictures, ...others, ...kitPictures, ...phoneKeys, ...padKeys]) {
    // On a file system that ignores case, two paths that differ only in case would overwrite each
    // other.
    const file = picture.file.toLowerCase();
    const other = drawnTwice.get(file);
    // The same path with the same drawing is harmless, as `stills` keeps one of them.
    if (other !== undefined && other !== picture.svg) faults.push(`${picture.file} is drawn twice`);
    drawnTwice.set(file, picture.svg);
    if (!picture.densities.includes(1)) faults.push(`${picture.file} lacks its plain size, which tests load`);
  }
  return faults;
}
