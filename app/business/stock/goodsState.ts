interface GoodsInStock {
  /** 0: disabled. */
  productStatus?: number;
  /** 6: its sale is stopped in this batch. */
  status?: number;
}

export const isDisabled = ({ productStatus }: GoodsInStock): boolean => productStatus === 0;
export const isStopped = ({ status }: GoodsInStock): boolean => status === 6;

/** It can't be sold now, and the corner of its row says why. */
export const ribbonOf = (goods: GoodsInStock) =>
  isStopped(goods) ? ('停售' as const) : isDisabled(goods) ? ('停用' as const) : undefined;
