import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerAsset,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import { cropFrame } from './cropFrame';
import type { Picture, PictureResult, Pictures } from './types';

export type { CropOptions, Picture, PictureOptions, PictureResult } from './types';

const nameOf = (uri: string) => uri.slice(uri.lastIndexOf('/') + 1);

const toPicture = ({ uri, fileName, mimeType, width, height }: ImagePickerAsset): Picture => ({
  uri,
  fileName: fileName || nameOf(uri),
  mimeType: mimeType || 'image/jpeg',
  width,
  height,
});

const failed = (error: unknown): PictureResult => ({ kind: 'failed', message: String(error) });

async function resultOf(answer: Promise<ImagePickerResult>): Promise<PictureResult> {
  try {
    const { assets } = await answer;
    const [first, ...others] = assets ?? [];
    if (!first) return { kind: 'cancelled' };
    return { kind: 'picked', pictures: [toPicture(first), ...others.map(toPicture)] };
  } catch (error) {
    return failed(error);
  }
}

export const takePhoto: Pictures['takePhoto'] = () => resultOf(launchCameraAsync({ mediaTypes: 'images' }));

export const pickPictures: Pictures['pickPictures'] = ({ limit = 1 } = {}) =>
  resultOf(
    launchImageLibraryAsync({
      mediaTypes: 'images',
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
    }),
  );

export const cropPicture: Pictures['cropPicture'] = async ({ path, width, height }) => {
  try {
    const picture = await ImageManipulator.manipulate(path).renderAsync();
    const cropped = await ImageManipulator.manipulate(picture)
      .crop(cropFrame(picture, { width, height }))
      .resize({ width, height })
      .renderAsync();
    const { uri } = await cropped.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
    return {
      kind: 'picked',
      pictures: [{ uri, fileName: nameOf(uri), mimeType: 'image/jpeg', width, height }],
    };
  } catch (error) {
    return failed(error);
  }
};
