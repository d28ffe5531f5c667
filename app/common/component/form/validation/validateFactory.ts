import { check } from '@/core/check';
import type { FormValidateType } from '@/core/form/FormValidateType';
import { kinds } from './kinds';
import {
  type FormValidateCheckModel,
  type FormValidateModel,
  InitialFormValidateCheckModel,
  InitialFormValidateModel,
} from './models';
import { PASS } from './rules';

/** The input settings of a kind. */
export function checkFactory(kind?: FormValidateType): FormValidateCheckModel {
  return { ...InitialFormValidateCheckModel, ...(kind === undefined ? null : kinds[kind]?.settings) };
}

function checkInFull(value: unknown, kind?: FormValidateType, requisite = false): FormValidateModel {
  const result: FormValidateModel = { ...InitialFormValidateModel, value };
  const tested = {
    text: String(value ?? ''),
    isMissing: requisite && check.isEmptyNew(value),
    settings: checkFactory(kind),
  };
  for (const rule of (kind !== undefined && kinds[kind]?.rules) || []) {
    const fault = rule(tested);
    if (fault === PASS) break;
    if (fault) {
      const { message, typing, specialMessage = typing ? message : '' } = fault;
      return { ...result, isValid: false, message, specialMessage };
    }
  }
  return result;
}

/**
 * Checks a value. Any true `special` finds only the faults that are worth a message while the user types; the
 * others wait until the field is left or the form is sent.
 */
export function validateFactory(
  value: unknown,
  kind?: FormValidateType,
  requisite?: boolean,
  special?: unknown,
): FormValidateModel {
  const result = checkInFull(value, kind, requisite);
  return special && !result.specialMessage ? { ...InitialFormValidateModel } : result;
}
