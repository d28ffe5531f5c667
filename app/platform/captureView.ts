import type { RefObject } from 'react';
import { Platform, type View } from 'react-native';

export interface CaptureOptions {
  format: 'png' | 'jpg';
  /** From 0 to 1. */
  quality: number;
  /** Gives the picture itself, as Base64 text, in place of its address. */
  base64?: boolean;
}

/**
 * A picture of a view as it is drawn now, also of one beyond the screen: the address of a file, in browsers one that
 * holds the picture itself. Nothing when that failed.
 */
export async function captureView(
  view: RefObject<View | null>,
  { base64, ...options }: CaptureOptions,
): Promise<string | undefined> {
  try {
    // Few need it, and in browsers it brings a whole renderer.
    const { captureRef } = await import('react-native-view-shot');
    const address = Platform.OS === 'web' ? 'data-uri' : 'tmpfile';
    return await captureRef(view, { ...options, result: base64 ? 'base64' : address });
  } catch (error) {
    console.warn('The view was not captured', error);
    return undefined;
  }
}
