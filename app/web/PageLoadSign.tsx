import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { LoadingAnimation } from '../common/component/loading.screen/Loading';
import { DimPressArea } from '../common/component/press/DimPressArea';
import { startAwakeTimer } from '../core/startAwakeTimer';

const LONGEST_WAIT = 15_000;

interface PageLoadSignProps {
  /** Nobody has to see that the page loads, only that it is late. */
  isHidden: boolean;
  onLate: () => void;
}

/**
 * Lies over a page that loads, and not over what has been opened above it meanwhile, such as the card that tells how a
 * sale ended. A tap ends it. Once the page is late there is a notice in its place.
 */
export function PageLoadSign({ isHidden, onLate }: PageLoadSignProps) {
  const [isShown, setShown] = useState(!isHidden);
  const tellLate = useEffectEvent(() => {
    setShown(false);
    onLate();
  });
  useEffect(() => startAwakeTimer(() => tellLate(), LONGEST_WAIT), []);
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
