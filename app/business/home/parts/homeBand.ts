/** The dark ground at the top of each home page, from left to right. */
export const HOME_BAND = ['#4B4E69', '#2F3146'];
