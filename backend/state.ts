import type { Books } from './books';
import { createSystemNotices, type SystemNotice } from './demo/messages';
import type { Person, Stall } from './demo/people';
import { people, stalls } from './demo/people';
import { createStallConfiguration, type StallConfiguration } from './demo/stallConfiguration';
import type { SmsCodes } from './login/smsCodes';
import { NetPrinter } from './printing/NetPrinter';

export interface Session {
  token: string;
  personId: number;
  stallId: number;
  expires: number;
}

export interface StallSize {
  goods?: number;
  buyers?: number;
  /** What the stall has sold before; none unless somebody asks for them. */
  orders?: number;
}

export interface BackendState {
  people: Person[];
  stalls: Stall[];
  configurations: Map<number, StallConfiguration>;
  sessions: Map<string, Session>;
  /** By phone number, for a login. */
  smsCodes: SmsCodes;
  /** Those that confirm that an account is given up. */
  cancellationCodes: SmsCodes;
  /** By stall; `openBooks` gets them. */
  books: Map<number, Books>;
  /** Called when a stall's books are opened for the first time. */
  onNewBooks: (stallId: number, now: number) => void;
  stallSize: StallSize;
  /** Told of everything an operator would like to see: SMS codes, refusals. */
  log: (line: string) => void;
  /** The newest first. */
  systemNotices: SystemNotice[];
  files: Map<string, Uint8Array<ArrayBuffer>>;
  netPrinter: NetPrinter;
  eventLog: { messageType: string; messageTime: string; message: string }[];
  /** Events of use, as they were counted. */
  eventPoints: { key: unknown; param: unknown }[];
}

export function createState(stallSize: StallSize = {}, log: BackendState['log'] = () => {}): BackendState {
  return {
    people: structuredClone(people),
    stalls: structuredClone(stalls),
    configurations: new Map(stalls.map((stall) => [stall.id, createStallConfiguration(stall)])),
    sessions: new Map(),
    smsCodes: new Map(),
    cancellationCodes: new Map(),
    books: new Map(),
    onNewBooks: () => {},
    stallSize,
    log,
    systemNotices: createSystemNotices(Date.now()),
    files: new Map(),
    netPrinter: new NetPrinter(),
    eventLog: [],
    eventPoints: [],
  };
}
