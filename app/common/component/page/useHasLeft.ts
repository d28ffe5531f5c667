import { type RefObject, useEffect, useRef } from 'react';

/**
 * True once the screen has gone, so that a late reply changes nothing. Who closes the screen sets it at once: what is
 * tapped while it slides out must not count.
 */
export function useHasLeft(): RefObject<boolean> {
  const hasLeft = useRef(false);
  useEffect(() => {
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
    };
  }, []);
  return hasLeft;
}
