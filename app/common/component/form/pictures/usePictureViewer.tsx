import { type ComponentProps, useEffect, useState } from 'react';
import { createSingleLayer } from '@/common/component/layers/createSingleLayer';
import { PictureViewer } from './PictureViewer';

type ShownPictures = Omit<ComponentProps<typeof PictureViewer>, 'onClose'>;

/** Gives what shows pictures as large as the screen. They go with the page, if not before. */
export function usePictureViewer(): (pictures: ShownPictures) => void {
  const [viewer] = useState(() => createSingleLayer('dialog'));
  useEffect(() => () => void viewer.hide(), [viewer]);
  return (pictures) => void viewer.show(<PictureViewer {...pictures} onClose={viewer.hide} />);
}
