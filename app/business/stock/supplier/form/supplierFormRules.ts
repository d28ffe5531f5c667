import type { SupplierRef } from '@/business/stock/models';
import type { SupplierAccount } from '@/core/api/supplierApi';
import { STALL_SALE_METHOD, type StallSaleMethod } from '@/core/enums';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { getStallSaleMethod, isStallSaleMethodMixed } from '@/core/saleType';
import type { SupplierFormParams } from './SupplierFormParams';

export interface SupplierFormValues {
  supplierName: string;
  supplierPhone: string;
  supplierAddress: string;
  supplierRemark: string;
  showSupplier: boolean;
  transferGoods: boolean;
}

export const readSupplierValues = (supplier: SupplierAccount): SupplierFormValues => ({
  supplierName: supplier.supplierName ?? '',
  supplierPhone: supplier.phone ?? '',
  supplierAddress: supplier.address ?? '',
  supplierRemark: supplier.remark ?? '',
  showSupplier: supplier.showSupplier === true,
  transferGoods: supplier.transferGoods === true,
});

/** What a new supplier begins with. */
export function getFirstSaleType(params: SupplierFormParams): StallSaleMethod {
  const { consignment_sale } = STALL_SALE_METHOD;
  if (!isStallSaleMethodMixed()) return getStallSaleMethod() ?? consignment_sale;
  const chosen = params.tag === 'AddSupplier' ? params.selectedSaleType : undefined;
  return chosen === STALL_SALE_METHOD.self_support ? chosen : consignment_sale;
}

export function getTitle(params: SupplierFormParams): string {
  if (!('personId' in params)) return '新增货主';
  const kind = params.routeSaleType === STALL_SALE_METHOD.consignment_sale ? '代卖' : '自营';
  return `修改${isStallSaleMethodMixed() ? kind : ''}货主`;
}

/** Tells the pages below of a new supplier; answers whether the picker is done with. */
export function handOver(supplier: SupplierRef | undefined, params: SupplierFormParams): boolean {
  if (!supplier || params.tag !== 'NewBatchAddSupplier') return false;
  if (params.addFromGoodPutStock) navigatorTool.setPageNeedRefreshWithRouteName('GoodsPutStock', supplier);
  if (params.isSaleBatch) return true;
  // The picker goes on with him.
  navigatorTool.setPageNeedRefreshWithRouteName('addBatchShipper', { type: 'SaleGoodAdd', data: supplier });
  return false;
}
