import { isEscape } from './isEscape';
import type { BackKeyHandler, OnBackKey } from './types';

export type { BackKeyHandler } from './types';

interface Entry {
  handler: BackKeyHandler;
}

const entries: Entry[] = [];

/** The latest handler that consumes the key gets it. */
const ask = (): boolean => [...entries].reverse().some(({ handler }) => handler());

function pressed(event: KeyboardEvent): void {
  if (isEscape(event) && ask()) event.preventDefault();
}

// The back key of a phone, or a swipe from the edge, goes back in the browser's history. It would close the app in the
// middle of a sale, so the app lays entries of its own into the history for it to take away. Browsers skip entries that
// come without a touch: each touch adds one, for as many pages and dialogs as may lie over each other.

const MOST_STEPS = 8;
/** Of our entries, how many lie below the current place in the history. */
const stepsOf = (state: { backSteps?: number } | null): number => state?.backSteps ?? 0;
let steps = 0;
let isLeaving = false;

function addStep(): void {
  steps = stepsOf(history.state);
  if (steps >= MOST_STEPS) return;
  steps += 1;
  history.pushState({ backSteps: steps }, '');
}

function wentBack({ state }: PopStateEvent): void {
  const isBack = stepsOf(state) < steps;
  steps = stepsOf(state);
  if (isLeaving || !isBack) {
    isLeaving = false;
    return;
  }
  // Nothing is left to close: the next press leaves the app.
  if (!ask() && steps > 0) {
    isLeaving = true;
    history.go(-steps);
  }
}

function listen(): void {
  steps = stepsOf(history.state);
  window.addEventListener('keydown', pressed);
  window.addEventListener('pointerup', addStep, true);
  window.addEventListener('popstate', wentBack);
}

function stopListening(): void {
  window.removeEventListener('keydown', pressed);
  window.removeEventListener('pointerup', addStep, true);
  window.removeEventListener('popstate', wentBack);
}

/** In the browser the Escape key is the back key, and so is whatever goes back in its history. */
export const onBackKey: OnBackKey = (handler) => {
  const entry = { handler };
  if (entries.length === 0) listen();
  entries.push(entry);
  return () => {
    const place = entries.indexOf(entry);
    if (place === -1) return;
    entries.splice(place, 1);
    if (entries.length === 0) stopListening();
  };
};
