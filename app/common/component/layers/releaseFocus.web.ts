/** In a browser the button pressed last keeps the focus, and the Enter key would press it again under the layer. */
export function releaseFocus(inputsToo: boolean): void {
  const focused = document.activeElement;
  if (!(focused instanceof HTMLElement)) return;
  if (inputsToo || !focused.matches('input, textarea')) focused.blur();
}
