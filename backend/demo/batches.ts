import { STALL_SALE_METHOD, STALL_SALE_TYPE } from '../../app/core/enums';
import { firstLetters } from '../common/firstLetters';
import type { Batch } from '../records';
import type { Stall } from './people';
import { spread } from './spread';

const FIRST_BATCH = 5001;
export const FIRST_SUPPLIER = 801;
const HOUR = 3_600_000;

const suppliers = [
  ...['王建军', '寿光绿源合作社', '李国强', '张海涛', '陈记蔬菜', '刘德福', '元谋鲜达', '赵永胜'],
  ...['孙桂英', '张北农场', '周大勇', '吴老板', '郑州万邦货站', '冯金山', '褚卫东', '海南南繁基地'],
];
/** Few enough that some suppliers of a small stall have several trucks there. */
const FEW_SUPPLIERS = 6;
const FEW_BATCHES = 12;

/** Stalls that trade both ways take turns. */
function saleMethodOf({ saleType }: Stall, position: number): number {
  const isOwn =
    saleType === STALL_SALE_TYPE.self_support_batch ||
    (saleType === STALL_SALE_TYPE.consignment_sale_batch_And_self_support_batch && position % 2 === 1);
  return isOwn ? STALL_SALE_METHOD.self_support : STALL_SALE_METHOD.consignment_sale;
}

/** The truck at a place of the batch list. */
export function createBatch(stall: Stall, position: number, now: number, closed: boolean): Batch {
  const supplierCount = position < FEW_BATCHES ? FEW_SUPPLIERS : suppliers.length;
  const supplier = position % supplierCount;
  const id = FIRST_BATCH + position;
  return {
    id,
    uuid: `${stall.id}-${id}`,
    supplierId: FIRST_SUPPLIER + supplier,
    supplierName: suppliers[supplier],
    supplierNameFirstSpell: firstLetters(suppliers[supplier]),
    carNo: 3 + position,
    plateNumber: `鲁V${spread(position, 10_000, 89_999)}`,
    saleType: saleMethodOf(stall, position),
    createTime: now - position * HOUR,
    orderNumberType: 0,
    orderNumber: 0,
    closed,
  };
}
