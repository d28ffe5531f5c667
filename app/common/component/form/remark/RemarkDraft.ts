import { type PictureItem, PictureStatus, withOwnTimestamp } from '../pictures/PictureItem';

/** Answers where the picture lies, or nothing when it could not be sent. */
export type Upload = (picture: PictureItem) => Promise<string | undefined>;

/** What an open remark dialog holds until it is confirmed. */
export class RemarkDraft {
  isValid = true;

  private pictures: readonly PictureItem[];
  private readonly listeners = new Set<() => void>();

  constructor(
    public text: string,
    paths: readonly string[],
    private readonly upload: Upload,
  ) {
    const now = Date.now();
    this.pictures = paths.map((path, index) => ({
      timestamp: now + index,
      type: 'image',
      path,
      uri: path,
      status: PictureStatus.uploaded,
    }));
  }

  getPictures = (): readonly PictureItem[] => this.pictures;

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  private setPictures(pictures: readonly PictureItem[]): void {
    this.pictures = pictures;
    for (const listener of this.listeners) listener();
  }

  /** Changes one picture of the list as it is now: others may have come and gone meanwhile. */
  private change(timestamp: number, change: Partial<PictureItem>): void {
    this.setPictures(
      this.pictures.map((picture) => (picture.timestamp === timestamp ? { ...picture, ...change } : picture)),
    );
  }

  changeText = (text: string, isValid: boolean): void => {
    this.text = text;
    this.isValid = isValid;
  };

  uploadFile = async (picture: PictureItem, isNew: boolean): Promise<void> => {
    const sent = isNew ? this.add(picture) : picture;
    if (!isNew) this.change(sent.timestamp, { status: PictureStatus.uploading });
    const path = await this.upload(sent);
    this.change(
      sent.timestamp,
      path ? { status: PictureStatus.uploaded, path } : { status: PictureStatus.failed, path: '' },
    );
  };

  private add(picture: PictureItem): PictureItem {
    const added = withOwnTimestamp(picture, this.pictures);
    this.setPictures([...this.pictures, added]);
    return added;
  }

  deleteFile = (timestamp: number): void => {
    this.setPictures(this.pictures.filter((picture) => picture.timestamp !== timestamp));
  };

  get isUploading(): boolean {
    return this.pictures.some(({ status }) => status === PictureStatus.uploading);
  }

  /** Where the uploaded pictures lie. Failed ones have no place. */
  get paths(): string[] {
    return this.pictures.map(({ path }) => path).filter((path) => path.length > 1);
  }
}
