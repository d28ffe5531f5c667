import { readAddresses } from '@/common/component/form/pictures/PictureThumbnails';
import type { RouteParams } from '@/core/navigation/RouteParams';
import { textOf } from '@/web/H5BridgeMessage';

/** What a hosted page tells of a fee, and of the place that it belongs to. Texts are empty where it says nothing. */
export function readFeeParams(params: RouteParams['AddFee']) {
  const [id, code, type, remark, batchId, uuid, supplierPersonId, path, routeName] = [
    ...['id', 'code', 'type', 'remark', 'batchId', 'uuid', 'supplierPersonId', 'path', 'routeName'],
  ].map((name) => textOf(params[name]));
  const amount = Math.abs(Number(textOf(params.amount)));
  return {
    id,
    code,
    type,
    remark,
    batchId,
    uuid,
    supplierPersonId,
    path,
    routeName,
    amount: amount > 0 ? String(amount) : '',
    imgs: readAddresses(Array.isArray(params.imgs) ? params.imgs : []),
  };
}

export type FeeParams = ReturnType<typeof readFeeParams>;
