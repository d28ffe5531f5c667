import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { LoadingAnimation } from '../common/component/loading.screen/Loading';
import { DimPressArea } from '../common/component/press/DimPressArea';
import { startAwakeTimer } from '../core/startAwakeTimer';

const LONGEST_WAIT = 15_000;

/**
 * Lies over a page that loads, and not over what has been opened above it meanwhile, such as the card that tells how a
 * sale ended. A tap ends it.
 */
export function PageLoadSign() {
  const [isShown, setShown] = useState(true);
  useEffect(() => startAwakeTimer(() => setShown(false), LONGEST_WAIT), []);
  if (!isShown) return null;
  return (
    <DimPressArea activeOpacity={1} style={styles.mask} onPress={() => setShown(false)}>
      <LoadingAnimation />
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
