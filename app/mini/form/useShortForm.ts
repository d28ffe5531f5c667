import { useState } from 'react';
import { onceAtRest } from '@/common/component/form/onceAtRest';

interface ShortFormOptions<Field extends string> {
  /** What the fields hold until the user types. */
  saved: Readonly<Record<Field, string>>;
  /** What is wrong with a text; empty when nothing is. */
  findFault: (field: Field, text: string) => string;
  /** Fields that tell of a fault while it is typed. The others wait until they are left, or a save was tried. */
  tellsAtOnce?: readonly Field[];
}

/** The few fields of a form that keeps nothing once it is left. */
export function useShortForm<Field extends string>({
  saved,
  findFault,
  tellsAtOnce = [],
}: ShortFormOptions<Field>) {
  const [typed, setTyped] = useState<Partial<Record<Field, string>>>({});
  const [left, setLeft] = useState(tellsAtOnce);
  const fields = Object.keys(saved) as Field[];
  const values: Record<Field, string> = { ...saved, ...typed };
  /** What is stored is valid as long as nobody has touched it. */
  const faultOf = (field: Field): string =>
    values[field] !== '' && values[field] === saved[field] ? '' : findFault(field, values[field]);

  return {
    values,
    /** For the question about unsaved entries. */
    changes: fields.filter((field) => values[field] !== saved[field]).map((field) => [field, values[field]]),
    /** The properties of a field's input. */
    inputOf: (field: Field) => ({
      value: values[field],
      onChangeText: (text: string) => setTyped((before) => ({ ...before, [field]: text })),
      onBlur: () =>
        onceAtRest(() => setLeft((before) => (before.includes(field) ? before : [...before, field]))),
      validMessage: left.includes(field) ? faultOf(field) : '',
    }),
    /** Shows all that is wrong. True when nothing is. */
    check: (): boolean => {
      setLeft(fields);
      return fields.every((field) => faultOf(field) === '');
    },
  };
}
