/*
 * Shows a row of screen-wide pictures that follows the fingers. The responder hands each touch to
 * `ViewerTouches`, which works out the place of the row and the zoom, and the results are copied
 * into animated values, so a drag needs no render here. When the touch ends, `current` is set,
 * which picks the picture that gets the zoom and the bright dot. Start, move and end have to reach
 * `ViewerTouches` in that order, since it measures from where the touch began.
 */
import { type ComponentProps, useState } from 'react';
import {
  ActivityIndicator,
  Animated,
  type ImageSourcePropType,
  PanResponder,
  StyleSheet,
  View,
} from 'react-native';
import { animate } from '@/common/component/layers/animate';
import { endTouch } from '@/common/component/press/endTouch';
import { bs } from '@/common/style/bs';
import { screenMetrics } from '@/common/style/screenMetrics';
import type { PictureItem } from './PictureItem';
import { type Finger, ViewerTouches } from './ViewerTouches';

/**
 * The timestamp is the key of both the picture and its dot, so it has to be unique within the
 * list.
 */
type ViewedPicture = Pick<PictureItem, 'timestamp'> & {
  /** One of the app's own pictures has no address. */
  uri: string | ImageSourcePropType;
};

interface PictureViewerProps {
  /**
   * The number of pictures should stay the same while the viewer is open, because `ViewerTouches`
   * is told it once, on the first render.
   */
  pictures: readonly ViewedPicture[];
  /** The place of the picture to begin with. */
  first: number;
  onClose: () => void;
  /** Whether dots tell the place of the picture, as they do by default. */
  hasDots?: boolean;
}

/**
 * Read once as the module loads. The width of a picture, the offset of the row and the limits of
 * the touches all rest on this one width; if they differed, the row would come to rest between two
 * pictures.
 */
const { width, height } = screenMetrics;
const always = () => true;

type PictureProps = Pick<ComponentProps<typeof Animated.Image>, 'style'> &
  Pick<ViewedPicture, 'uri'> & { place: number };

/**
 * The spinner goes at `onLoadEnd`, which comes after a failure as well as a success, so a broken
 * picture doesn't leave it turning.
 */
function Picture({ uri, place, style }: PictureProps) {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <View style={styles.picture}>
      {isLoading && <ActivityIndicator size="large" color="#ffffff" style={StyleSheet.absoluteFill} />}
      <Animated.Image
        accessibilityLabel={`图片${place}`}
        source={typeof uri === 'string' ? { uri } : uri}
        resizeMode="contain"
        style={[styles.image, style]}
        onLoadEnd={() => setIsLoading(false)}
      />
    </View>
  );
}

/** Pictures as large as the screen: swipe to the next, spread two fingers to look closer, tap to leave. */
export function PictureViewer({ pictures, first, onClose, hasDots = true }: PictureViewerProps) {
  const [current, setCurrent] = useState(first);
  // Starts where `ViewerTouches` puts the row too: with a width of 400 and `first` 2, both say
  // -800, and the first move doesn't jump. `useState` keeps the one value across renders.
  const [strip] = useState(() => new Animated.Value(-first * width));
  // One set serves the whole row, as only the current picture is given it. Above a scale of 1, a
  // finger shifts the picture and leaves the row alone.
  const [zoom] = useState(() => ({
    scale: new Animated.Value(1),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  }));
  const [touches] = useState(() => new ViewerTouches({ width, height }, pictures.length, first));

  // `touches.move` has to come first, because the lines after it copy what it has worked out.
  const follow = (fingers: readonly Finger[]) => {
    touches.move(fingers);
    strip.setValue(touches.strip);
    zoom.scale.setValue(touches.scale);
    zoom.x.setValue(touches.x);
    zoom.y.setValue(touches.y);
  };

  // `end` settles `current` and `strip`, so it runs before they are read. With a width of 400, a
  // drag of 40 points is 0.1 of it, less than the 0.15 a swipe needs, and the row glides back; 80
  // points lead to the next picture.
  const release = () => {
    if (touches.end() === 'tap') {
      onClose();
      return;
    }
    setCurrent(touches.current);
    animate(strip, { toValue: touches.strip, duration: 200 }).start();
  };

  // Made anew on each render without losing a touch: the handlers read the native event, and what
  // has to last lies in `touches`.
  const responder = PanResponder.create({
    onStartShouldSetPanResponder: always,
    onMoveShouldSetPanResponder: always,
    // Another view that asks for the touch doesn't get it. If the system takes it anyway,
    // `release` runs as though the fingers had lifted.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: ({ nativeEvent }) => touches.start(nativeEvent.touches),
    onPanResponderMove: ({ nativeEvent }) => follow(nativeEvent.touches),
    onPanResponderRelease: (event) => {
      endTouch(event);
      release();
    },
    onPanResponderTerminate: release,
  });

  // The shift stands before the scale, so it is in screen points and isn't enlarged with the
  // picture. The limits in `ViewerTouches` count on that: at scale 2 and a width of 400 it is at
  // most 200 either way.
  const zoomed = { transform: [{ translateX: zoom.x }, { translateY: zoom.y }, { scale: zoom.scale }] };
  return (
    <View {...responder.panHandlers} testID="picture-viewer" accessibilityViewIsModal style={styles.layer}>
      <Animated.View style={[styles.strip, { transform: [{ translateX: strip }] }]}>
        {pictures.map(({ timestamp, uri }, index) => (
          <Picture key={timestamp} uri={uri} place={index + 1} style={index === current && zoomed} />
        ))}
      </Animated.View>
      {hasDots && (
        <View pointerEvents="none" style={styles.dots}>
          {pictures.map(({ timestamp }, index) => (
            <View
              key={timestamp}
              testID={index === current ? 'current-dot' : 'dot'}
              style={[styles.dot, index === current && styles.currentDot]}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: '#000000', overflow: 'hidden' },
  strip: { flexDirection: 'row', height: '100%' },
  picture: { width, height: '100%' },
  // The app's own pictures would otherwise have their own size.
  image: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  dots: {
    position: 'absolute',
    left: 0,
    right: 0,
    ...bs.setBottom(88),
    ...bs.setHeight(108),
    ...bs.rowCenterC,
    columnGap: bs.setWidth(32).width,
  },
  dot: {
    ...bs.setSquareImageStyle(20),
    ...bs.setBorderRadius(10),
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  currentDot: { backgroundColor: '#ffffff' },
});
