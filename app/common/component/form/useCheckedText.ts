import { useState } from 'react';
import type { FormValidateType } from '@/core/form/FormValidateType';
import { onceAtRest } from './onceAtRest';
import { validateFactory } from './validation';

export interface CheckedTextOptions {
  /** The text to start with; a later change isn't followed. */
  value?: string | number | null;
  validType?: FormValidateType;
  /** Gets every new text and whether it passes. */
  onChangeText?: (text: string, isValid: boolean) => void;
}

function checkText(text: string, limit?: number, validType?: FormValidateType) {
  if (limit && text.length > limit) return { isValid: false, message: `不得超过${limit}个字` };
  if (validType !== undefined) return validateFactory(text, validType, true);
  return { isValid: true, message: '' };
}

/** A text that an input keeps itself, and what is wrong with it. */
export function useCheckedText({ value, validType, onChangeText }: CheckedTextOptions, limit?: number) {
  const [text, setText] = useState(String(value ?? ''));
  const [{ isValid, message }, setResult] = useState({ isValid: true, message: '' });

  const change = (next: string) => {
    const result = checkText(next, limit, validType);
    setText(next);
    onceAtRest(() => setResult(result));
    onChangeText?.(next, result.isValid);
  };
  return { text, isValid, message, change };
}
