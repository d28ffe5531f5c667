import { createSuppliers } from '../demo/suppliers';
import type { StallOpening } from '../StallOpening';
import type { Supplier } from './Supplier';

/** Money that a supplier got. */
export interface SupplierPayment {
  /** Also of the expense that it is, if it is one. */
  id: number;
  supplierId: number;
  time: number;
  createUid: number;
  payMethod: number;
  /** What it was for: stock-ins, by their `uuid`. */
  parts: { uuid: string; amount: number }[];
  /** Of the page that it was entered on. */
  token: string;
  /** The settlement of a batch has brought it, and takes it back. */
  isSettlement?: true;
}

export interface SupplierBooks {
  /** By their `personId`. */
  suppliers: Map<number, Supplier>;
  supplierPayments: SupplierPayment[];
}

export const createSupplierBooks = ({ stall }: StallOpening): SupplierBooks => ({
  suppliers: new Map(createSuppliers(stall).map((supplier) => [supplier.personId, supplier])),
  supplierPayments: [],
});
