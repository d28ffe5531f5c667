/** What becomes of a buyer whom the form has created. */
export const ADD_BUYER_TAG = {
  /** He is chosen at once; form and picker close. */
  add_buyer_to_select: '2',
} as const;
