/** What a page sends through `h5Handler`. */
export interface H5BridgeMessage {
  name: string;
  /** Anything that JSON can hold but null; an empty record when the page has sent nothing. */
  data: unknown;
}

/** Nothing when the text is no message. */
export function readMessage(text: string): H5BridgeMessage | undefined {
  try {
    const { name, data = {} } = JSON.parse(text);
    return typeof name === 'string' && data !== null ? { name, data } : undefined;
  } catch {
    return undefined;
  }
}

/** The members of a message's data. Pages give numbers as texts and the other way round. */
export const membersOf = (data: unknown): Readonly<Record<string, unknown>> =>
  typeof data === 'object' && data !== null && !Array.isArray(data) ? (data as Record<string, unknown>) : {};

/** A text or a number as text; empty for anything else. */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** Looks up a name that a page has sent. Every record has members that nobody wrote into it, like "constructor". */
export const ownMember = <Member>(
  record: Readonly<Record<string, Member>>,
  name: string,
): Member | undefined => (Object.hasOwn(record, name) ? record[name] : undefined);
