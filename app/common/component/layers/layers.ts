import type { ReactNode } from 'react';
import { createObservable, type Observable } from './createObservable';
import { releaseFocus } from './releaseFocus';

interface LevelRules {
  /** A higher rank lies on top. Of one rank the later layer does, since dialogs and sheets open from each other. */
  rank: number;
  /** Waits for an answer. Other layers come and go by themselves. */
  asks?: boolean;
  /** The back key leaves it before the page is asked. */
  takesBackKey?: boolean;
  /** "all" hides the soft keyboard, behind which it would lie; "buttons" leaves the user typing. */
  releases?: 'all' | 'buttons';
  /** Stays when the login ends. */
  outlivesLogin?: boolean;
}

const levels = {
  dialog: { rank: 0, asks: true, takesBackKey: true, releases: 'all' },
  sheet: { rank: 0, asks: true, takesBackKey: true, releases: 'all' },
  /** Hangs on something of the screen, which would move off if the keyboard went. */
  menu: { rank: 0, asks: true, takesBackKey: true, releases: 'buttons' },
  /** Ends with whatever the user does next, which the back key does all the same. */
  guide: { rank: 0, asks: true, releases: 'all' },
  /** Beyond the screen, for a picture of it. */
  canvas: { rank: 0 },
  loading: { rank: 1, releases: 'buttons' },
  banner: { rank: 2 },
  toast: { rank: 3, outlivesLogin: true },
} satisfies Record<string, LevelRules>;

export type LayerLevel = keyof typeof levels;

/** An open layer above all screens. */
export interface Layer {
  /** Draws another element in the layer's place; the other layers aren't drawn again. */
  update(element: ReactNode): void;
  /** Removes this layer, and never one that has taken its place. */
  close(): void;
  isOpen(): boolean;
}

export interface OpenLayer {
  id: number;
  level: LayerLevel;
  element: Observable<ReactNode>;
  leave: () => void;
}

const rulesOf = ({ level }: OpenLayer): LevelRules => levels[level];

const stack = createObservable<readonly OpenLayer[]>([]);
let lastId = 0;

/** The open layers in drawing order. */
export const openLayers: Observable<readonly OpenLayer[]> = stack;

export const waitsForAnswer = (layer: OpenLayer): boolean => rulesOf(layer).asks === true;

export interface LayerOptions {
  /** What the back key and the end of the login call, where there is more to do than to close the layer. */
  leave?: () => void;
  /** Closes the layer after this many milliseconds. */
  lastsFor?: number;
}

/** Shows an element above all screens. */
export function openLayer(
  level: LayerLevel,
  element: ReactNode,
  { leave, lastsFor }: LayerOptions = {},
): Layer {
  const { rank, releases }: LevelRules = levels[level];
  if (releases) releaseFocus(releases === 'all');

  lastId += 1;
  const id = lastId;
  const content = createObservable(element);
  const isOpen = () => stack.get().some((layer) => layer.id === id);
  const close = () => {
    clearTimeout(timer);
    if (isOpen()) stack.set(stack.get().filter((layer) => layer.id !== id));
  };

  const next = [...stack.get()];
  const above = next.findIndex((other) => rulesOf(other).rank > rank);
  next.splice(above < 0 ? next.length : above, 0, { id, level, element: content, leave: leave ?? close });
  stack.set(next);
  const timer = lastsFor === undefined ? undefined : setTimeout(close, lastsFor);
  return { update: content.set, close, isOpen };
}

/** What the back key does first. Gives the level of the layer that took the key, if one did. */
export function leaveTopLayer(): LayerLevel | undefined {
  const top = stack.get().findLast((layer) => rulesOf(layer).takesBackKey);
  top?.leave();
  return top?.level;
}

/** Nobody answers a question of the stall that has just been left. Messages stay: they may say why. */
export function leaveLayersOfLogin(): void {
  const leaving = stack.get().filter((layer) => !rulesOf(layer).outlivesLogin);
  for (const layer of [...leaving].reverse()) layer.leave();
  stack.set(stack.get().filter((layer) => !leaving.includes(layer)));
}
