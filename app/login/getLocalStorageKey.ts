import { UserInfoManager } from './UserInfoManager';

/** Whoever is logged in, and where. */
export interface Owner {
  stallId: number;
  personId: number;
}

export function getOwner(): Owner {
  const user = UserInfoManager.getInstance();
  return { stallId: user.getStallId(), personId: user.getPersonId() };
}

/** The key of an entry that belongs to one person in one stall. */
export const getLocalStorageKey = (key: string, { stallId, personId }: Owner = getOwner()): string =>
  `${stallId}-${personId}-${key}`;
