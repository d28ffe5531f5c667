import { apiService } from '@/core/api/apiService';
import type { Id, Maybe } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { RefusalCode } from '@/core/http/RefusalCode';
import { bookOnce } from '@/core/once/bookOnce';
import { deviceEvents } from '@/platform/deviceEvents';
import type { createOrderParams } from './ChangedOrder';

type OrderParams = ReturnType<typeof createOrderParams>;

interface BookedChange {
  /** The number that the order has from now on, if it could be learnt. */
  orderNo: Maybe<Id>;
  /** Another try had changed the order before; its answer was lost. */
  isEarlier: boolean;
}

const bookedCodes: readonly unknown[] = [RefusalCode.ORDER_EXISTS, RefusalCode.CHECKED_OUT];

async function findNumber(token: string): Promise<Maybe<Id>> {
  const found = await apiService.getOrderNoByIdempotentToken(token);
  return found.code === 200 ? found.data : undefined;
}

async function send(body: OrderParams, token: string): Promise<ApiResult<BookedChange>> {
  const reply = await apiService.freeOrderAdd(body, token);
  const isEarlier = bookedCodes.includes(reply.code);
  if (reply.code !== 200 && !isEarlier) return reply;
  const orderNo = reply.code === 200 ? reply.data?.orderNo : undefined;
  return { code: 200, data: { orderNo: orderNo || (await findNumber(token)), isEarlier } };
}

/**
 * Changes an order once, whatever becomes of the answers. `tell` gets the order's new number, and whether the books hold
 * what was sent last: an earlier try may have been booked without its corrections.
 */
export const bookOrderChange = (
  body: OrderParams,
  tell: (orderNo: Maybe<Id>, isAsSent: boolean) => void,
): Promise<ApiResult<BookedChange>> =>
  bookOnce({
    kind: 'order change',
    id: body.originOrderNo ?? '',
    entered: body,
    send: (token) => send(body, token),
    tell: ({ orderNo, isEarlier }, isDoubtful) => {
      deviceEvents.emit('orderRenumbered', { from: body.originOrderNo ?? '', to: orderNo });
      tell(orderNo, !(isEarlier && isDoubtful));
    },
    toCheck: ({ isEarlier }) => (isEarlier ? '订单此前已修改成功，之后的更改未计入，请核对订单' : undefined),
  });
