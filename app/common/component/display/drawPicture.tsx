import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { Image, type ImageProps, StyleSheet, View } from 'react-native';
import { type CaptureOptions, captureView } from '@/platform/captureView';
import { openLayer } from '../layers/layers';

/** One entry for each image of a canvas. */
const Images = createContext<Promise<void>[] | undefined>(undefined);

function startLoad() {
  let end: () => void = () => undefined;
  let fail: () => void = end;
  const loaded = new Promise<void>((resolve, reject) => {
    [end, fail] = [resolve, reject];
  });
  return { loaded, end, fail };
}

/** An image for `drawPicture`, which waits for it. */
export function DrawnImage(props: ImageProps) {
  const images = useContext(Images);
  const [load] = useState(startLoad);
  useLayoutEffect(() => {
    images?.push(load.loaded);
  }, [images, load]);
  return <Image {...props} fadeDuration={0} onLoad={load.end} onError={load.fail} />;
}

interface CanvasProps {
  children: ReactNode;
  onDrawn: (frame: View) => void;
  /** Closed, or an image is missing. */
  onFailed: () => void;
}

function Canvas({ children, onDrawn, onFailed }: CanvasProps) {
  const frame = useRef<View>(null);
  const [images] = useState<Promise<void>[]>([]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a canvas is drawn once
  useEffect(() => {
    // What has loaded is on the view with the next frame.
    const draw = () => requestAnimationFrame(() => frame.current && onDrawn(frame.current));
    Promise.all(images).then(draw, onFailed);
    return onFailed;
  }, []);
  return (
    <View ref={frame} collapsable={false} aria-hidden pointerEvents="none" style={styles.canvas}>
      <Images value={images}>{children}</Images>
    </View>
  );
}

/** Milliseconds after which an image that still hasn't come is given up. */
const LONGEST_WAIT = 12_000;

/**
 * Captures an element that nobody sees, once its `DrawnImage`s are there: as a JPEG, unless told otherwise. Nothing when
 * that failed.
 */
export function drawPicture(
  element: ReactNode,
  options: Partial<CaptureOptions> = {},
): Promise<string | undefined> {
  return new Promise((resolve) => {
    const finish = (picture?: string) => {
      resolve(picture);
      layer.close();
    };
    const draw = async (frame: View) =>
      finish(await captureView({ current: frame }, { format: 'jpg', quality: 0.9, ...options }));
    const canvas = (
      <Canvas onDrawn={draw} onFailed={() => finish()}>
        {element}
      </Canvas>
    );
    const layer = openLayer('canvas', canvas, { lastsFor: LONGEST_WAIT });
  });
}

const styles = StyleSheet.create({
  canvas: { position: 'absolute', top: 0, right: '200%' },
});
