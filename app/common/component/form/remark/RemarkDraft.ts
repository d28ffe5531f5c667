/*
 * Keeps the text and pictures of a remark outside React while uploads run. PictureUploads reads
 * and replaces the picture list through the two functions it is given, and each replacement wakes
 * the subscribers; a changed text wakes nobody.
 */
import { type PictureItem, PictureStatus } from '../pictures/PictureItem';
import { PictureUploads, type Upload } from '../pictures/PictureUploads';

/** What an open remark dialog holds until it is confirmed. */
export class RemarkDraft {
  isValid = true;

  readonly uploads: PictureUploads;
  private pictures: readonly PictureItem[];
  private readonly listeners = new Set<() => void>();

  constructor(
    public text: string,
    paths: readonly string[],
    upload: Upload,
  ) {
    const now = Date.now();
    // Adding the index keeps the timestamps apart, since deleteFile finds a picture by its
    // timestamp: three paths get now, now + 1 and now + 2.
    this.pictures = paths.map((path, index) => ({
      timestamp: now + index,
      type: 'image',
      path,
      uri: path,
      status: PictureStatus.uploaded,
    }));
    this.uploads = new PictureUploads(this.getPictures, this.setPictures, upload);
  }

  getPictures = (): readonly PictureItem[] => this.pictures;

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  private setPictures = (pictures: readonly PictureItem[]): void => {
    this.pictures = pictures;
    for (const listener of this.listeners) listener();
  };

  changeText = (text: string, isValid: boolean): void => {
    this.text = text;
    this.isValid = isValid;
  };
}
