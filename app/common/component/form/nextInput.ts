/** An input of a form that can take over the focus. */
export interface PlacedInput {
  focus(): void;
  measureInWindow(tell: (left: number, top: number) => void): void;
}

const inputsOfForms = new Map<string, Set<PlacedInput>>();

/** Gives a function that takes the input out again. */
export function joinForm(form: string, input: PlacedInput): () => void {
  const inputs = inputsOfForms.get(form) ?? new Set();
  inputsOfForms.set(form, inputs.add(input));
  return () => {
    inputs.delete(input);
    if (inputs.size === 0 && inputsOfForms.get(form) === inputs) inputsOfForms.delete(form);
  };
}

const placeOf = (input: PlacedInput) =>
  new Promise<{ input: PlacedInput; left: number; top: number }>((resolve) =>
    input.measureInWindow((left, top) => resolve({ input, left, top })),
  );

/**
 * Moves the focus to the next input of the form, in reading order. The places on screen decide, as fields may
 * come and go. False when there is none.
 */
export async function focusNextInput(form: string, current: PlacedInput): Promise<boolean> {
  const places = await Promise.all([...(inputsOfForms.get(form) ?? [])].map(placeOf));
  const order = places.sort((a, b) => a.top - b.top || a.left - b.left).map(({ input }) => input);
  const next = order[order.indexOf(current) + 1];
  next?.focus();
  return next !== undefined;
}
