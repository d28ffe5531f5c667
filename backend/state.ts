import type { Person, Stall } from './demo/people';
import { people, stalls } from './demo/people';
import { createStallConfiguration, type StallConfiguration } from './demo/stallConfiguration';

export interface Session {
  token: string;
  personId: number;
  stallId: number;
  expires: number;
}

export interface BackendState {
  people: Person[];
  stalls: Stall[];
  configurations: Map<number, StallConfiguration>;
  sessions: Map<string, Session>;
  smsCodes: Map<string, { code: string; expires: number }>;
  /** Idempotency tokens that were handed out, each with the submissions that have spent it. */
  idempotentTokens: Map<string, Map<string, unknown>>;
  files: Map<string, { bytes: Uint8Array; type: string }>;
  eventLog: { messageType: string; messageTime: string; message: string }[];
}

export function createState(): BackendState {
  return {
    people: structuredClone(people),
    stalls: structuredClone(stalls),
    configurations: new Map(stalls.map((stall) => [stall.id, createStallConfiguration(stall)])),
    sessions: new Map(),
    smsCodes: new Map(),
    idempotentTokens: new Map(),
    files: new Map(),
    eventLog: [],
  };
}
