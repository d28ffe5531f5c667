import { apiService } from '@/core/api/apiService';
import { takeLoginTicket } from '@/login/loginTicket';
import { ConfigData } from '../cart/ConfigData';

export type { BasketKind } from '@/core/api/cashierApi';

/** Loads the stall's basket types. Nobody waits for them, and a failed load leaves the old ones. */
export async function getBasketConfigList(): Promise<void> {
  const isCurrent = takeLoginTicket();
  const result = await apiService.getBasketConfigList(true);
  if (result.code === 200 && isCurrent()) ConfigData.getIntance().basketConfigList = result.data ?? [];
}
