/*
 * Gathers the stall's switches, weight unit and sale type from two global managers into one
 * object, whose type follows from the function. The managers are asked again at each call.
 */
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';

/** What the stall has decided about memo orders. */
export const readCompletionSettings = () => ({
  memoPack: configManager.getMemoPack(),
  enableTruckWeight: configManager.getEnableTruckWeight(),
  nonFixedProductSupportPackWeight: configManager.getNonFixedProductSupportPackWeight(),
  weightUnit: configManager.getWeightUnit(),
  stallSaleType: UserInfoManager.getInstance().getStallSaleType(),
});

export type CompletionSettings = ReturnType<typeof readCompletionSettings>;
