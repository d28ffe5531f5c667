import { cropFrame } from './cropFrame';
import { hasSize, smallerSize } from './smallerSize';
import type { Picture, PictureResult, Pictures, SizeOptions } from './types';

export type { CropOptions, Picture, PictureOptions, PictureResult, SizeOptions } from './types';

const failed = (error: unknown): PictureResult => ({ kind: 'failed', message: String(error) });

/** Draws a part of a picture at the given size and writes it as a JPEG. */
async function draw(
  source: ImageBitmap,
  part: { originX: number; originY: number; width: number; height: number },
  { width, height }: { width: number; height: number },
  quality: number,
): Promise<Blob> {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser draws no pictures');
  // A JPEG has no transparent places: they would turn black.
  context.fillStyle = '#ffffff';
  context.fillRect(0, 0, width, height);
  context.drawImage(source, part.originX, part.originY, part.width, part.height, 0, 0, width, height);
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
  if (!blob) throw new Error('The browser gave no picture');
  return blob;
}

async function toPicture(file: File, options: SizeOptions): Promise<Picture> {
  const source = await createImageBitmap(file);
  const { width, height } = source;
  const fileName = file.name;
  if (!hasSize(options)) {
    return { uri: URL.createObjectURL(file), fileName, mimeType: file.type, width, height };
  }
  const size = smallerSize(source, options);
  const whole = { originX: 0, originY: 0, width, height };
  const uri = URL.createObjectURL(await draw(source, whole, size, options.quality ?? 1));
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
    if (camera) input.setAttribute('capture', 'environment');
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

export const cropPicture: Pictures['cropPicture'] = async ({ path, width, height }) => {
  try {
    const picture = await createImageBitmap(await (await fetch(path)).blob());
    const blob = await draw(picture, cropFrame(picture, { width, height }), { width, height }, 0.9);
    return resultOf([new File([blob], 'cropped.jpg', { type: 'image/jpeg' })]);
  } catch (error) {
    return failed(error);
  }
};
