import type { SizeOptions } from './types';

interface Size {
  width: number;
  height: number;
}

/** The size at which a picture fits the limits with its proportions kept. It never grows. */
export function smallerSize({ width, height }: Size, { maxWidth, maxHeight }: SizeOptions): Size {
  const scale = Math.min(1, (maxWidth ?? width) / width, (maxHeight ?? height) / height);
  return { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
}

export const hasSize = ({ maxWidth, maxHeight }: SizeOptions): boolean =>
  maxWidth !== undefined || maxHeight !== undefined;
