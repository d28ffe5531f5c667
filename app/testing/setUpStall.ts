import { configManager } from '../login/config/configManager';
import { UserInfoManager } from '../login/UserInfoManager';

// A stall with one sale rule for each pack kind. For tests.

const item = (key: string, order: number, more: object = {}) => ({ key, order, desc: key, ...more });

const count = item('saleNumber', 1, { unitRule: 1 });
const tare = item('tareWeight', 2, { unit: '公斤' });
const gross = item('grossWeight', 3, { unit: '公斤' });
const weight = item('saleWeight', 4, { unitRule: 2 });
const pricePerCount = item('unitPrice', 5, { unitRule: 3 });
const pricePerWeight = item('unitPrice', 5, { unitRule: 4 });

const cellsByPackKind = {
  1: [
    count,
    pricePerCount,
    item('unitTradeFee', 6, { unitRule: 3 }),
    item('isIncludeTrade', 7, { type: 'java.lang.Boolean' }),
    item('basketCount', 8, { unit: '个' }),
    item('basketType', 9),
    item('basketUnitPrice', 10),
    item('needDeposit', 11),
  ],
  2: [
    count,
    tare,
    gross,
    weight,
    pricePerWeight,
    item('ice_exclude', 6, { unitRule: 5 }),
    item('unitPackPrice', 7, { unitRule: 3 }),
  ],
  3: [tare, gross, weight, pricePerWeight],
  5: [tare, gross, weight, pricePerWeight],
  7: [count, pricePerCount],
};

/** Logs a person in to a stall that is set up like this. Each rule has the id of its pack kind and "01". */
export function setUpStall(config: Record<string, string> = {}, user: object = {}): void {
  UserInfoManager.getInstance().setUserInfo({ type: 2, personId: 5, stallId: 9, ...user });
  const kinds = Object.entries(cellsByPackKind);
  configManager.init({
    config,
    calcuStallConfigGroupLst: kinds.map(([kind]) => ({
      key: Number(kind),
      rules: [{ id: `${kind}01`, order: 1, showFlag: true }],
      ruleMap: { [`${kind}01`]: '规则' },
    })),
    orderInterfaceConfigVoList: kinds.map(([kind, itemKeyLst]) => ({ ruleKey: `${kind}01`, itemKeyLst })),
  });
}
