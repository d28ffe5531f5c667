interface Size {
  width: number;
  height: number;
}

/** The largest part in the middle of `picture` that has the proportions of `target`, in whole points. */
export function cropFrame(picture: Size, target: Size): Size & { originX: number; originY: number } {
  const scale = Math.min(picture.width / target.width, picture.height / target.height);
  const width = Math.min(picture.width, Math.round(target.width * scale));
  const height = Math.min(picture.height, Math.round(target.height * scale));
  return {
    originX: Math.floor((picture.width - width) / 2),
    originY: Math.floor((picture.height - height) / 2),
    width,
    height,
  };
}
