import type { ReactNode } from 'react';

/** A higher rank lies on top. Sheets and dialogs open from each other, so of these the later one does. */
const ranks = { search: 0, popup: 1, modal: 1, loading: 2, banner: 3, toast: 4 };

export type LayerLevel = keyof typeof ranks;

/** An open layer above all screens. */
export interface Layer {
  /** Draws another element in the layer's place; the other layers aren't drawn again. */
  update(element: ReactNode): void;
  /** Removes the layer. Closing it again does nothing. */
  close(): void;
}

/** A value that the layer host follows. */
export interface Observable<T> {
  get(): T;
  subscribe(listener: () => void): () => void;
}

export interface OpenLayer {
  id: number;
  level: LayerLevel;
  element: Observable<ReactNode>;
}

function createObservable<T>(initial: T) {
  let value = initial;
  const listeners = new Set<() => void>();
  return {
    get: () => value,
    set: (next: T) => {
      value = next;
      for (const listener of [...listeners]) listener();
    },
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}

const stack = createObservable<readonly OpenLayer[]>([]);
let lastId = 0;

/** The open layers in drawing order. */
export const openLayers: Observable<readonly OpenLayer[]> = stack;

/** Shows an element above all screens. Of two layers of one rank the later one lies on top. */
export function openLayer(level: LayerLevel, element: ReactNode): Layer {
  lastId += 1;
  const id = lastId;
  const content = createObservable(element);
  const above = stack.get().findIndex((other) => ranks[other.level] > ranks[level]);
  const next = [...stack.get()];
  next.splice(above < 0 ? next.length : above, 0, { id, level, element: content });
  stack.set(next);
  return {
    update: content.set,
    close: () => {
      if (stack.get().some((layer) => layer.id === id)) {
        stack.set(stack.get().filter((layer) => layer.id !== id));
      }
    },
  };
}
