export enum PictureStatus {
  uploading,
  uploaded,
  failed,
}

export interface PictureItem {
  type: 'image';
  /** Tells the pictures of a list apart. A new one has the time when it was picked, in whole seconds. */
  timestamp: number;
  /** Where the uploaded picture lies; empty until then. */
  path: string;
  /** The address to draw and to upload from. */
  uri: string;
  fileName?: string;
  /** The pictures of a saved record have none: they are uploaded. */
  status?: PictureStatus;
}

/** The place of the tile that adds a picture. */
export interface AddTileItem {
  type: 'button';
}

export type PictureList = readonly (PictureItem | AddTileItem)[];

export const addTile: AddTileItem = { type: 'button' };

export const isPicture = (item: PictureItem | AddTileItem): item is PictureItem => item.type === 'image';

/** What a draft keeps: those that were uploaded, drawn from there. The files that they were made from may be gone. */
export const uploadedPictures = (list: PictureList): PictureItem[] =>
  list
    .filter(isPicture)
    .filter(({ path }) => path.length > 1)
    .map((picture) => ({ ...picture, uri: picture.path }));

/** Two pictures of the same second would otherwise be one for every reply and every deletion. */
export function withOwnTimestamp(picture: PictureItem, others: readonly PictureItem[]): PictureItem {
  let { timestamp } = picture;
  while (others.some((other) => other.timestamp === timestamp)) timestamp += 1;
  return { ...picture, timestamp };
}
