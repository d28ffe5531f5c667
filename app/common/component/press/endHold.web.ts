/** A browser may send a click when the finger lifts, which would hit what the long press has just opened under it. */
export function endHold(): void {
  const lifted = new AbortController();
  const { signal } = lifted;
  document.addEventListener('touchend', (event) => event.preventDefault(), {
    capture: true,
    once: true,
    passive: false,
    signal,
  });
  // It was a mouse, or the browser took the finger over to scroll: the next touch is another press.
  for (const end of ['mouseup', 'touchcancel']) {
    document.addEventListener(end, () => lifted.abort(), { capture: true, once: true, signal });
  }
}
