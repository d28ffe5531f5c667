/*
 * Picks, saves and reads pictures with the means of a browser. Camera and album share
 * `chooseFiles`, whose file input passes the chosen files through `resultOf` to `toPicture`; that
 * decodes each one for its size, draws it anew if there is a limit, and gives it an object
 * address. Saving goes through a download link instead of an album.
 */
import { fromBase64, toBase64 } from '@/core/http/base64';
import { drawPart } from './drawPart';
import { hasSize, smallerSize } from './smallerSize';
import type { Picture, PictureResult, Pictures, SizeOptions } from './types';

export type { Picture, PictureOptions, PictureResult, SizeOptions } from './types';

/** Milliseconds after which a download no longer needs the address that it began with. */
const DOWNLOAD_START = 10_000;

const failed = (error: unknown): PictureResult => ({ kind: 'failed', message: String(error) });

async function toPicture(file: File, options: SizeOptions): Promise<Picture> {
  // A file that the browser can't decode rejects here, which turns the whole choice into `failed`.
  const source = await createImageBitmap(file);
  const { width, height } = source;
  const fileName = file.name;
  if (!hasSize(options)) {
    return { uri: URL.createObjectURL(file), fileName, mimeType: file.type, width, height };
  }
  const size = smallerSize(source, options);
  // The part is measured in the source's own pixels, so all of it is drawn into the smaller size.
  const whole = { x: 0, y: 0, width, height };
  const uri = URL.createObjectURL(await drawPart(source, whole, size, options.quality ?? 1));
  return { uri, fileName, mimeType: 'image/jpeg', ...size };
}

async function resultOf(files: File[], options: SizeOptions = {}): Promise<PictureResult> {
  try {
    const [first, ...others] = await Promise.all(files.map((file) => toPicture(file, options)));
    return first ? { kind: 'picked', pictures: [first, ...others] } : { kind: 'cancelled' };
  } catch (error) {
    return failed(error);
  }
}

function chooseFiles(limit: number, camera: boolean, options: SizeOptions): Promise<PictureResult> {
  return new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.multiple = limit > 1;
    // A hint to open the rear camera; browsers that don't know it show their usual file chooser.
    if (camera) input.setAttribute('capture', 'environment');
    // `multiple` knows no upper bound, so the surplus is cut off here: with a limit of 3 and five
    // files chosen, the first three remain.
    input.addEventListener('change', () =>
      resolve(resultOf(Array.from(input.files ?? []).slice(0, limit), options)),
    );
    input.addEventListener('cancel', () => resolve({ kind: 'cancelled' }));
    input.click();
  });
}

export const takePhoto: Pictures['takePhoto'] = (options = {}) => chooseFiles(1, true, options);

export const pickPictures: Pictures['pickPictures'] = ({ limit = 1, ...options } = {}) =>
  chooseFiles(limit, false, options);

export const savePicture: Pictures['savePicture'] = async (image, fileName) => {
  try {
    const link = document.createElement('a');
    link.href = URL.createObjectURL(new Blob([new Uint8Array(fromBase64(image))]));
    link.download = fileName;
    link.click();
    // Until it is revoked, the address keeps the picture's bytes in memory.
    setTimeout(() => URL.revokeObjectURL(link.href), DOWNLOAD_START);
    // True means that the download was set off, not that it has ended.
    return true;
  } catch (error) {
    console.warn('The picture was not saved', error);
    return false;
  }
};

export const readPicture: Pictures['readPicture'] = async (picture) => {
  try {
    const { Asset } = await import('expo-asset');
    const file = await fetch(Asset.fromModule(picture as number).uri);
    return toBase64(new Uint8Array(await file.arrayBuffer()));
  } catch (error) {
    console.warn('The picture was not read', error);
    return undefined;
  }
};
