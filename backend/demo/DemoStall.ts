import type { StallRole } from '@/login/stallRoles';
import type { Books } from '../books';
import type { Call, Endpoint } from '../call';
import type { JsonRecord } from '../protocol';
import type { BackendState } from '../state';
import { MINIMAL_EDITION, type Person } from './people';

/** A stall whose people have worked before anybody logs in: they ask the same endpoints as the app. */
export class DemoStall {
  readonly isMinimal: boolean;

  constructor(
    readonly state: BackendState,
    readonly stallId: number,
    readonly books: Books,
    /** Does whatever is done by nobody in particular. */
    private readonly owner: Person,
    /** When the demo begins. */
    readonly now: number,
  ) {
    this.isMinimal = state.stalls.find(({ id }) => id === stallId)?.type === MINIMAL_EDITION;
  }

  peopleAs(...held: StallRole[]): Person[] {
    return this.state.people.filter(
      ({ cancelled, memberships }) =>
        !cancelled &&
        memberships.some(
          ({ stallId, enable, roles }) =>
            stallId === this.stallId && enable && roles.some((role) => held.includes(role)),
        ),
    );
  }

  callAt(time: number, body: JsonRecord = {}, { personId } = this.owner): Call {
    return {
      state: this.state,
      session: { token: '', personId, stallId: this.stallId, expires: 0 },
      body,
      now: time,
      query: {},
      segments: [],
      idempotentToken: '',
      origin: '',
    };
  }

  ask<Answer>({ answer }: Endpoint, time: number, body: JsonRecord, person = this.owner): Answer {
    return answer(this.callAt(time, body, person)) as Answer;
  }
}
