import { getLocalStorageKey, type Owner } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';
import { noteEndedCart } from './endedCarts';
import { type CalculationItem, goodsText } from './wireForm';

// The answer to a submission, or to its payment, can get lost when the backend has carried it out already. It knows a
// repetition by the token, which the next cart screen, or the next run of the app, would not have any more. So the
// token stays with its cart until that ends, whatever the cashier changes meanwhile.

/** What is sent, as far as it tells one submission from another. */
interface Body {
  cartId?: number;
  strategyEnum: string;
  calculationItemList?: readonly CalculationItem[];
  chargeOrderFee?: number;
}

interface Submission extends Pick<Body, 'cartId' | 'strategyEnum'> {
  token: string;
  /** The goods of the order that has come of it. */
  sold?: string;
}

const STORAGE_KEY = 'submissions';
/** More than there are buyer tabs: a changed order that was left leaves its token behind. */
const MOST_KEPT = 8;
/** In place of the kind: nothing more can be made of the token. */
const SPENT = 'SPENT';
/** A cart screen that stays open still has the tokens of the last carts. */
const MOST_SPENT = 20;

const spent = ({ token }: Submission): Submission => ({ strategyEnum: SPENT, token });

const read = (owner?: Owner): Submission[] => notes.getRecord(getLocalStorageKey(STORAGE_KEY, owner)) ?? [];

function write(submissions: Submission[], owner?: Owner): void {
  const isSpent = ({ strategyEnum }: Submission) => strategyEnum === SPENT;
  notes.setRecord(getLocalStorageKey(STORAGE_KEY, owner), [
    ...submissions.filter(isSpent).slice(-MOST_SPENT),
    ...submissions.filter((submission) => !isSpent(submission)).slice(-MOST_KEPT),
  ]);
}

const isAbout =
  ({ cartId, strategyEnum }: Body) =>
  (submission: Submission): boolean =>
    submission.cartId === cartId && submission.strategyEnum === strategyEnum;

/** The token under which the cart has to go out again. */
export const getSubmissionToken = (body: Body): string | undefined => read().find(isAbout(body))?.token;

const soldWith = ({ calculationItemList = [], chargeOrderFee }: Body) =>
  goodsText(calculationItemList, chargeOrderFee);

/** Whether the order of the cart's token holds other goods than the cart. */
export function isOutgrown(body: Body): boolean {
  const sold = read().find(isAbout(body))?.sold;
  return sold !== undefined && sold !== soldWith(body);
}

/**
 * A cart screen has one token for whatever it sends. Once that marks one cart, as one thing, it marks nothing else: the
 * backend would take the second for the first.
 */
export const isFreeToken = (body: Body, token: string): boolean =>
  !read().some((submission) => submission.token === token && !isAbout(body)(submission));

/** `isMade` tells that the backend has made an order of the body. */
export function keepSubmission(body: Body, token: string | null | undefined, isMade = false): void {
  const { cartId, strategyEnum } = body;
  if (!cartId || !token) return;
  const submissions = read();
  const earlier = submissions.find(isAbout(body));
  const others = submissions.filter((submission) => submission !== earlier);
  if (earlier && earlier.token !== token) others.push(spent(earlier));
  const soldBefore = earlier?.token === token ? earlier.sold : undefined;
  write([...others, { cartId, strategyEnum, token, sold: isMade ? soldWith(body) : soldBefore }]);
}

/** The cart has ended, or will never become what it went out as. */
export function forgetSubmissions(cartId: number | undefined, kind?: string, owner?: Owner): void {
  if (!kind) noteEndedCart(cartId, owner);
  write(
    read(owner).map((submission) =>
      submission.cartId === cartId && (!kind || submission.strategyEnum === kind)
        ? spent(submission)
        : submission,
    ),
    owner,
  );
}
