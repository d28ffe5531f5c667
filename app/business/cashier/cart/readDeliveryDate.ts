/** The day that a cart holds as "YYYY年MM月DD日"; nothing for a text without one. */
export function readDeliveryDate(text = ''): Date | undefined {
  const [, year, month, day] = /^(\d{4})年(\d{2})月(\d{2})日$/.exec(text) ?? [];
  return day ? new Date(Number(year), Number(month) - 1, Number(day)) : undefined;
}
