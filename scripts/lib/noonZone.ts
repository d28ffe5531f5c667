const utcHour = new Date().getUTCHours();

/**
 * Where it's noon while the tests run: soon after midnight a stall has sold nothing today, and soon before it a test
 * would end on another day. "Etc/GMT-8" is 8 hours ahead of UTC. The backend runs in the tests' own process and counts
 * days where its stalls are, as their phones and browsers do.
 */
export const noonZone = `Etc/GMT${utcHour < 12 ? '-' : '+'}${Math.abs(12 - utcHour)}`;

/** Jest calls it before the first test. */
export default function moveToNoon(): void {
  process.env.TZ = noonZone;
}
