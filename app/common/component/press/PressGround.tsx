import { createContext, type ReactNode, useContext, useState } from 'react';

const ShownAt = createContext(Number.NEGATIVE_INFINITY);

/**
 * A page or layer with all that can be pressed on it. A busy browser hands a press on to what lies there by then: the
 * second tap of whoever has opened a sheet would press its 取消. So nothing on it takes a press that is older than it.
 */
export function PressGround({ children }: { children: ReactNode }) {
  const [shownAt] = useState(() => performance.now());
  return <ShownAt value={shownAt}>{children}</ShownAt>;
}

/** When the page or layer came that the caller stands on, on the clock of `performance.now()`. */
export const useGroundShownAt = (): number => useContext(ShownAt);
