import { useReducer } from 'react';

const isAmount = (text: string, maxValue: number): boolean =>
  (text === '' || /^(0|[1-9]\d*)(\.\d{0,2})?$/.test(text)) && Number(text) <= maxValue;

/** Hears of each text of a number field, and passes on those that are a number within the limit. */
export function useAmountTyping(onChange: ((text: string) => void) | undefined, maxValue: number) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  return (text: string): void => {
    if (isAmount(text, maxValue)) onChange?.(text);
    // The field shows what was typed until it is drawn with its owner's value again.
    else redraw();
  };
}
