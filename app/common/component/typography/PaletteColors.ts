/**
 * Names a few opaque colours as rgba strings, whose literal types as const keeps.
 */
export const PaletteColors = {
  white: 'rgba(255, 255, 255, 1)',
  blue: 'rgba(29, 86, 251, 1)',
  facebookBlue: 'rgba(66, 103, 178, 1)',
  pink: 'rgba(245, 64, 199, 1)',
  purple: 'rgba(144, 63, 199, 1)',
  tangaroa: 'rgba(1, 23, 65, 1)',
  yellow: 'rgba(246, 253, 55, 1)',
} as const;
