import { STALL_SALE_METHOD, STALL_SALE_TYPE } from '@/core/enums';
import type { Supplier } from '../suppliers/Supplier';
import type { Stall } from './people';
import { spread } from './spread';

const FIRST_SUPPLIER = 801;

const batchSuppliers = [
  ...['王建军', '寿光绿源合作社', '李国强', '张海涛', '陈记蔬菜', '刘德福', '元谋鲜达', '赵永胜'],
  ...['孙桂英', '张北农场', '周大勇', '吴老板', '郑州万邦货站', '冯金山', '褚卫东', '海南南繁基地'],
];
/** Of goods that come without a batch. */
const ownSuppliers = ['城北菌菇基地', '周记果品'];

/** Few enough that some suppliers of a small stall have several trucks there. */
const FEW_SUPPLIERS = 6;
const FEW_BATCHES = 12;

const keepsOwnGoods = ({ saleType }: Stall): boolean =>
  saleType === STALL_SALE_TYPE.self_support_goods ||
  saleType === STALL_SALE_TYPE.consignment_sale_batch_And_self_support_goods;

/** Stalls whose batches are of both kinds have both kinds of suppliers. */
function saleMethodOf({ saleType }: Stall, position: number): number {
  const isOwn =
    saleType === STALL_SALE_TYPE.self_support_batch ||
    (saleType === STALL_SALE_TYPE.consignment_sale_batch_And_self_support_batch && position % 2 === 1);
  return isOwn ? STALL_SALE_METHOD.self_support : STALL_SALE_METHOD.consignment_sale;
}

const NO_PHONE = 3;

/** What is known of a supplier. One has no phone, as if added in a hurry. */
const createSupplier = (place: number, name: string, saleType: number): Supplier => ({
  personId: FIRST_SUPPLIER + place,
  name,
  saleType,
  phone: place === NO_PHONE ? '' : `137${String(spread(place, 10_000_000, 89_999_999)).padStart(8, '0')}`,
  address: '',
  remark: '',
  enable: true,
  isDeleted: false,
  showSupplier: false,
  transferGoods: false,
});

const batchSupplier = (stall: Stall, place: number): Supplier =>
  createSupplier(place, batchSuppliers[place], saleMethodOf(stall, place));

/** Whose truck stands at a place of the batch list. */
export const supplierOfBatch = (stall: Stall, position: number): Supplier =>
  batchSupplier(stall, position % (position < FEW_BATCHES ? FEW_SUPPLIERS : batchSuppliers.length));

const ownGoodsSupplier = (name: string, place: number): Supplier =>
  createSupplier(batchSuppliers.length + place, name, STALL_SALE_METHOD.self_support);

export const ownGoodsSuppliers: readonly Supplier[] = ownSuppliers.map(ownGoodsSupplier);

/** Nobody gets goods from them any more, or not yet. */
const otherSuppliers = (): Supplier[] => [
  { ...ownGoodsSupplier('鲁南菜行', ownSuppliers.length), transferGoods: true },
  { ...ownGoodsSupplier('老秦果园', ownSuppliers.length + 1), enable: false },
];

export const createSuppliers = (stall: Stall): Supplier[] => [
  ...(stall.saleType === STALL_SALE_TYPE.self_support_goods
    ? []
    : batchSuppliers.map((_, place) => batchSupplier(stall, place))),
  ...(keepsOwnGoods(stall)
    ? [...ownGoodsSuppliers.map((supplier) => ({ ...supplier })), ...otherSuppliers()]
    : []),
];
