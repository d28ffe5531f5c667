/** From the start on, until just before the end. One that wasn't asked for is no limit. */
export const isWithin = (time: number, start?: unknown, end?: unknown): boolean =>
  (!start || time >= Number(start)) && (!end || time < Number(end));
