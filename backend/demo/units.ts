/** A unit of the stall's library. */
export interface Unit {
  unitKey: string;
  unitName: string;
  /** 1 counts, 3 weighs. */
  unitType: number;
}

const counting = ['件', '箱', '筐', '袋', '把', '盒', '包', '根', '捆'];
const weighing = ['斤', '公斤'];

/** What stalls count and weigh in. */
export const units: readonly Unit[] = [...counting, ...weighing].map((unitName, index) => ({
  unitKey: `U${index + 1}`,
  unitName,
  unitType: index < counting.length ? 1 : 3,
}));

export const unitNamed = (name: string): Unit | undefined => units.find(({ unitName }) => unitName === name);
