import { useEffect } from 'react';
import type { PageNavigation } from '@/core/navigation/pageProps';
import type { Load } from '@/core/useLoad';
import { useSteady } from '@/core/useSteady';
import { Loading } from './Loading';

/**
 * Shows that a page loads what it has nothing of yet. `reload` is for whoever wishes to load again, and shows that, too:
 * always with one sign, which a tap ends.
 */
export function useLoadSign<Data>(navigation: Pick<PageNavigation, 'isFocused'>, loaded: Load<Data>) {
  const { data, refusal, load } = loaded;
  const isLoading = data === undefined && refusal === undefined;
  useEffect(() => (isLoading ? Loading.waitingTouch() : undefined), [isLoading]);
  const reload = useSteady(async () => {
    // A page that covers this one must not be covered in its turn.
    const endWait = data !== undefined && navigation.isFocused() ? Loading.waitingTouch() : undefined;
    await load();
    endWait?.();
  });
  return { data, refusal, load, isLoading, reload };
}
