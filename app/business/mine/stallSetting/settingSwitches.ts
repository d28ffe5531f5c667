/*
 * Describes the stall's switches as data: texts, a way to read the value, a way to change it and a
 * rule for who sees it. The page goes through the two lists, keeps what isOffered accepts and
 * dispatches what turn returns. For isOffered, isForAll wins at once; otherwise the smallest
 * edition gets nothing, and elsewhere a switch without its own question counts as offered.
 */
import type { AppThunk } from '@/core/store/types';
import { configManager } from '@/login/config/configManager';
import { changeConfig, enableAppVoiceConfig, enableTradeFeeConfig } from '@/login/configActions';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';

/**
 * The values are functions because the lists are built once, when the module loads, long before a
 * configuration is there.
 */
export interface SettingSwitch {
  /**
   * Serves as the React key and the accessibility label too, so it must be unique within its list.
   */
  title: string;
  explanation?: string;
  /**
   * Called again after store changes, so it should be cheap and have no side effects.
   */
  isOn: () => boolean;
  /**
   * Gives back a thunk; nothing happens until that is dispatched.
   */
  turn: (on: boolean) => AppThunk<Promise<void>>;
  /** The smallest edition has it too. */
  isForAll?: true;
  /** Asked in the other editions. */
  isOffered?: () => boolean;
}

/** A switch that stands for an entry of the stall's configuration. */
const entry = (
  key: string,
  isOn: () => boolean,
  texts: Pick<SettingSwitch, 'title' | 'explanation' | 'isForAll'>,
): SettingSwitch => ({ ...texts, isOn, turn: (on) => changeConfig(key, on) });

/**
 * The order here is the order on the page. The first argument of entry is the key sent to the
 * backend, so its spelling, as in stockZoreUnShow, must stay even where it looks odd.
 */
export const functionSwitches: readonly SettingSwitch[] = [
  {
    title: '语音提示',
    explanation: '在收银时，语音播报菜品、批次、收银信息',
    // Written out instead of using entry, because this switch has its own action and a condition.
    isOn: () => configManager.getEnableAppVoice(),
    turn: enableAppVoiceConfig,
    // Two settings take part: this one decides whether the row exists, getEnableAppVoice whether
    // it is on.
    isOffered: () => configManager.getEnableBroadcastVoice(),
  },
  entry('enableKeyboardVoice', () => configManager.getEnableKeyboardVoice(), {
    title: '键盘语音提示',
    explanation: '在使用键盘输入时，播报数字按键',
    isForAll: true,
  }),
  {
    title: '下单附加费',
    explanation: '开启后,下单时可增加附加费用',
    isOn: () => configManager.getEnableTradeFee(),
    turn: enableTradeFeeConfig,
    // Depends on the person rather than the stall, so two people of one stall can see different
    // lists.
    isOffered: () => checkPermission(Permission.PERMISSION_FREE_CUSTOMER),
  },
  entry('stockZoreUnShow', () => configManager.getGoodsIsStrongStock(), {
    title: '货品库存为0不显示',
    explanation: '不允许超卖的货品，库存为0时在开单页面隐藏',
  }),
  entry('enable_print_goods_weight', () => configManager.getEnablePrintGoodsWeight(), {
    title: '单据显示定装货品重量',
    explanation: '开启后货品按件售卖时单据显示重量',
  }),
  entry('enable_print_non_fixed_goods_weight', () => configManager.getEnablePrintNonFixedGoodsWeight(), {
    title: '单据显示非定装货品重量',
    explanation: '开启后货品按件售卖时单据显示重量',
  }),
  entry('showPrintSumNumAndWeight', () => configManager.getShowPrintSumNumAndWeight(), {
    title: '单据显示总数量/总重量',
    explanation: '开启后单据会显示货品的总数总重合计',
  }),
  entry('showPrintBeforeCredit', () => configManager.getShowPrintBeforeCredit(), {
    title: '单据显示前欠',
    explanation: '开启后买家赊欠变动时单据显示前欠金额',
    isForAll: true,
  }),
  entry('enablePrintBuyerTotalCredit', () => configManager.getEnablePrintBuyerTotalCredit(), {
    title: '单据显示总欠',
    explanation: '开启后单据显示总欠金额',
    isForAll: true,
  }),
  entry('enableCashierShowBatchDesc', () => configManager.getEnableCashierShowBatchDesc(), {
    title: '收银显示批次说明',
    explanation: '开启后在收银页面可查看此批次说明',
  }),
  entry('bringLastSelectTime', () => configManager.getBringLastSelectTime(), {
    title: '保留上次选择的收银及入库时间',
    explanation: '启用后，下单和入库将默认使用上次手动选择的时间',
  }),
  entry('autoSetBuyerLastPrice', () => configManager.getAutoSetBuyerLastPrice(), {
    title: '自动填入买家上次销售单价',
    explanation: '开启后买家购买同一货品将自动带入上次销售单价',
  }),
];

/** After which transactions a card to share comes up instead of a banner. */
export const promptSwitches: readonly SettingSwitch[] = [
  entry('enableMemoShare', () => configManager.getEnableMemoShare(), { title: '开码单' }),
  entry('enableShowShare', () => configManager.getEnableShowShare(), { title: '下单' }),
  entry('enableRepayShare', () => configManager.getEnableRepayShare(), { title: '还款', isForAll: true }),
  entry('enableReturnOrderShare', () => configManager.getEnableReturnOrderShare(), { title: '退货' }),
  entry('enableReceiveBasket', () => configManager.getEnableReceiveBasket(), { title: '收筐' }),
];

/** Whether the person sees it in this stall. */
export const isOffered = ({ isForAll, isOffered: asked }: SettingSwitch): boolean =>
  isForAll || (!configManager.getIsShouJiJiJianBan() && (asked?.() ?? true));
