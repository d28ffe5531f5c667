import type { ImageSourcePropType } from 'react-native';

export interface Picture {
  /** Local address, good for showing the picture and for sending it. */
  uri: string;
  fileName: string;
  mimeType: string;
  width: number;
  height: number;
}

/** Leaving the camera, the album or the cropper is an answer like any other, not an error. */
export type PictureResult =
  | { kind: 'picked'; pictures: [Picture, ...Picture[]] }
  | { kind: 'cancelled' }
  | { kind: 'failed'; message: string };

/** A picture is written anew as a JPEG of at most this size; without a size it stays as it is. */
export interface SizeOptions {
  maxWidth?: number;
  maxHeight?: number;
  /** From 0 to 1, for pictures that are written anew. */
  quality?: number;
}

export interface PictureOptions extends SizeOptions {
  /** How many pictures may be chosen from the album, 1 by default. */
  limit?: number;
}

/** The part that the person chooses has the proportions of the given size, and is scaled to it. */
export interface CropOptions {
  path: string;
  width: number;
  height: number;
}

export interface Pictures {
  takePhoto(options?: SizeOptions): Promise<PictureResult>;
  pickPictures(options?: PictureOptions): Promise<PictureResult>;
  /** On phones only. A browser has no cropper: there the kit's `CropImage` draws one. */
  cropPicture(options: CropOptions): Promise<PictureResult>;
  /**
   * Puts a picture, Base64 text, into the album; a browser downloads it. False when that failed. Android may want to
   * be asked for `savePictures` first.
   */
  savePicture(image: string, fileName: string): Promise<boolean>;
  /** One of the app's own pictures as Base64 text; nothing when it can't be read. */
  readPicture(picture: ImageSourcePropType): Promise<string | undefined>;
}
