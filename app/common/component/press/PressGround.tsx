import { createContext, type ReactNode, useContext, useState } from 'react';

export interface Ground {
  /** When the page or layer came, on the clock of `performance.now()`. */
  shownAt: number;
  /** A page slides out for a moment after it has been closed, in full sight. */
  isOpen: () => boolean;
  /** A notice has come above its content, or gone: it lies in another place now. */
  noteMove: () => void;
  /** Whether the finger that came at this time can't have seen the move yet: it meant what lay there before. */
  hasJustMoved: (time: number) => boolean;
}

/** As long as somebody needs to see that what he aims at has moved, in ms. */
const UNSEEN = 300;

function createGround(shownAt: number, isOpen: Ground['isOpen']): Ground {
  let movedAt = Number.NEGATIVE_INFINITY;
  return {
    shownAt,
    isOpen,
    noteMove: () => {
      movedAt = performance.now();
    },
    hasJustMoved: (time) => time >= movedAt && time < movedAt + UNSEEN,
  };
}

const isAlwaysOpen = () => true;
const GroundContext = createContext(createGround(Number.NEGATIVE_INFINITY, isAlwaysOpen));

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
  const [ground] = useState(() => createGround(performance.now(), isOpen));
  return <GroundContext value={ground}>{children}</GroundContext>;
}

/** The page or layer that the caller stands on. */
export const usePressGround = (): Ground => useContext(GroundContext);
