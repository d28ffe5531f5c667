import { UserInfoManager } from './UserInfoManager';

/** The key of an entry that belongs to one person in one stall. */
export function getLocalStorageKey(key: string): string {
  const user = UserInfoManager.getInstance();
  return `${user.getStallId()}-${user.getPersonId()}-${key}`;
}
