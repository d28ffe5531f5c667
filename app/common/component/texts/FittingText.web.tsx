import { useLayoutEffect, useRef } from 'react';
import { Text } from 'react-native';
import type { FittingTextProps } from './FittingText';

/** Rounding must not cost the last digit. */
const SLACK = 0.99;

/** As on phones; browsers have nothing of their own for it. */
export function FittingText({ children, ...props }: FittingTextProps) {
  const box = useRef<Text>(null);
  const letters = useRef<Text>(null);
  // The text, its size and the room may each have changed with any drawing.
  useLayoutEffect(() => {
    // In a browser the handle of a text is its element.
    const room = box.current as unknown as HTMLElement;
    const line = letters.current as unknown as HTMLElement;
    // Only what was small is made large again before measuring: else each field of a page would cost a layout.
    if (line.style.fontSize) line.style.fontSize = '';
    const fitLine = () => {
      const share = room.getBoundingClientRect().width / line.getBoundingClientRect().width;
      if (share > 0 && share < 1) line.style.fontSize = `${share * SLACK}em`;
      return !Number.isNaN(share);
    };
    if (fitLine()) return;
    // A page that is covered has no room at all. Nothing draws it anew when it comes back.
    const shown = new ResizeObserver(() => fitLine() && shown.disconnect());
    shown.observe(room);
    return () => shown.disconnect();
  });
  return (
    <Text {...props} ref={box} numberOfLines={1}>
      <Text ref={letters}>{children}</Text>
    </Text>
  );
}
