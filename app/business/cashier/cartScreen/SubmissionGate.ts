import { startAwakeTimer } from '@/core/startAwakeTimer';

/** Some submissions have no answer: after this time the cashier may try again. */
const LONGEST_WAIT = 15_000;

/** Lets one submission through at a time. */
export class SubmissionGate {
  private current?: object;

  /** Gives the function that opens the gate again, or nothing while another submission is on its way. */
  enter(): (() => void) | undefined {
    if (this.current) return undefined;
    const submission = {};
    this.current = submission;
    const leave = () => {
      stopTimer();
      // A late answer must not open the gate behind the submission that came after it.
      if (this.current === submission) this.current = undefined;
    };
    const stopTimer = startAwakeTimer(leave, LONGEST_WAIT);
    return leave;
  }
}
