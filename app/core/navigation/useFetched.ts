import { useEffect, useEffectEvent, useState } from 'react';

/**
 * What `fetch` brings, at once if it is `atHand` already. A failure is thrown to the boundary around the caller. No
 * Suspense: that keeps a screen back until its placeholder has stood for 300 ms.
 */
export function useFetched<Part>(atHand: Part | undefined, fetch: () => Promise<Part>): Part | undefined {
  const [part, setPart] = useState(() => atHand);
  const start = useEffectEvent(fetch);
  useEffect(() => {
    if (part) return;
    start().then(
      (fetched) => setPart(() => fetched),
      (error) =>
        setPart(() => {
          throw error;
        }),
    );
  }, [part]);
  return part;
}
