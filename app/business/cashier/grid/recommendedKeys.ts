const MOST_KEYS = 28;

/** The characters that most names begin with. */
export function recommendedKeys(names: readonly string[]): string[] {
  const counts = new Map<string, number>();
  for (const name of names) {
    // Some rare characters are two units long.
    const [first] = name;
    if (first) counts.set(first, (counts.get(first) ?? 0) + 1);
  }
  return [...counts]
    .sort(([, a], [, b]) => b - a)
    .slice(0, MOST_KEYS)
    .map(([character]) => character);
}
