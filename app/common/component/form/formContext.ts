import { createContext } from 'react';

/** The form that a field stands in, however deep. */
export interface FieldsForm {
  /** The name under which its fields are kept; empty where there is no form, and once it has gone. */
  getName: () => string;
  tellOfChange: () => void;
}

export const FormContext = createContext<FieldsForm>({ getName: () => '', tellOfChange: () => {} });
