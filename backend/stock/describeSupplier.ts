import type { Books } from '../books';

/** The stall's own entry for goods that came from nobody in particular. */
const noSupplier = { code: '系统默认', personId: 800, personName: '系统默认' };

export const describeSupplier = ({ suppliers }: Books, personId: number) =>
  personId === 0 ? noSupplier : { code: '', personId, personName: suppliers.get(personId)?.name ?? '' };
