let isPressing = false;
let isComposing = false;
let waiting: (() => void)[] = [];

function rest(): void {
  if (isPressing || isComposing) return;
  const shows = waiting;
  waiting = [];
  for (const show of shows) show();
}

// A field loses the focus when the mouse goes down, or what a browser makes of a touch; the click comes last.
document.addEventListener(
  'mousedown',
  () => {
    isPressing = true;
  },
  true,
);
for (const end of ['mouseup', 'dragend']) {
  document.addEventListener(
    end,
    () =>
      setTimeout(() => {
        isPressing = false;
        // A press ends the word, but a field that goes with its dialog doesn't say so.
        isComposing = false;
        rest();
      }),
    true,
  );
}

document.addEventListener(
  'input',
  (event) => {
    isComposing = (event as InputEvent).isComposing;
  },
  true,
);
document.addEventListener(
  'compositionend',
  () => {
    isComposing = false;
    rest();
  },
  true,
);

/**
 * Shows what a field has to say, once no press and no word is half done. A message that appears in the middle of a press
 * moves the button away from under the finger. And the letters that an input method shows while it composes a word are no
 * fault of the field.
 */
export function onceAtRest(show: () => void): void {
  if (isPressing || isComposing) waiting.push(show);
  else show();
}
