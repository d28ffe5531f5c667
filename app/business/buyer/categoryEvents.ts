// Device events by which the category screens tell open screens what has changed.

/** With `Pick<BuyerCategory, 'id' | 'categoryName'>`: the new category. */
export const BUYER_CATE_ADD = 'BUYER_CATE_ADD';
/** With the category under its new name. */
export const BUYER_CATE_EDIT = 'BUYER_CATE_EDIT';
/** With `{ id }` of the category that is gone. */
export const BUYER_CATE_DELETE = 'BUYER_CATE_DELETE';
