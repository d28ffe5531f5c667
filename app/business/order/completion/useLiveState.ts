import { type RefObject, useCallback, useRef, useState } from 'react';

/** A state whose newest value can be read at once: 确定 may follow a digit before the next drawing. */
export function useLiveState<Value>(
  start: Value,
): [value: Value, change: (edit: (value: Value) => Value) => void, live: Readonly<RefObject<Value>>] {
  const [value, setValue] = useState(start);
  const live = useRef(start);
  const change = useCallback((edit: (value: Value) => Value) => {
    live.current = edit(live.current);
    setValue(live.current);
  }, []);
  return [value, change, live];
}
