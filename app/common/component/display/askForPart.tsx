import type { CropOptions } from '@/platform/pictures';
import type { PicturePart } from '@/platform/pictures/drawPart';
import { openLayer } from '../layers/layers';
import { CropFrame } from './CropFrame';

/** For browsers: asks which part of a photo is meant. Rejects when the person doesn't say. */
export function askForPart({ path, width, height }: CropOptions): Promise<PicturePart> {
  return new Promise((resolve, reject) => {
    const cancel = () => {
      layer.close();
      reject(new Error('The crop was cancelled'));
    };
    const crop = (part: PicturePart) => {
      layer.close();
      resolve(part);
    };
    const frame = <CropFrame path={path} aspect={width / height} onCancel={cancel} onCrop={crop} />;
    const layer = openLayer('dialog', frame, { leave: cancel });
  });
}
