import { startTransition, useCallback, useState } from 'react';

/** What is looked for in a long list. A typed letter shows at once in its field; the list follows. */
export function useSearchText() {
  const [text, setText] = useState('');
  const search = useCallback((typed: string) => startTransition(() => setText(typed)), []);
  return [text, search] as const;
}
