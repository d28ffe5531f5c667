const textOf = (row: unknown, field: string): string | undefined => {
  const value = (row as Record<string, unknown>)[field];
  // Rows without the field count as one value.
  return value === undefined || value === null ? undefined : String(value);
};

/** The rows of a page whose value of `field` is new, both among the rows before it and in the page itself. */
export function removeRepeats<Row>(before: readonly Row[], page: readonly Row[], field: string): Row[] {
  const seen = new Set(before.map((row) => textOf(row, field)));
  return page.filter((row) => {
    const value = textOf(row, field);
    if (seen.has(value)) return false;
    seen.add(value);
    return true;
  });
}
