import type { RefObject } from 'react';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import type { TransitionOptions } from '@/core/navigation/RouteParams';
import { useHasLeft } from './useHasLeft';

interface Leaving {
  /** As `useHasLeft` has it. */
  hasLeft: RefObject<boolean>;
  leave: () => void;
}

/** Closes the page, and knows at once that it has: what is tapped while it slides out doesn't count any more. */
export function useLeave(navigation: CallerProps['navigation'], transition?: TransitionOptions): Leaving {
  const hasLeft = useHasLeft();
  return {
    hasLeft,
    leave: () => {
      hasLeft.current = true;
      navigatorTool.close({ navigation }, transition);
    },
  };
}
