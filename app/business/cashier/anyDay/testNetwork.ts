import type { Backend } from '../../../../backend/createBackend';
import { passTime } from './testClock';

const LONGER_THAN_ANYBODY_WAITS = 60_000;

/** Goods lists always come: without them nobody could do anything. */
const isSafe = (path: string): boolean => path.endsWith('product/list');

const isReading = (method: string, path: string): boolean =>
  (method === 'GET' && !path.includes('takeOutMemo')) ||
  /(duty\/v404\/data|batchSettlement\/list)$/.test(path);

/** The moods of the network and of the backend: requests and answers get lost, or are refused for now. */
export class Network {
  /** Since this was reset, an answer got lost, or something else went on: the user can't know all. */
  isUnheard = false;
  /** The latest one that something was sent under. */
  token = '';
  /** What goes on while an answer is on its way. */
  meanwhile: (path: string) => Promise<void> = async () => {};

  private patientPeople = 0;
  private readonly lostTokens = new Set<string>();

  constructor(
    backend: Backend,
    private readonly roll: (sides: number) => number,
    private readonly steps: string[],
  ) {
    const answer = backend.fetch;
    backend.fetch = (request) => this.carry(request, answer);
  }

  /** Everything arrives. */
  get isCalm(): boolean {
    return this.patientPeople > 0;
  }

  /** From now on everybody tries until it works. */
  calmDown(): void {
    this.patientPeople += 1;
  }

  /** Somebody tries until it works, while others may do so, too. */
  async calmly(action: () => Promise<void>): Promise<void> {
    this.patientPeople += 1;
    try {
      await action();
    } finally {
      this.patientPeople -= 1;
    }
  }

  private async carry(request: Request, answer: Backend['fetch']): Promise<Response> {
    const { roll } = this;
    const { pathname: path } = new URL(request.url);
    const isCalm = this.isCalm || isSafe(path);
    const token = request.headers.get('idempotentToken') ?? '';
    if (token) this.token = token;
    const luck = isCalm ? 0 : roll(isReading(request.method, path) ? 40 : 6);
    const isLost = luck === 1;
    const isBooked = isLost && roll(3) > 0;
    // Also what comes again because its answer was lost: the refusal tells nothing of the first time.
    const isRefused = luck === 2 || (!isCalm && this.lostTokens.has(token) && roll(3) === 0);
    if (isRefused) return Response.json({ code: 4001, msg: '系统维护中' });
    const reply = !isLost || isBooked ? await answer(request) : undefined;
    if (!isCalm) await this.meanwhile(path);
    const isLate = !isCalm && !isLost && roll(30) === 0;
    if (reply && !isLost && !isLate) return reply;
    this.steps.push(`${isLate ? 'late' : 'lost'} ${isBooked || isLate} ${path.split('/').at(-1)}`);
    this.isUnheard = true;
    if (token) this.lostTokens.add(token);
    if (reply && isLate) {
      passTime(LONGER_THAN_ANYBODY_WAITS);
      return reply;
    }
    if (roll(2)) return Response.json({}, { status: 504 });
    throw new TypeError('Network request failed');
  }
}
