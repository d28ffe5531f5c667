import { type PictureItem, PictureStatus, withOwnTimestamp } from './PictureItem';

type Pictures = readonly PictureItem[];

/** Answers where the picture lies, or nothing when it could not be sent. */
export type Upload = (picture: PictureItem) => Promise<string | undefined>;

/** Pictures that upload themselves, wherever they are kept. Others may come and go while one is on its way. */
export class PictureUploads {
  constructor(
    private readonly read: () => Pictures,
    private readonly write: (pictures: Pictures) => void,
    private readonly upload: Upload,
  ) {}

  private change(timestamp: number, change: Partial<PictureItem>): void {
    this.write(
      this.read().map((picture) => (picture.timestamp === timestamp ? { ...picture, ...change } : picture)),
    );
  }

  private add(picture: PictureItem): PictureItem {
    const added = withOwnTimestamp(picture, this.read());
    this.write([...this.read(), added]);
    return added;
  }

  /** Sends a new picture, or a failed one again. */
  uploadFile = async (picture: PictureItem, isNew: boolean): Promise<void> => {
    const sent = isNew ? this.add(picture) : picture;
    if (!isNew) this.change(sent.timestamp, { status: PictureStatus.uploading });
    const path = await this.upload(sent);
    this.change(
      sent.timestamp,
      path ? { status: PictureStatus.uploaded, path } : { status: PictureStatus.failed, path: '' },
    );
  };

  deleteFile = (timestamp: number): void =>
    this.write(this.read().filter((picture) => picture.timestamp !== timestamp));

  get isUploading(): boolean {
    return this.read().some(({ status }) => status === PictureStatus.uploading);
  }

  /** Where the uploaded pictures lie. Failed ones have no place. */
  get paths(): string[] {
    return this.read()
      .map(({ path }) => path)
      .filter((path) => path.length > 1);
  }
}
