/** The record through which screens reach a picture. */
export type PictureTable = 'img' | 'novice' | 'keyboard' | 'other';

/** One still picture, drawn from SVG to a PNG file per density. */
export interface Picture {
  key: string;
  /** Path from the repository's root, without the density mark ("@2x"). */
  file: string;
  /** Size in points. */
  width: number;
  height: number;
  densities: readonly (1 | 2 | 3)[];
  svg: string;
  /** Defaults to `img`. */
  table?: PictureTable;
}

/** One animated picture, drawn frame by frame to a GIF file that loops for ever. */
export interface AnimatedPicture {
  key: string;
  file: string;
  /** Size in pixels. */
  width: number;
  height: number;
  /** One SVG document per frame. */
  frames: readonly string[];
  /** Milliseconds that each frame stays. */
  delay: number;
}
