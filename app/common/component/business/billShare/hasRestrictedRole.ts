import { UserInfoManager } from '@/login/UserInfoManager';

/** Sales clerks, suppliers and goods sellers share what they have sold themselves, never a buyer's whole bill. */
export function hasRestrictedRole(): boolean {
  const user = UserInfoManager.getInstance();
  return user.isStallSaler() || user.isStallSupplier() || user.isStallSellGoods();
}
