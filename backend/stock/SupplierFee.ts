/** Raises or lowers what a supplier gets for a stock-in, beside his goods. */
export interface SupplierFee {
  id: number;
  /** Of the stock-in. */
  uuid: string;
  supplierId: number;
  /** Below 0 if the supplier gets less. */
  amount: number;
  /** What it is for: the item's code and name, and the attribute of its dictionary. */
  code: string;
  value: string;
  attribute: string;
  remark: string;
  imgs: string[];
  createUid: number;
  /** The one that it was written under first. */
  token: string;
}
