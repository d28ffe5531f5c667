import { check } from './check';
import { FormManager, FormValidateType } from './form/FormManager';
import { math } from './math';
import { timeFormat } from './timeFormat';

/** For screens only: lower modules import the single files, or they would end up importing themselves. */
export const commonUtils = { check, math, timeFormat, FormManager, ValidateType: FormValidateType };
