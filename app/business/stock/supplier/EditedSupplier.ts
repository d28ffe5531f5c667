/** Tells pages that somebody's name has changed. */
export interface EditedSupplier {
  type: 'NewBatchEditSupplier';
}
