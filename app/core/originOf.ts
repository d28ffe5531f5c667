/** Scheme, host and port. Nothing for pages without an origin of their own, such as those written into another page. */
export function originOf(address: string): string | undefined {
  try {
    const { origin } = new URL(address);
    return origin === 'null' ? undefined : origin;
  } catch {
    return undefined;
  }
}
