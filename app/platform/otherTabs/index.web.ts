import type { OtherTabs } from './types';

/** A lock ends with its tab, even when that crashes. Pages without encryption have none. */
const { locks } = navigator as Partial<Navigator>;
const ownMark = ` ${Math.random()}`;
const forever = new Promise<void>(() => {});

export const otherTabs: OtherTabs = {
  tell: (name) => void locks?.request(name + ownMark, { ifAvailable: true }, () => forever),
  async hold(name) {
    const { held = [] } = (await locks?.query()) ?? {};
    return held.some((lock) => lock.name?.startsWith(`${name} `) && !lock.name.endsWith(ownMark));
  },
};
