/** Letters of the receipt printer. */
export const FONT_SIZE = { small: 0, middle: 1, big: 2, large: 3, middleLarge: 4 } as const;
export type FontSize = (typeof FONT_SIZE)[keyof typeof FONT_SIZE];

export const PRINT_ALIGN = { left: 0, center: 1, right: 2 } as const;
export type PrintAlign = (typeof PRINT_ALIGN)[keyof typeof PRINT_ALIGN];

/** Small letters side by side. */
export const PAPER_COLUMNS = 48;
