import { type Call, configuration } from '../call';
import { badInput } from '../protocol';

// The entries of the stall's configuration that everybody may change from the app.

const switches: ReadonlySet<string> = new Set([
  ...['enableKeyboardVoice', 'stockZoreUnShow', 'enableCashierShowBatchDesc', 'bringLastSelectTime'],
  ...['autoSetBuyerLastPrice', 'enable_print_goods_weight', 'enable_print_non_fixed_goods_weight'],
  ...['showPrintSumNumAndWeight', 'showPrintBeforeCredit', 'enablePrintBuyerTotalCredit'],
  ...['enableMemoShare', 'enableShowShare', 'enableRepayShare', 'enableReturnOrderShare'],
  ...['enableReceiveBasket', 'a4PrintMemo', 'a4PrintOrder'],
]);

function isValid(call: Call, key: string, value: string): boolean {
  if (key === 'defaultPayMethod') {
    return configuration(call).payMethodConfigList.some(
      ({ enable, payMethod }) => enable && String(payMethod) === value,
    );
  }
  return switches.has(key) && (value === 'true' || value === 'false');
}

export function changeSetting(call: Call, key: string, value: string): void {
  if (!isValid(call, key, value)) throw badInput(`不能修改设置 ${key}`);
  configuration(call).config[key] = value;
}

/** Each with the name that it is read by, where that is another one. */
const listSettings: Readonly<Record<string, string>> = {
  BACK_FILL_BUYER_PHONE: 'backFillBuyerPhone',
  SHOW_DISABLED_CUSTOMER_FALSE: 'SHOW_DISABLED_CUSTOMER_FALSE',
  SHOW_DISABLED_PRODUCT_FALSE: 'SHOW_DISABLED_PRODUCT_FALSE',
  SHOW_DISABLED_SUPPLIER_FALSE: 'SHOW_DISABLED_SUPPLIER_FALSE',
};

/** Whoever checks one of the latter hides what is disabled. */
export function changeListSetting(call: Call, key: string, checked: boolean): void {
  if (!Object.hasOwn(listSettings, key)) throw badInput(`不能修改设置 ${key}`);
  const isOn = checked !== key.startsWith('SHOW_DISABLED_');
  configuration(call).config[listSettings[key]] = String(isOn);
}
