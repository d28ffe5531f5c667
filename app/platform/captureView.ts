import type { RefObject } from 'react';
import { Platform, type View } from 'react-native';

interface CaptureOptions {
  format: 'png' | 'jpg';
  /** From 0 to 1. */
  quality: number;
}

/**
 * A picture of a view as it is drawn now, also of one beyond the screen: the address of a file, in browsers one that
 * holds the picture itself. Nothing when that failed.
 */
export async function captureView(
  view: RefObject<View | null>,
  options: CaptureOptions,
): Promise<string | undefined> {
  try {
    // Few need it, and in browsers it brings a whole renderer.
    const { captureRef } = await import('react-native-view-shot');
    return await captureRef(view, { ...options, result: Platform.OS === 'web' ? 'data-uri' : 'tmpfile' });
  } catch (error) {
    console.warn('The view was not captured', error);
    return undefined;
  }
}
