import type { RefObject } from 'react';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import type { TransitionOptions } from '@/core/navigation/RouteParams';
import { useHasLeft } from './useHasLeft';

interface Leaving {
  /** As `useHasLeft` has it. */
  hasLeft: RefObject<boolean>;
  leave: () => void;
}

/** Closes a page once, however often it is asked to: another time would close the page below, too. */
export function useLeave(navigation: CallerProps['navigation'], transition?: TransitionOptions): Leaving {
  const hasLeft = useHasLeft();
  return {
    hasLeft,
    leave: () => {
      if (hasLeft.current) return;
      hasLeft.current = true;
      navigatorTool.close({ navigation }, transition);
    },
  };
}
