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
import { captureView } from '../../../platform/captureView';
import { openLayer } from '../layers/layers';

/** The images of a canvas that haven't come yet. */
class MissingImages {
  private readonly missing = new Set<object>();
  private onNone?: () => void;

  add(image: object): void {
    this.missing.add(image);
  }

  remove(image: object): void {
    if (this.missing.delete(image) && this.missing.size === 0) this.onNone?.();
  }

  whenNone(act: () => void): void {
    this.onNone = act;
    if (this.missing.size === 0) act();
  }
}

const Missing = createContext<MissingImages | undefined>(undefined);

/** An image for `drawPicture`, which waits for it. */
export function DrawnImage(props: ImageProps) {
  const missing = useContext(Missing);
  const [image] = useState({});
  useLayoutEffect(() => {
    missing?.add(image);
    return () => missing?.remove(image);
  }, [missing, image]);
  return <Image {...props} fadeDuration={0} onLoadEnd={() => missing?.remove(image)} />;
}

interface CanvasProps {
  children: ReactNode;
  onDrawn: (frame: View) => void;
  onGone: () => void;
}

function Canvas({ children, onDrawn, onGone }: CanvasProps) {
  const frame = useRef<View>(null);
  const [missing] = useState(() => new MissingImages());
  // Runs once, after the images have entered themselves.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a canvas is drawn once
  useEffect(() => {
    missing.whenNone(() => {
      // What has loaded is on the view with the next frame.
      requestAnimationFrame(() => {
        if (frame.current) onDrawn(frame.current);
      });
    });
    return onGone;
  }, []);
  return (
    <View ref={frame} collapsable={false} aria-hidden pointerEvents="none" style={styles.canvas}>
      <Missing value={missing}>{children}</Missing>
    </View>
  );
}

/** Milliseconds after which an image that still hasn't come is given up. */
const LONGEST_WAIT = 12_000;

/** A JPEG of an element that nobody sees, once its `DrawnImage`s are there. For the rest see `captureView`. */
export function drawPicture(
  element: ReactNode,
  options: { quality: number; base64?: boolean } = { quality: 0.9 },
): Promise<string | undefined> {
  return new Promise((resolve) => {
    const draw = async (frame: View) => {
      resolve(await captureView({ current: frame }, { format: 'jpg', ...options }));
      layer.close();
    };
    const canvas = (
      <Canvas onDrawn={draw} onGone={() => resolve(undefined)}>
        {element}
      </Canvas>
    );
    const layer = openLayer('canvas', canvas, { lastsFor: LONGEST_WAIT });
  });
}

const styles = StyleSheet.create({
  canvas: { position: 'absolute', top: 0, right: '200%' },
});
