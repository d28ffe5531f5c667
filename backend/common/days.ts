export const DAY = 86_400_000;

/** Midnight, or as many days before it. */
export function startOfDay(time: number, daysBack = 0): number {
  const day = new Date(time);
  return new Date(day.getFullYear(), day.getMonth(), day.getDate() - daysBack).getTime();
}
