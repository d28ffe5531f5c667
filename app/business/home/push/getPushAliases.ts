import { UserInfoManager } from '@/login/UserInfoManager';

/** By these the backend addresses the person in this stall, and all owners. */
export function getPushAliases(): string[] {
  const user = UserInfoManager.getInstance();
  const person = `${user.getStallId()}_${user.getPersonId()}`;
  const aliases = [`${person}_messageCenter`, `${person}finish_config`, `${person}_OFFLINE`];
  const isOwner = user.getRoles().some((role) => role === 'stall_owner' || role === 'free_role');
  return isOwner ? [...aliases, 'messageCenterStallOwner'] : aliases;
}
