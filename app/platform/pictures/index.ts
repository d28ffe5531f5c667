/*
 * Takes, picks, crops, saves and reads pictures on phones. Camera and album share one path: the
 * picker's promise goes to `resultOf`, which turns each asset into a `Picture`, has it shrunk
 * where a size is asked for, and folds leaving and errors into a `PictureResult`. The cropper
 * scales by itself and skips that path. Some native modules are imported inside the `try` of the
 * method that needs them, so that a failed import becomes an answer, too.
 */
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerAsset,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import { fromBase64 } from '@/core/http/base64';
import { hasSize, smallerSize } from './smallerSize';
import type { Picture, PictureResult, Pictures, SizeOptions } from './types';

export type { CropOptions, Picture, PictureOptions, PictureResult, SizeOptions } from './types';

const nameOf = (uri: string) => uri.slice(uri.lastIndexOf('/') + 1);

/**
 * An empty name or type is replaced like a missing one, hence `||` and not `??`.
 */
const toPicture = ({ uri, fileName, mimeType, width, height }: ImagePickerAsset): Picture => ({
  uri,
  fileName: fileName || nameOf(uri),
  mimeType: mimeType || 'image/jpeg',
  width,
  height,
});

const failed = (error: unknown): PictureResult => ({ kind: 'failed', message: String(error) });

/**
 * `quality` alone changes nothing: without a limit the picture is returned as it came. With one it
 * is written anew, even if it already fits.
 */
async function shrink(picture: Picture, options: SizeOptions): Promise<Picture> {
  if (!hasSize(options)) return picture;
  // The size comes from the decoded picture, which stands upright; that of the file may be turned.
  const decoded = await ImageManipulator.manipulate(picture.uri).renderAsync();
  // A decoded picture of 4000 × 3000 with a `maxWidth` of 1000 has a scale of 0.25 and becomes
  // 1000 × 750.
  const size = smallerSize(decoded, options);
  const scaled = await ImageManipulator.manipulate(decoded).resize(size).renderAsync();
  const { uri } = await scaled.saveAsync({ format: SaveFormat.JPEG, compress: options.quality ?? 1 });
  return { ...picture, ...size, uri, mimeType: 'image/jpeg' };
}

async function resultOf(answer: Promise<ImagePickerResult>, options: SizeOptions): Promise<PictureResult> {
  try {
    const { assets } = await answer;
    // The order of the choice is kept, and one picture that fails to shrink fails them all.
    const [first, ...others] = await Promise.all(
      (assets ?? []).map((asset) => shrink(toPicture(asset), options)),
    );
    // Whoever leaves the picker brings no assets, so the list is empty and `first` undefined.
    return first ? { kind: 'picked', pictures: [first, ...others] } : { kind: 'cancelled' };
  } catch (error) {
    return failed(error);
  }
}

export const takePhoto: Pictures['takePhoto'] = (options = {}) =>
  resultOf(launchCameraAsync({ mediaTypes: 'images' }), options);

export const pickPictures: Pictures['pickPictures'] = ({ limit = 1, ...options } = {}) =>
  resultOf(
    launchImageLibraryAsync({
      mediaTypes: 'images',
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
    }),
    options,
  );

export const cropPicture: Pictures['cropPicture'] = async (options) => {
  try {
    // Its native half is looked up as it loads, which few need.
    const { openCropper } = await import('react-native-image-crop-picker');
    const { path, width, height, mime } = await openCropper({
      mediaType: 'photo',
      hideBottomControls: true,
      // Android shows the title and two signs, iOS the words.
      cropperToolbarTitle: '裁剪',
      cropperChooseText: '裁剪',
      cropperCancelText: '取消',
      ...options,
    });
    // iOS gives a path, Android an address.
    const uri = path.startsWith('/') ? `file://${path}` : path;
    return { kind: 'picked', pictures: [{ uri, fileName: nameOf(uri), mimeType: mime, width, height }] };
  } catch (error) {
    return wasCancelled(error) ? { kind: 'cancelled' } : failed(error);
  }
};

export const savePicture: Pictures['savePicture'] = async (image, fileName) => {
  try {
    const [{ File, Paths }, { saveToLibraryAsync }] = await Promise.all([
      import('expo-file-system'),
      import('expo-media-library/legacy'),
    ]);
    // The album takes a file's address, not bytes, so the picture passes through the cache.
    // Overwriting keeps a leftover of the same name from stopping it.
    const file = new File(Paths.cache, fileName);
    file.create({ overwrite: true });
    file.write(fromBase64(image));
    try {
      await saveToLibraryAsync(file.uri);
    } finally {
      // The copy goes whether or not the album took it; an error still reaches the outer `catch`.
      file.delete();
    }
    return true;
  } catch (error) {
    console.warn('The picture was not saved', error);
    return false;
  }
};

export const readPicture: Pictures['readPicture'] = async (picture) => {
  try {
    const [{ Asset }, { File }] = await Promise.all([import('expo-asset'), import('expo-file-system')]);
    // Metro stands a number in for a bundled picture, which the cast relies on.
    const { localUri, uri } = await Asset.fromModule(picture as number).downloadAsync();
    return await new File(localUri ?? uri).base64();
  } catch (error) {
    console.warn('The picture was not read', error);
    return undefined;
  }
};

/**
 * Only this code counts as leaving the cropper; other errors are reported as `failed`.
 */
const wasCancelled = (error: unknown): boolean =>
  error instanceof Error && 'code' in error && error.code === 'E_PICKER_CANCELLED';
