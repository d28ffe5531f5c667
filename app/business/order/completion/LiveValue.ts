import { useSyncExternalStore } from 'react';

/**
 * What a page edits. It can be read at once, as 确定 may follow a digit before the next drawing, and each piece of the
 * page draws only what it selects.
 */
export class LiveValue<Value> {
  private readonly listeners = new Set<() => void>();

  constructor(public current: Value) {}

  change(edit: (value: Value) => Value): void {
    this.current = edit(this.current);
    for (const listener of this.listeners) listener();
  }

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };
}

export const useLiveValue = <Value, Selected>(
  live: LiveValue<Value>,
  select: (value: Value) => Selected,
): Selected => useSyncExternalStore(live.subscribe, () => select(live.current));
