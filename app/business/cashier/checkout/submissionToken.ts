import { getLocalStorageKey } from '../../../login/getLocalStorageKey';
import { storage } from '../../../platform/storage';

// The answer to a submission can get lost when the backend has carried it out already. It knows a repetition by the
// token, which the next cart screen, or the next run of the app, would not have any more. So the cart is kept with it
// as it was sent. A cart that was changed since is another submission.

interface Submission {
  body: string;
  token: string;
}

const STORAGE_KEY = 'submissions';
/** One for each buyer tab. */
const MOST_KEPT = 3;

function read(): Submission[] {
  try {
    return JSON.parse(storage.getText(getLocalStorageKey(STORAGE_KEY)) ?? '[]');
  } catch (error) {
    console.warn('The tokens of earlier submissions could not be read', error);
    return [];
  }
}

function write(submissions: Submission[]): void {
  try {
    storage.setText(getLocalStorageKey(STORAGE_KEY), JSON.stringify(submissions));
  } catch (error) {
    console.warn('The token of the submission was not kept', error);
  }
}

/** The token that this very cart was sent with before. */
export const getSubmissionToken = (body: string): string | undefined =>
  read().find((submission) => submission.body === body)?.token;

export const forgetSubmission = (body: string): void =>
  write(read().filter((submission) => submission.body !== body));

export const keepSubmission = (body: string, token: string): void =>
  write([...read().filter((submission) => submission.body !== body), { body, token }].slice(-MOST_KEPT));
