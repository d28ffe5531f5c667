import type { BasketKind } from '@/core/api/cashierApi';
import { dropWithStall } from '@/login/dropWithStall';

/** What the screens of an order hand on to each other, until the stall is left. */
export class ConfigData {
  private static instance?: ConfigData;

  /** The stall's basket kinds. */
  basketConfigList: BasketKind[] = [];
  /** Who booked the memo order that was taken out for editing. */
  bookInfo = { reserverPersonName: '', reserverPersonPhone: '' };

  static getIntance(): ConfigData {
    ConfigData.instance ??= new ConfigData();
    return ConfigData.instance;
  }
}

dropWithStall(() => {
  Object.assign(ConfigData.getIntance(), new ConfigData());
});
