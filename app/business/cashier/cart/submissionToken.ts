import { getLocalStorageKey } from '../../../login/getLocalStorageKey';
import { notes } from '../../../platform/notes';
import { type CalculationItem, goodsText } from './wireForm';

// The answer to a submission can get lost when the backend has carried it out already. It knows a repetition by the
// token, which the next cart screen, or the next run of the app, would not have any more. So the token stays with its
// cart: while no order has come of it, whatever the cashier changes meanwhile, and after that for the very same order.

/** What is sent, as far as it tells one submission from another. */
interface Body {
  cartId?: number;
  strategyEnum: string;
  calculationItemList?: readonly CalculationItem[];
  chargeOrderFee?: number;
}

interface Submission extends Pick<Body, 'cartId' | 'strategyEnum'> {
  token: string;
  /** The whole body as text, once it has become an order. */
  made?: string;
  /** The goods of that order. */
  sold?: string;
}

const STORAGE_KEY = 'submissions';
/** More than there are buyer tabs: a changed order that was left leaves its token behind. */
const MOST_KEPT = 8;

const read = (): Submission[] => notes.getRecord(getLocalStorageKey(STORAGE_KEY)) ?? [];

const write = (submissions: Submission[]): void =>
  notes.setRecord(getLocalStorageKey(STORAGE_KEY), submissions);

const isAbout =
  ({ cartId, strategyEnum }: Body) =>
  (submission: Submission): boolean =>
    submission.cartId === cartId && submission.strategyEnum === strategyEnum;

/** The token under which the cart has to go out again. */
export function getSubmissionToken(body: Body): string | undefined {
  const submission = read().find(isAbout(body));
  const isOther = submission?.made !== undefined && submission.made !== JSON.stringify(body);
  return isOther ? undefined : submission?.token;
}

const soldWith = ({ calculationItemList = [], chargeOrderFee }: Body) =>
  goodsText(calculationItemList, chargeOrderFee);

/** Whether the order of the cart's token holds other goods than the cart. */
export function isOutgrown(body: Body): boolean {
  const sold = read().find(isAbout(body))?.sold;
  return sold !== undefined && sold !== soldWith(body);
}

/** Nothing more can be made of this token: its order was paid. */
export const spendToken = ({ cartId }: Body, token: string): void =>
  write([
    ...read().filter((submission) => submission.token !== token),
    { cartId, strategyEnum: 'PAID', token },
  ]);

/** The cart screen has one token for whatever the cart becomes. Gone out as one thing, it marks nothing else. */
export const isFreeToken = ({ strategyEnum }: Body, token: string): boolean =>
  !read().some((submission) => submission.token === token && submission.strategyEnum !== strategyEnum);

/** `isMade` tells that the backend has an order of the token; it still has when the same cart is sent again. */
export function keepSubmission(body: Body, token: string | null | undefined, isMade = false): void {
  const { cartId, strategyEnum } = body;
  if (!cartId || !token) return;
  const submissions = read();
  const earlier = submissions.find(isAbout(body));
  const before = earlier?.token === token ? earlier : undefined;
  const text = JSON.stringify(body);
  const made = isMade || before?.made === text ? text : undefined;
  const sold = isMade ? soldWith(body) : before?.sold;
  const others = submissions.filter((submission) => submission !== earlier);
  write([...others, { cartId, strategyEnum, token, made, sold }].slice(-MOST_KEPT));
}

/** The cart has ended, or will never become what it went out as. */
export const forgetSubmissions = (cartId: number | undefined, strategyEnum?: string): void =>
  write(
    read().filter(
      (submission) =>
        submission.cartId !== cartId || (strategyEnum && submission.strategyEnum !== strategyEnum),
    ),
  );
