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

export interface PictureOptions {
  /** How many pictures may be chosen from the album, 1 by default. */
  limit?: number;
}

export interface CropOptions {
  path: string;
  width: number;
  height: number;
}

export interface Pictures {
  takePhoto(): Promise<PictureResult>;
  pickPictures(options?: PictureOptions): Promise<PictureResult>;
  /** Cuts the middle of the picture to the proportions of the given size and scales it to that size. */
  cropPicture(options: CropOptions): Promise<PictureResult>;
}
