/** The rows with one of them at another place; the same list when it stands there already. */
export function moveRow<Row extends { id: number }>(
  rows: readonly Row[],
  id: number,
  place: number,
): readonly Row[] {
  const moved = rows.find((row) => row.id === id);
  if (!moved || rows[place] === moved) return rows;
  const others = rows.filter((row) => row !== moved);
  return [...others.slice(0, place), moved, ...others.slice(place)];
}
