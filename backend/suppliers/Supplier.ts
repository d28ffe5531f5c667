/** Whose goods the stall sells, or has bought. */
export interface Supplier {
  personId: number;
  name: string;
  /** Empty for none. */
  phone: string;
  address: string;
  remark: string;
  /** 1 on consignment, 2 the stall buys from them. */
  saleType: number;
  enable: boolean;
  /** No list has him any more; what he brought still names him. */
  isDeleted: boolean;
  /** Sees the own batches in the suppliers' mini program, with this phone as the login. */
  showSupplier: boolean;
  /** Whatever is paid to them is an expense of the shift. */
  transferGoods: boolean;
}
