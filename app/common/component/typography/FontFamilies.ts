export const FontFamilies = {
  default: 'Arial',
  helvetica: 'Arial',
  button: 'Arial',
};

/** One family holds every weight, so the weight chooses none. */
export const fontWithWeight = (family = FontFamilies.default, _weight?: string): string => family;
