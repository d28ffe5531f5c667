import { fixedZeroTo4Bit } from '../../../core/math';
import type { GridGoods } from './goodsList';

/** The supplier and the number of his truck. */
export const supplierLine = ({ supplierName = '', carNo }: GridGoods): string =>
  `${supplierName} ${carNo ? fixedZeroTo4Bit(carNo, 4) : ''}`;
