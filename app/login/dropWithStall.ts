const drops = new Set<() => void>();

/** For what a module keeps of the open stall outside the store: `drop` runs whenever the stall is left. */
export const dropWithStall = (drop: () => void): void => {
  drops.add(drop);
};

export const dropAllOfStall = (): void => {
  for (const drop of drops) drop();
};
