import { type Ref, useEffect } from 'react';
import {
  type ImageProps,
  type ImageURISource,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

interface BrowserImageProps extends Omit<ImageProps, 'source' | 'style' | 'onLoad' | 'onError'> {
  ref?: Ref<View>;
  /** In browsers the app's own pictures are addresses, too. */
  source?: ImageURISource;
  style?: StyleProp<ViewStyle>;
  onLoad?: () => void;
  onError?: () => void;
}

const sizes = {
  contain: 'contain',
  cover: 'cover',
  stretch: '100% 100%',
  center: 'auto',
  none: 'auto',
  repeat: 'auto',
};

/** Nobody hears when the picture of a style has loaded, so it is loaded a second time. */
function useLoadEvents(uri: string | undefined, { onLoad, onError, onLoadEnd }: BrowserImageProps) {
  const isAwaited = Boolean(onLoad || onError || onLoadEnd);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other handlers are no reason to load it anew
  useEffect(() => {
    if (!uri || !isAwaited) return;
    let hasLeft = false;
    const end = (tell?: () => void) => () => {
      if (hasLeft) return;
      tell?.();
      onLoadEnd?.();
    };
    const picture = new window.Image();
    picture.src = uri;
    picture.decode().then(end(onLoad), end(onError));
    return () => {
      hasLeft = true;
    };
  }, [uri, isAwaited]);
}

/**
 * Stands in for the toolkit's `Image` in browsers: `metro.config.js` sees to that. The toolkit's own has three elements
 * and is drawn three times, to tell how far it has loaded, which hardly anybody asks.
 */
export default function Image(props: BrowserImageProps) {
  const { source, style, resizeMode = 'cover', tintColor, accessibilityLabel, ...rest } = props;
  useLoadEvents(source?.uri, props);
  const picture = source?.uri && `url("${source.uri}")`;
  const size = sizes[resizeMode];
  // A tint shows through the picture's shape.
  const look = tintColor
    ? { mask: `${picture} center / ${size} no-repeat`, backgroundColor: tintColor }
    : { backgroundImage: picture, backgroundSize: size };
  return (
    <View
      {...rest}
      role={accessibilityLabel ? 'img' : undefined}
      aria-label={accessibilityLabel}
      style={[styles.image, { width: source?.width, height: source?.height }, style, look as ViewStyle]}
    />
  );
}

const styles = StyleSheet.create({
  image: {
    backgroundPosition: 'center',
    backgroundRepeat: 'no-repeat',
    overflow: 'hidden',
  } as ViewStyle,
});
