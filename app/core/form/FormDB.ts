/*
 * Keeps a form's values and validity answers together in one row, as a single JSON text. Reads go
 * through formFetch, which makes an empty row when none is there, so even asking for a value can
 * write to the store. A change reads the whole record, copies it with one field replaced and hands
 * the copy back, so the row exists by the time it is updated.
 */
import { BaseDB, filterFor, formSchema } from '@/login/database/BaseDB';
import type { FormRow } from '@/login/database/schemas';

export interface FormRecord {
  values: Record<string, unknown>;
  validators: Record<string, unknown>;
}

/** What the fields of each form hold, so that a half-filled form outlives its page and the app. */
export class FormDB extends BaseDB<typeof formSchema> {
  constructor() {
    super(formSchema);
  }

  formLoad(form: string): FormRow[] {
    return this.loadByConditions(filterFor({ form }));
  }

  /** The form's row, which is made when there is none yet. */
  formFetch(form: string): FormRow {
    const [saved] = this.formLoad(form);
    if (saved) return saved;
    const row: FormRow = { form, data: JSON.stringify({ values: {}, validators: {} }) };
    this.createByObj(row);
    return row;
  }

  formGetResult(form: string): { form: string; data: FormRecord } {
    return { form, data: JSON.parse(this.formFetch(form).data) };
  }

  formGetData(form: string): FormRecord {
    return this.formGetResult(form).data;
  }

  formGetValue(form: string, field: string): unknown {
    return this.formGetData(form).values[field];
  }

  /**
   * Gives the row as it would be and saves nothing; formUpdateValue does that. A value of
   * undefined drops out of the JSON, so the field then reads as never filled.
   */
  formGetChangeResultValue(form: string, field: string, value: unknown): FormRow {
    const data = this.formGetData(form);
    return { form, data: JSON.stringify({ ...data, values: { ...data.values, [field]: value } }) };
  }

  formGetChangeResultValidate(form: string, field: string, validity: unknown): FormRow {
    const data = this.formGetData(form);
    return { form, data: JSON.stringify({ ...data, validators: { ...data.validators, [field]: validity } }) };
  }

  formUpdateValue(form: string, field: string, value: unknown): void {
    this.updateDataByObj(this.formGetChangeResultValue(form, field, value));
  }

  formUpdateValidate(form: string, field: string, validity: unknown): void {
    this.updateDataByObj(this.formGetChangeResultValidate(form, field, validity));
  }

  /**
   * Validity goes with the values; the next read starts from an empty row.
   */
  formReset(form: string): void {
    this.removeDataByConditions(filterFor({ form }));
  }
}

export const formDB = new FormDB();
