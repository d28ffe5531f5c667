import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { awaitedSecondTap, STRAY } from './lastPress';
import { PressBarrier } from './PressBarrier';

interface Props<T> {
  shown: T;
  hasChanged: (before: T, now: T) => boolean;
}

/**
 * Whoever answers a dialog, or opens or leaves a page, with a double tap means that one alone, not the button that then
 * lies under the finger: 收银 lies where 下单 did. So the place of a press that has changed what is shown takes no other as
 * long as a second tap may come. That counts from the finger: whoever sees a key that has come up there may press it.
 */
export function SecondTapShield<T>({ shown, hasChanged }: Props<T>) {
  const before = useRef(shown);
  const [place, setPlace] = useState<ReturnType<typeof awaitedSecondTap>>();

  useLayoutEffect(() => {
    if (hasChanged(before.current, shown)) setPlace(awaitedSecondTap());
    before.current = shown;
  }, [shown, hasChanged]);

  useEffect(() => {
    if (!place) return;
    const timer = setTimeout(() => setPlace(undefined), place.time);
    return () => clearTimeout(timer);
  }, [place]);

  if (!place) return null;
  const { left, top } = place;
  return <PressBarrier style={[styles.shield, { left: left - STRAY, top: top - STRAY }]} />;
}

const differ = (before: boolean, now: boolean): boolean => before !== now;

/** For a sheet to cover itself: its choices may come up under the finger that has opened it. */
export function OpeningShield() {
  const [isOpen, setIsOpen] = useState(false);
  useLayoutEffect(() => setIsOpen(true), []);
  return <SecondTapShield shown={isOpen} hasChanged={differ} />;
}

const styles = StyleSheet.create({
  shield: { position: 'absolute', width: 2 * STRAY, height: 2 * STRAY },
});
