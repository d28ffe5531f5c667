type Values = Readonly<Record<string, unknown>>;

/** Nothing was entered: a switch that is off and the number 0 count as empty too. */
const isAbsent = (value: unknown): boolean => !value || (Array.isArray(value) && value.length === 0);

export const hasNoValue = (values: Values): boolean => Object.values(values).every(isAbsent);

/** The values whose change the user would miss. Names keep their order, so that equal forms give equal texts. */
export const trackedValues = (values: Values, ignored: readonly string[] = []): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(values).filter(([name, value]) => !ignored.includes(name) && !isAbsent(value)),
  );
