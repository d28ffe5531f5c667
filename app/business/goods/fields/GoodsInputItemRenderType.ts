import type { Maybe } from '@/core/api/types';

/** How a field of goods is edited. Fees bring the names that the stall's configuration has for it. */
export const GoodsInputItemRenderType = {
  additionInput: '',
  stockInput: 'stockInput',
  radioButton: 'radioButton',
  switch: 'switch',
  boolean: 'java.lang.Boolean',
  bigDecimal: 'java.math.BigDecimal',
  unitList: 'unitList',
  packWeight: 'packWeight',
  numberUnit: 'numberUnit',
  averageWeight: 'averageWeight',
} as const;

/** A field without a type is typed. */
export const getGoodsItemInputType = (type: Maybe<string>): string =>
  type ?? GoodsInputItemRenderType.additionInput;
