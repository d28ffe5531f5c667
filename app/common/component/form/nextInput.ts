import type { TextInput } from 'react-native';

const inputsOfForms = new Map<string, Set<TextInput>>();

/** Gives a function that takes the input out again. */
export function joinForm(form: string, input: TextInput): () => void {
  const inputs = inputsOfForms.get(form) ?? new Set();
  inputsOfForms.set(form, inputs.add(input));
  return () => {
    inputs.delete(input);
    if (inputs.size === 0 && inputsOfForms.get(form) === inputs) inputsOfForms.delete(form);
  };
}

const FOLLOWING = 4;

const isBefore = (a: TextInput, b: TextInput) => (a.compareDocumentPosition(b) & FOLLOWING) !== 0;

/**
 * Moves the focus to the next input of the form. The tree tells the order, as fields may come and go. False when
 * there is none.
 */
export function focusNextInput(form: string, current: TextInput): boolean {
  let next: TextInput | undefined;
  for (const input of inputsOfForms.get(form) ?? []) {
    if (isBefore(current, input) && (!next || isBefore(input, next))) next = input;
  }
  next?.focus();
  return next !== undefined;
}
