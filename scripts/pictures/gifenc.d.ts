/** The part of the GIF encoder that the drawing script uses; the package has no types of its own. */
declare module 'gifenc' {
  export interface FrameOptions {
    palette?: readonly (readonly number[])[];
    delay?: number;
    repeat?: number;
    transparent?: boolean;
    transparentIndex?: number;
    dispose?: number;
  }
  export interface Encoder {
    writeFrame(indexed: Uint8Array, width: number, height: number, options?: FrameOptions): void;
    finish(): void;
    bytes(): Uint8Array;
  }
  export function GIFEncoder(): Encoder;
}
