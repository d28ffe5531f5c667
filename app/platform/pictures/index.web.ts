import { cropFrame } from './cropFrame';
import type { Picture, PictureResult, Pictures } from './types';

export type { CropOptions, Picture, PictureOptions, PictureResult } from './types';

const failed = (error: unknown): PictureResult => ({ kind: 'failed', message: String(error) });

async function toPicture(file: File): Promise<Picture> {
  const { width, height } = await createImageBitmap(file);
  return { uri: URL.createObjectURL(file), fileName: file.name, mimeType: file.type, width, height };
}

async function resultOf(files: File[]): Promise<PictureResult> {
  try {
    const [first, ...others] = await Promise.all(files.map(toPicture));
    return first ? { kind: 'picked', pictures: [first, ...others] } : { kind: 'cancelled' };
  } catch (error) {
    return failed(error);
  }
}

function chooseFiles(limit: number, camera: boolean): Promise<PictureResult> {
  return new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.multiple = limit > 1;
    if (camera) input.setAttribute('capture', 'environment');
    input.addEventListener('change', () => resolve(resultOf(Array.from(input.files ?? []).slice(0, limit))));
    input.addEventListener('cancel', () => resolve({ kind: 'cancelled' }));
    input.click();
  });
}

export const takePhoto: Pictures['takePhoto'] = () => chooseFiles(1, true);

export const pickPictures: Pictures['pickPictures'] = ({ limit = 1 } = {}) => chooseFiles(limit, false);

export const cropPicture: Pictures['cropPicture'] = async ({ path, width, height }) => {
  try {
    const picture = await createImageBitmap(await (await fetch(path)).blob());
    const frame = cropFrame(picture, { width, height });
    const canvas = document.createElement('canvas');
    canvas.width = width;
    canvas.height = height;
    canvas
      .getContext('2d')
      ?.drawImage(picture, frame.originX, frame.originY, frame.width, frame.height, 0, 0, width, height);
    const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.9));
    if (!blob) return failed('The browser gave no picture');
    return resultOf([new File([blob], 'cropped.jpg', { type: 'image/jpeg' })]);
  } catch (error) {
    return failed(error);
  }
};
