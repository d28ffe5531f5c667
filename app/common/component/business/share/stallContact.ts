import { appContext } from '@/core/context/appContext';
import { UserInfoManager } from '@/login/UserInfoManager';

/**
 * The stall's own phone number and address. Until its record is there, the login's have to do: an employee's phone is
 * another one, and a restart forgets the address.
 */
export function stallContact(): { stallPhone: string; address: string } {
  const user = UserInfoManager.getInstance();
  const { stallPhone, address } = appContext.stallInfo;
  return { stallPhone: stallPhone || user.getPhone(), address: address || user.getAddress() };
}
