export enum PictureStatus {
  uploading,
  uploaded,
  failed,
}

/** An entry of a list of pictures. */
export interface PictureItem {
  /** Tells the entries of a list apart. A new picture has the time when it was picked, in whole seconds. */
  timestamp: number;
  /** A "button" is the tile that adds a picture. */
  type: 'image' | 'button';
  /** Where the uploaded picture lies; empty until then. */
  path: string;
  /** The address to draw and to upload from. */
  uri: string;
  fileName?: string;
  status: PictureStatus;
}

export const addTile: PictureItem = {
  timestamp: 0,
  type: 'button',
  path: '',
  uri: '',
  status: PictureStatus.uploaded,
};
