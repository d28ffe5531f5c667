let revision = 0;
let sales = 0;
/** Counts how often a page has come on show. */
let appearances = 0;
let onLateChange = () => {};

/**
 * Grows with every request that may have changed the stall's books, whatever its answer: one that never came may have
 * been a good one, and a refusal mostly tells of a change made elsewhere. What was loaded before may be old.
 */
export const booksRevision = () => revision;

/** Without the sales, after which the counter has the same batches and categories as before. */
export const shelfRevision = () => revision - sales;

/** For changes that no request of the app has made, but a hosted page, or somebody else. */
export const noteBooksChange = () => {
  revision += 1;
};

/** A request goes out that may change the books, maybe only by a sale. Call the result when it is over. */
export function beginBooksChange(isSale: boolean): () => void {
  const before = appearances;
  return () => {
    noteBooksChange();
    if (isSale) sales += 1;
    // Whoever has sent it looks after himself; the page that is on show by now doesn't know of it.
    if (appearances !== before) showLateChange();
  };
}

/** The page that is on show loads again what has become old. */
export const showLateChange = (): void => onLateChange();

/** A page is on show; `catchUp` looks whether it has become old. */
export function notePageShown(catchUp: () => void): void {
  appearances += 1;
  onLateChange = catchUp;
}
