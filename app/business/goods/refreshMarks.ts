// Each entry moves beside its screen once that is built.

declare module '../../core/navigation/RefreshMarks' {
  interface RefreshMarks {
    /** `data` holds the former places of the levels, in their new order. */
    GoodsAdd: { type: 'sortProductList'; data: readonly number[] };
  }
}
