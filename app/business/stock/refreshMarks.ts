interface ChosenSupplier {
  name: string;
  personId: number;
}

declare module '../../core/navigation/RefreshMarks' {
  interface RefreshMarks {
    /** The supplier of the goods on show. */
    GoodsPutStock: ChosenSupplier;
    /** Somebody has been added for the receipt: he is chosen as if his row had been tapped. */
    addBatchShipper: { type: 'SaleGoodAdd'; data: ChosenSupplier };
  }
}
