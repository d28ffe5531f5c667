/** The ids on sale of goods that lie in batches are apart from all ids of the catalogue. */
const FROM_CATALOGUE_TO_BATCH = 80_000;

/** The `batchItemId` of a product's level, or of its head: the same in all batches. */
export const idOnSale = (productId: number, batchId: number): number =>
  batchId > 0 ? productId + FROM_CATALOGUE_TO_BATCH : productId;
