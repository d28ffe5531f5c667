import type { StoredOwnStockIn } from '../entry/routeParams';
import {
  type BatchFeeEntry,
  NO_SUPPLIER,
  type StorageDetail,
  type StoredFee,
  type StoredSupplier,
  type SupplierRef,
} from '../models';

/** The backend's own entry for goods that came from nobody in particular. */
const NOBODY = '系统默认';

const toSupplierRef = ({ code, personId, personName }: StoredSupplier): SupplierRef =>
  code === NOBODY ? NO_SUPPLIER : { personId: Number(personId), name: personName ?? '' };

function withSharing({ supplierList, imgs, remark, ...fee }: StoredFee): StoredFee & BatchFeeEntry {
  const suppliers = (supplierList ?? []).map(toSupplierRef);
  return {
    ...fee,
    imgs: imgs ?? [],
    remark: remark ?? '',
    supplierPersonIdList: suppliers.map(({ personId }) => personId),
    supplierNameList: suppliers.map(({ name }) => name),
  };
}

/** A stock-in of own goods, whose goods and fees name their suppliers as the forms do. */
export const withSuppliers = (detail: StorageDetail, uuid: string): StoredOwnStockIn => ({
  ...detail,
  uuid,
  financeList: (detail.financeList ?? []).map(withSharing),
  productList: detail.productList.map((goods) => ({
    ...goods,
    selectedSupplier: goods.supplier ? toSupplierRef(goods.supplier) : undefined,
  })),
});
