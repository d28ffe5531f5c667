import { apiService } from '../../../core/api/apiService';
import type { ApiResult } from '../../../core/http/ApiResult';

/** Refusals have higher codes. Below are those of HTTP errors: a gateway gives up on payments that are booked later. */
const LOWEST_REFUSAL = 1000;
/** From here on the client itself tells that no answer came. */
const LOWEST_CLIENT_CODE = 100_000;

const isAnswer = ({ code }: ApiResult): boolean =>
  code === 200 || (Number(code) >= LOWEST_REFUSAL && Number(code) < LOWEST_CLIENT_CODE);

/**
 * Money that is booked once, however often it is sent: the token stays the same until the backend answers. Whoever sends
 * it keeps this record.
 */
export class SinglePayment {
  private token?: string;

  async send<T>(request: (idempotentToken: string) => Promise<ApiResult<T>>): Promise<ApiResult<T>> {
    if (!this.token) {
      const fetched = await apiService.getIdempotentToken();
      if (fetched.code !== 200) return fetched;
      this.token = fetched.data;
    }
    const reply = await request(this.token);
    if (isAnswer(reply)) this.token = undefined;
    return reply;
  }
}

/**
 * One for each buyer, for longer than a page lasts: whoever leaves after a lost answer, comes back and sends again must
 * not lower the debt twice.
 */
export class SinglePayments {
  private readonly byBuyer = new Map<number, SinglePayment>();

  of(buyerUid: number): SinglePayment {
    const payment = this.byBuyer.get(buyerUid) ?? new SinglePayment();
    this.byBuyer.set(buyerUid, payment);
    return payment;
  }
}
