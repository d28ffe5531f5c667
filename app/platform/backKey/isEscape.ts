interface KeyPress {
  key: string;
  isComposing: boolean;
  keyCode: number;
}

/** How Safari marks the keys of an input method, also the one that comes after the composition has ended. */
const OF_INPUT_METHOD = 229;

/** Whether the Escape key was meant for the app. One that drops a half-typed word belongs to the input method. */
export const isEscape = ({ key, isComposing, keyCode }: KeyPress): boolean =>
  key === 'Escape' && !isComposing && keyCode !== OF_INPUT_METHOD;
