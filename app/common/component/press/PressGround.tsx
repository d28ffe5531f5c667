import { createContext, type ReactNode, useContext, useState } from 'react';

export interface Ground {
  /** When the page or layer came, on the clock of `performance.now()`. */
  shownAt: number;
  /** A page slides out for a moment after it has been closed, in full sight. */
  isOpen: () => boolean;
}

const isAlwaysOpen = () => true;
const GroundContext = createContext<Ground>({ shownAt: Number.NEGATIVE_INFINITY, isOpen: isAlwaysOpen });

interface PressGroundProps {
  isOpen?: Ground['isOpen'];
  children: ReactNode;
}

/**
 * A page or layer with all that can be pressed on it. A busy browser hands a press on to what lies there by then: the
 * second tap of whoever has opened a sheet would press its 取消. So nothing on it takes a press that is older than it,
 * nor one that comes after it has closed: another 保存 would save the same thing again.
 */
export function PressGround({ isOpen = isAlwaysOpen, children }: PressGroundProps) {
  const [ground] = useState<Ground>(() => ({ shownAt: performance.now(), isOpen }));
  return <GroundContext value={ground}>{children}</GroundContext>;
}

/** The page or layer that the caller stands on. */
export const usePressGround = (): Ground => useContext(GroundContext);
