import { demoFeeItems } from '../demo/feeItems';

/** What a fee, an expense or income can be for. */
export interface FeeItem {
  id: number;
  code: string;
  value: string;
  enable: boolean;
  dictTypeCode: string;
  /** The `code` of `financeInComeCode` or `financeOutComeCode` in the stall's configuration. */
  attribute: string;
}

export interface FeeItemBooks {
  feeItems: FeeItem[];
}

export const feeItemCode = (id: number): string => `FY${id}`;

export const createFeeItemBooks = (): FeeItemBooks => ({
  feeItems: demoFeeItems
    .flatMap(({ names, ...dictionary }) => names.map((value) => ({ ...dictionary, value })))
    .map((item, index) => {
      const id = index + 101;
      return { ...item, id, code: feeItemCode(id), enable: item.value !== '其他' };
    }),
});
