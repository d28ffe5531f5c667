let revision = 0;

/**
 * Grows with every request that has changed the stall's books, or may have: its answer was good, or never came. What
 * was loaded at an earlier revision may be old.
 */
export const booksRevision = () => revision;

export const noteBooksChange = () => {
  revision += 1;
};
