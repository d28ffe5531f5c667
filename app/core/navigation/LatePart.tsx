import { useEffect, useState } from 'react';
import { whenIdle } from '../fetchWhenIdle';
import { FailureBoundary } from './FailureBoundary';
import { FetchedPart, type LazyPart } from './FetchedPart';

interface LatePartProps<Props extends object> {
  part: LazyPart<Props>;
  props: Props;
  /** What the part needs is there. */
  isReady?: boolean;
}

/** A part that waits until the page stands and nothing else is going on. Nobody misses one that fails: the page stays. */
export function LatePart<Props extends object>({ part, props, isReady = true }: LatePartProps<Props>) {
  const [isDue, setIsDue] = useState(false);
  useEffect(() => {
    if (isReady) whenIdle(() => setIsDue(true));
  }, [isReady]);
  return (
    isDue && (
      <FailureBoundary fallback={() => null}>
        <FetchedPart part={part} props={props} />
      </FailureBoundary>
    )
  );
}
