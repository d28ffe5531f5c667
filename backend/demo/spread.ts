/** Figures that differ from record to record, and are the same at every start. */
export const spread = (index: number, least: number, range: number) => least + ((index * 7919) % range);
