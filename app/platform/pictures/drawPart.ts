interface Size {
  width: number;
  height: number;
}

/** A part of a picture, in its own pixels. */
export interface PicturePart extends Size {
  x: number;
  y: number;
}

/** For browsers: draws a part of a picture at the given size and writes it as a JPEG. */
export async function drawPart(
  source: ImageBitmap,
  part: PicturePart,
  { width, height }: Size,
  quality: number,
): Promise<Blob> {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser draws no pictures');
  // A JPEG has no transparent places: they would turn black.
  context.fillStyle = '#ffffff';
  context.fillRect(0, 0, width, height);
  context.drawImage(source, part.x, part.y, part.width, part.height, 0, 0, width, height);
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
  if (!blob) throw new Error('The browser gave no picture');
  return blob;
}
