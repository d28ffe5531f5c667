/*
 * Loads small configurations into the shared `configManager` and checks what its accessors answer,
 * from plain switches and texts to fees, pay methods, message codes, saved printers and switches
 * kept per person. The answers depend on three things that outlive a test: the configuration
 * loaded last, the user who is logged in and the device's storage. A test therefore logs in with
 * the fields it needs, saves what the device should already hold, loads a configuration and only
 * then asks. Large tables cover the simple accessors, while separate tests cover entries that
 * influence each other.
 */
import { storage } from '@/platform/storage';
import { UserInfoManager } from '../UserInfoManager';
import { configManager, getPayDescWithPayMethod } from './configManager';
import type { ConfigEntry, RoleGroup } from './roleGroup';
import { getPrinter, updatePrinter } from './savedPrinter';

const user = UserInfoManager.getInstance();
/**
 * `fields` is spread last, so it overrides the defaults: `logIn({ personId: 8 })` still names
 * stall 3 and type 2.
 */
const logIn = (fields: object = {}) =>
  user.setUserInfo({ personId: 7, stallId: 3, type: 2, permissionCodeList: [], ...fields });
const load = (config: Record<string, ConfigEntry>, rest: RoleGroup = {}) =>
  configManager.init({ config, ...rest });

// Storage is emptied so that a printer or switch saved by one test can't answer in the next. The
// configuration is not reset here, so a test that depends on it has to load its own.
beforeEach(() => {
  for (const key of storage.keys()) storage.remove(key);
  logIn();
});

describe('settings', () => {
  type Name = keyof typeof configManager;
  // The cast lets accessors with different signatures be called without arguments. `call` passes
  // `configManager` as `this`, which the method would lose once it is held as a plain function.
  const ask = (name: Name): unknown => (configManager[name] as () => unknown).call(configManager);

  // [accessor, entry, values that mean on, values that mean off, without the entry, before a configuration is loaded]
  it.each<[Name, string, ConfigEntry[], ConfigEntry[], boolean, boolean]>([
    ['getOrderDeliveryTime', 'orderDeliveryTime', ['true'], ['1', true], false, false],
    ['getEnableAccumulate', 'enableOrderAddition', ['1'], ['true'], false, false],
    ['getEnableOrderByAsr', 'enableOrderByAsr', ['true', true], ['1'], false, false],
    ['getCheckOrderZeroItem', 'checkOrderZeroItem', ['0'], ['false'], true, true],
    ['getEnableWeightInput4Scale', 'enableWeightInput4Scale', [''], ['false'], true, true],
    ['getEnableBasket', 'enableBasket', ['true', '1'], ['0', '{'], false, false],
    ['getReturnWithoutItem', 'returnWithoutItem', ['true'], ['false', false], true, true],
    [
      'getEnableSupplementInOutComeTime',
      'enableSupplementInOutComeTime',
      ['1', true],
      ['true'],
      false,
      false,
    ],
    ['getEnableCreateMemo', 'orderTransientType', ['2', '3', true], ['1'], false, false],
    ['getEnable_hand_acc_by_manual', 'handAccType', ['1'], ['2', '3'], false, false],
    ['getDisableHandAcc', 'handAccType', ['3'], ['1', '2', ''], false, false],
    ['getOpenTraceability', 'openTraceability', ['true'], ['false'], false, true],
    ['getEnablePrintGoodsWeight', 'enable_print_goods_weight', ['true'], ['false'], false, true],
    ['getPrintA4PrintMemo', 'a4PrintMemo', [''], ['false'], true, true],
    ['getEnablePrintMarket', 'printShareHideMarketName', ['false'], ['true'], true, true],
    ['getEnableKeyboardVoice', 'enableKeyboardVoice', ['true', false], ['false'], true, true],
    ['getEnableAppVoice', 'enableAppVoice', ['true', true], ['false'], false, true],
    ['getEnableShowSalerPhone', 'enableShowSalerPhone', ['true'], ['false'], false, false],
  ])('%s reads the switch %s', (name, key, on, off, missing, notLoaded) => {
    // Having no configuration and having one that lacks the entry are separate cases:
    // `getOpenTraceability` answers true here but false after `load({})`.
    configManager.init({});
    expect(ask(name)).toBe(notLoaded);
    load({});
    expect(ask(name)).toBe(missing);
    // Each value gets a configuration of its own, so no answer can carry over from the value
    // before it.
    const isOn = (entry: ConfigEntry) => {
      load({ [key]: entry });
      return ask(name);
    };
    // Filtering both lists by the accessor makes a failure show the offending values. For
    // `getEnableBasket`, 'true' and '1' must all remain, while '0' and '{' must leave an empty
    // list.
    expect([on.filter(isOn), off.filter(isOn)]).toEqual([on, []]);
  });

  // [accessor, entry, its value, the answer, the answer without the entry]
  it.each<[Name, string, ConfigEntry, unknown, unknown]>([
    ['getCashierBatchGroupType', 'cashierBatchGroupType', '4', '4', '0'],
    ['getCashierBatchGroupType', 'cashierBatchGroupType', '', '0', '0'],
    ['getWeightUnit', 'weight_unit', '公斤', '公斤', '斤'],
    ['getWeightUnit', 'weight_unit', '', '斤', '斤'],
    ['getEnablePrintMarketTitle', 'enablePrintMarketTitle', '市场', '市场', false],
    ['getEnablePrintMarketTitle', 'enablePrintMarketTitle', true, false, false],
    ['getAdContentForBasicApp', 'adContentForBasicApp', '欢迎', '欢迎', false],
    ['getAdContentForBasicApp', 'adContentForBasicApp', true, false, false],
    ['getQrcodeForBasicApp', 'qrcodeForBasicApp', 'code', 'code', false],
  ])('%s reads the text %s: %j', (name, key, entry, answer, missing) => {
    // Texts have a single fallback, whether the configuration or just the entry is absent. An
    // empty text or a boolean `true` in the entry leads to that fallback as well.
    configManager.init({});
    expect(ask(name)).toBe(missing);
    load({});
    expect(ask(name)).toBe(missing);
    load({ [key]: entry });
    expect(ask(name)).toBe(answer);
  });

  it('keeps memo orders and the sales phone from the phone minimal edition', () => {
    // Type 1 is the phone minimal edition. With the type 2 of the default login, the same two
    // entries switch both settings on, as the table above shows.
    logIn({ type: 1 });
    load({ orderTransientType: '2', enableShowSalerPhone: 'true' });
    expect([configManager.getEnableCreateMemo(), configManager.getEnableShowSalerPhone()]).toEqual([
      false,
      false,
    ]);
  });

  it('weighs in 公斤 in markets that do, unless the stall says otherwise', () => {
    // The market only changes the default: without `marketType` the table above expects 斤, and an
    // explicit `weight_unit` wins over either default.
    logIn({ marketType: 1 });
    load({});
    expect(configManager.getWeightUnit()).toBe('公斤');
    load({ weight_unit: '斤' });
    expect(configManager.getWeightUnit()).toBe('斤');
  });

  it('takes pack weights only while the truck scale is off', () => {
    load({ enableTruckWeight: 'true', nonFixedProductSupportPackWeight: '1' });
    // With the truck scale on, kinds 2 and 3 are weighed on it, but 1 and 7 are not, and 7 gives
    // the same answer as a number or a text.
    expect([1, 7, '7', 2, 3].map((kind) => configManager.getEnableTruckWeight(kind))).toEqual([
      false,
      false,
      false,
      true,
      true,
    ]);
    // The stall's pack weight entry is '1' here too, yet the truck scale overrides it. The next
    // load drops the truck entry, and the same '1' then counts for kind 2 or no kind, but not for
    // kind 1.
    expect(configManager.getNonFixedProductSupportPackWeight()).toBe(false);
    load({ nonFixedProductSupportPackWeight: '1' });
    expect([undefined, 2, 1].map((kind) => configManager.getNonFixedProductSupportPackWeight(kind))).toEqual([
      true,
      true,
      false,
    ]);
  });

  it('hides the QR code of the basic edition when its switch is off', () => {
    // The code is present, so only the switch can hide it. In the table above the switch is absent
    // and the code is shown, so a missing switch counts as on.
    load({ qrcodeForBasicApp: 'code', enableQrcodeForBasicApp: 'false' });
    expect(configManager.getQrcodeForBasicApp()).toBe(false);
  });

  it('shows a change made on the device at once, and forgets it with the next configuration', () => {
    load({});
    // Both ways of changing a setting are covered, the general one by key and a dedicated setter.
    // They store into the loaded configuration, so the second `load({})` replaces what they set.
    configManager.setConfigWithKey('enableRefund', true);
    configManager.setEnableAppVoice(true);
    expect([configManager.getEnableRefund(), configManager.getEnableAppVoice()]).toEqual([true, true]);
    load({});
    expect([configManager.getEnableRefund(), configManager.getEnableAppVoice()]).toEqual([false, false]);
  });
});

describe('fees, pay methods and messages', () => {
  // Expected when the entry is missing, and the base of the other cases. An empty `showName` keeps
  // this title, and attribute '1' turns `chargeOrderFeeProvideByBuyer` false while '0' leaves it
  // true.
  const defaultFee = {
    chargeOrderFeeTitle: '三轮车费',
    enableChargeOrderFee: false,
    chargeOrderFeeProvideByBuyer: true,
  };

  it.each([
    [undefined, defaultFee],
    [
      '{"showName":"","enable":true,"attribute":"1"}',
      { ...defaultFee, enableChargeOrderFee: true, chargeOrderFeeProvideByBuyer: false },
    ],
    [
      '{"showName":"板车费","enable":false,"attribute":"0"}',
      { ...defaultFee, chargeOrderFeeTitle: '板车费' },
    ],
  ])('reads the order-level fee %s', (chargeOrderFree, fee) => {
    load({ chargeOrderFree });
    expect(configManager.getChargeOrderFreeName()).toEqual(fee);
  });

  it('a name that is null is none', () => {
    load({ tradeFee: '{"showName":null,"enable":true}' });
    // `toEqual` ignores properties that are undefined but not those that are null, so this fails
    // if the null name is passed on.
    expect(configManager.customFreeConfigWithKey('tradeFee')).toEqual({ enable: true });
  });

  const method = (payMethod: number, sort: number, enable = true) => ({
    payMethod,
    sort,
    enable,
    description: `方式${payMethod}`,
  });

  it.each([
    ['3', [method(5, 3), method(2, 2), method(3, 1, false)], 2],
    ['5', [method(5, 3), method(2, 2)], 5],
    ['', [method(5, 3), method(2, 2)], 2],
    ['5', [method(5, 3, false)], 1],
  ])(
    'pays by default with the choice %s while it is enabled',
    (defaultPayMethod, payMethodConfigList, expected) => {
      // Choice '3' is disabled, so the answer is 2, whose sort 2 comes before the sort 3 of method
      // 5 although 5 is listed first. An enabled choice wins regardless of sort, and with nothing
      // enabled the answer is 1.
      load({ defaultPayMethod }, { payMethodConfigList });
      expect(configManager.getDefaultPayMethod()).toBe(expected);
    },
  );

  it('names pay methods', () => {
    load({}, { payMethodConfigList: [method(2, 1)] });
    // Codes come as texts now and then.
    expect([2, '2', 9].map(getPayDescWithPayMethod)).toEqual(['方式2', '方式2', '其他']);
  });

  it('takes the earlier kind of two that share a message code', () => {
    // Report and repay share code A, and the answer is 0, the kind of report. Code B gives 4, and
    // a code that no entry has gives undefined.
    load({
      messageTypeReport: '{"code":"A"}',
      messageTypeRepay: '{"code":"A"}',
      messageTypeSign: '{"code":"B"}',
    });
    expect(['A', 'B', 'C'].map((code) => configManager.getMessageType(code))).toEqual([0, 4, undefined]);
    // Neither has a code: messageTypeBind, which the stall lacks, and this message.
    expect(configManager.getMessageType(undefined)).toBeUndefined();
  });
});

describe('printers', () => {
  const chosen = { id: 4, name: '前台', type: 7, selected: true };
  // Builds new records on each call, so a selection changed in one test can't reach another
  // through shared objects.
  const stallPrinterVOS = () => [{ id: 1, type: 3 }, { ...chosen }];

  it.each([
    ['none', undefined, 3],
    ['a cloud printer', 1, 3],
    ['an A4 printer', 2, 2],
    ['a Bluetooth printer', 5, 5],
  ])('with %s saved', (_saved, printerType, expected) => {
    // The printer must be saved before the load, because loading decides whether it stays. A
    // missing or cloud printer gives way to the stall's selected one, while an A4 or Bluetooth
    // printer of the device's own is kept.
    if (printerType) updatePrinter({ printerType, printerTarget: { id: 'own' } });
    load({}, { stallPrinterVOS: stallPrinterVOS() });
    expect(getPrinter()?.printerType).toBe(expected);
    expect(getPrinter()?.printerTarget).toEqual(expected === 3 ? chosen : { id: 'own' });
  });

  it('keeps one saved printer a stall', () => {
    updatePrinter({ printerType: 5, printerTarget: { id: 'own' } });
    // The stall id is part of the storage key, so the entry saved for stall 3 isn't found for
    // stall 8.
    logIn({ stallId: 8 });
    expect(getPrinter()).toBeNull();
  });

  it('selects by id, whatever its type', () => {
    load({}, { stallPrinterVOS: stallPrinterVOS() });
    // The text '1' has to match the numeric id 1. The selection moves away from printer 4, so one
    // printer stays selected.
    configManager.selectedPrinter('1');
    expect(configManager.getCurrentNetPrinter()).toMatchObject({ id: 1 });
    expect(configManager.getPrinterList().map(({ selected }) => selected)).toEqual([true, false]);
  });
});

it('keeps the switches of a person on the device', async () => {
  load({ nonFixedProductSupportPackWeight: '1' });
  configManager.setEnableTruckWeight(true);
  await configManager.setLocalNonFixedProductSupportPackWeight(true);
  // Asks the device anew each time, so the same two questions can be repeated after every login.
  const ask = () =>
    Promise.all([
      configManager.getLocalEnableTruckWeight(),
      configManager.getLocalNonFixedProductSupportPackWeight(2),
    ]);
  expect(await ask()).toEqual([true, true]);
  // Another person in the same stall starts with both switches off.
  logIn({ personId: 8 });
  expect(await ask()).toEqual([false, false]);
  // Person 7 is back through the defaults, now in stall 99, and finds both switches on: they
  // follow the person and not the stall.
  logIn({ stallId: 99 });
  expect(await ask()).toEqual([true, true]);
  // Turning one switch off must leave the other as it was, so the two are stored independently.
  configManager.setEnableTruckWeight(false);
  expect(await ask()).toEqual([false, true]);
});
