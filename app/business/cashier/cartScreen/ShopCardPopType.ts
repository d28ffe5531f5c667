/** Why the cart screen is left. */
export enum ShopCardPopType {
  /** A memo order was made of the cart. */
  createMemo = 0,
  addGoods = 1,
  cancelEditMemo = 2,
  /** By the header's arrow or the back key. */
  back = 3,
}
