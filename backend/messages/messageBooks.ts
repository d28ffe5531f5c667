import type { Message } from './Message';

export interface MessageBooks {
  /** The newest first. */
  messages: Message[];
  /** Those under which all messages were marked as read. */
  readTokens: Set<string>;
}

export const createMessageBooks = (): MessageBooks => ({ messages: [], readTokens: new Set() });
