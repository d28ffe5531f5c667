import { deviceEvents } from '@/platform/deviceEvents';
import { formDB } from './FormDB';

export { FormValidateType } from './FormValidateType';

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    /** The form's fields check themselves. */
    [update: `${string}update`]: undefined;
    /** They empty themselves. */
    [reset: `${string}reset`]: undefined;
  }
}

export const formUpdateEvent = (form: string) => `${form}update` as const;
export const formResetEvent = (form: string) => `${form}reset` as const;

export interface FormState<Values> {
  values: Values;
  validators: Record<string, unknown>;
  isValidate: boolean;
}

/** Most fields hold texts; a page whose fields hold more names its own record of values. */
type TextValues = Record<string, string | undefined>;

/** Where the fields of a form page meet: each field writes its value and validity, the page reads them all. */
export const FormManager = {
  updateValue(form: string, field: string, value: unknown): void {
    formDB.formUpdateValue(form, field, value);
  },

  updateValidate(form: string, field: string, validity: unknown): void {
    formDB.formUpdateValidate(form, field, validity);
  },

  getValue<Value = string>(form: string, field: string): Value | undefined {
    return formDB.formGetValue(form, field) as Value | undefined;
  },

  /** A form is valid once at least one field has been checked and none was refused. */
  getData<Values extends object = TextValues>(form: string): FormState<Values> {
    const { values, validators } = formDB.formGetData(form);
    const answers = Object.values(validators);
    return {
      values: values as Values,
      validators,
      isValidate: answers.length > 0 && answers.every(Boolean),
    };
  },

  /** Every field on screen checks itself during the event, so the answer is fresh. */
  submitAndGetData<Values extends object = TextValues>(form: string): FormState<Values> {
    deviceEvents.emit(formUpdateEvent(form));
    return FormManager.getData<Values>(form);
  },

  /** Fields on screen empty themselves; what the form holds besides them stays. */
  restValueIfNeed(form: string): void {
    deviceEvents.emit(formResetEvent(form));
  },

  reset(form: string): void {
    formDB.formReset(form);
  },
};
