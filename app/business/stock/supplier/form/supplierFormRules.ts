/*
 * Gathers what the supplier form decides without a screen: the first values, the first sale type,
 * the title, and the words for a change made by somebody else. Two sets of names meet here: the
 * form says supplierPhone where the account says phone. readSupplierValues translates from the
 * account to the form, while titles is keyed by the account's names, because clashes are reported
 * in those.
 */
import { tellField } from '@/common/component/form/tellField';
import type { SupplierAccount } from '@/core/api/supplierApi';
import { STALL_SALE_METHOD, type StallSaleMethod } from '@/core/enums';
import type { Clash } from '@/core/mergeChanges';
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

/**
 * Null or missing text becomes empty, and only a real true turns a switch on, so the form gets a
 * value for each field.
 */
export const readSupplierValues = (supplier: SupplierAccount): SupplierFormValues => ({
  supplierName: supplier.supplierName ?? '',
  supplierPhone: supplier.phone ?? '',
  supplierAddress: supplier.address ?? '',
  supplierRemark: supplier.remark ?? '',
  showSupplier: supplier.showSupplier === true,
  transferGoods: supplier.transferGoods === true,
});

const titles = {
  supplierName: '姓名',
  phone: '电话',
  showSupplier: 'Oskel小程序',
  address: '地址',
  remark: '备注',
  transferGoods: '调货货主',
} as const;

/**
 * Narrows the name to the keys of titles. A clash in a field that the form doesn't show, such as
 * bankCard, gets no words.
 */
const isShown = (field: string): field is keyof typeof titles => field in titles;

/** What somebody else has made of a supplier, in the words of the form. */
export const tellSupplierChange = ({ path: [field] }: Clash, stored: SupplierAccount): string | undefined =>
  isShown(field) ? tellField(titles[field], stored[field]) : undefined;

/** What a new supplier begins with. */
export function getFirstSaleType(params: SupplierFormParams): StallSaleMethod {
  const { consignment_sale } = STALL_SALE_METHOD;
  // In a stall with one kind of sale the caller's choice doesn't count.
  if (!isStallSaleMethodMixed()) return getStallSaleMethod() ?? consignment_sale;
  const chosen = params.tag === 'AddSupplier' ? params.selectedSaleType : undefined;
  // Only self_support is taken over; no choice or another number starts with consignment.
  return chosen === STALL_SALE_METHOD.self_support ? chosen : consignment_sale;
}

export function getTitle(params: SupplierFormParams): string {
  if (!('personId' in params)) return '新增货主';
  // The kind is shown only in a mixed stall: a consignment supplier gives 修改代卖货主 there and 修改货主
  // elsewhere.
  const kind = params.routeSaleType === STALL_SALE_METHOD.consignment_sale ? '代卖' : '自营';
  return `修改${isStallSaleMethodMixed() ? kind : ''}货主`;
}
