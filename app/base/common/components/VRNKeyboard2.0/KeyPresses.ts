import { isCommitKey } from './KeyboardModel';
import { isNear, type KeyPlace, keyAt } from './keyPlaces';
import type { KeyItem } from './types';

/** Names a finger for as long as it touches the screen. */
export type Finger = string | number;

/**
 * The fingers on a keyboard. A key counts when its finger lifts or, as two thumbs overlap, when the next finger
 * comes down: so keys arrive in the order in which they were touched.
 */
export class KeyPresses {
  private readonly held = new Map<Finger, KeyPlace>();
  private readonly listeners = new Set<() => void>();
  private isInUse = false;

  constructor(
    public places: readonly KeyPlace[],
    private readonly onPress: (key: KeyItem) => void,
    /** Whether somebody can have seen the keyboard yet. */
    private readonly isSettled: () => boolean,
  ) {}

  down(finger: Finger, x: number, y: number): void {
    const place = keyAt(this.places, x, y);
    // Phones may tell of one finger twice.
    if (!place || this.held.has(finger)) return;
    // Whoever taps 下单 once more while the pay screen comes up must not take the money with that.
    if (!this.isInUse && isCommitKey(place.key) && !this.isSettled()) return;
    this.isInUse = true;
    const earlier = [...this.held.values()];
    this.held.clear();
    this.held.set(finger, place);
    this.redraw();
    for (const { key } of earlier) this.press(key);
  }

  up(finger: Finger, x: number, y: number): void {
    const place = this.held.get(finger);
    if (!place) return;
    this.cancel(finger);
    if (isNear(place, x, y)) this.press(place.key);
  }

  cancel(finger: Finger): void {
    if (this.held.delete(finger)) this.redraw();
  }

  /** Presses the key that was touched as it is now; one that was exchanged under the finger does nothing. */
  press({ keyType, keyValue }: KeyItem): void {
    const now = this.places.find(({ key }) => key.keyType === keyType && key.keyValue === keyValue);
    if (now) this.onPress(now.key);
  }

  isHeld({ keyValue }: KeyItem): boolean {
    for (const { key } of this.held.values()) if (key.keyValue === keyValue) return true;
    return false;
  }

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  private redraw(): void {
    for (const listener of this.listeners) listener();
  }
}
