/*
 * Ties each field kind to the settings of its input and to the rules its value must pass.
 * checkFactory lays the settings over the defaults, and the check in validateFactory.ts runs the
 * rules in order until one gives a fault or PASS. Order therefore matters: amounts are tested for
 * their format first, because a text that is no number would slip through a comparison such as
 * `below`. Rules built with upToMaxValue, and spendType, read their limit from the settings, while
 * `below` and longerThan carry a number of their own that has to be changed along with the
 * settings.
 */
import { buyerNameReg, check } from '@/core/check';
import { FormValidateType as Kind } from '@/core/form/FormValidateType';
import { readPhone } from '@/core/readPhone';
import { configManager } from '@/login/config/configManager';
import { checkNameWordRegularSpecialChat } from './checkNameWordRegularSpecialChat';
import type { FormValidateCheckModel } from './models';
import {
  below,
  entered,
  enteredOrBlank,
  hasSymbolOrEmoji,
  longerThan,
  notNegative,
  PASS,
  plainDecimal,
  type Rule,
  refuse,
  refuseFinished,
  strictDecimal,
  upToMaxValue,
  wholeNumber,
} from './rules';

/**
 * Both parts may be left out: `select` has settings but no rules, so even an object passes as its
 * value, and `name` has rules but runs on the default settings.
 */
export interface KindOfField {
  /**
   * Keys left out keep their default, such as a height of 88. A key set to undefined would
   * overwrite the default, since the two objects are merged by spreading.
   */
  settings?: Partial<FormValidateCheckModel>;
  /** In the order in which they are tried: the first fault is the one that is told. */
  rules?: readonly Rule[];
}

/**
 * Without `as const` the keyboard type would widen to string and no longer fit the settings.
 */
const decimalPad = { keyboardType: 'decimal-pad' } as const;

/**
 * Rules hand a test nothing but the text, so the second argument has to be bound here.
 */
const hasStrictFault = (text: string) => checkNameWordRegularSpecialChat(text, true);
/**
 * A function, so that the title is read from the configuration when a fault is told and not when
 * this module loads.
 */
const feeName = () => configManager.getChargeOrderFreeName().chargeOrderFeeTitle;

/**
 * Ends the check for an empty text without looking at isMissing, so the field may stay empty even
 * when it is marked as required.
 */
const optional: Rule = ({ text }) => (text === '' ? PASS : undefined);

/**
 * Stands after `entered`, which has already dealt with empty texts. An unfinished number such as
 * "138" is a fault only in the full check, whereas "138a" is told at once because phoneReg objects
 * to it.
 */
const phone: Rule = ({ text }) =>
  check.isPhoneNumber(text)
    ? undefined
    : { message: '您输入电话号码有误，请重新输入', typing: check.phoneReg(text) };

/** The length is told first, but a forbidden character still shows while typing. */
const spendType: Rule = ({ text, isMissing, settings: { maxLength } }) => {
  // Worked out before the length test because both results below need it.
  const forbidden = hasSymbolOrEmoji(text) ? '不得包含特殊字符' : '';
  // With a limit of 4, "一二三四五!" has 6 characters and gets the length message, but its filled
  // specialMessage lets that fault through while typing. For "一二三四五六" specialMessage is an empty
  // text, which holds the fault back until the full check.
  if (text.length > maxLength) return { message: `不得超过${maxLength}个字`, specialMessage: forbidden };
  // Has no specialMessage, so clearing a required field brings up nothing until the full check.
  if (isMissing) return { message: '名称不能为空' };
  return forbidden ? { message: forbidden, typing: true } : undefined;
};

/**
 * Not marked as typing: a longer name that merely begins with a reserved one isn't interrupted
 * halfway.
 */
const reservedName: Rule = ({ text }) =>
  check.isSpecialBuyerName(text) ? { message: `买家姓名不能为${text}！` } : undefined;

/**
 * Shared by two kinds, each with its own maxValue: `money` sets none and gets the default
 * 99999999, `spendMoney` sets 999999.99. There 1000000 is refused, as the difference of 0.01 is
 * above 0.
 */
const amountLimit = upToMaxValue((maxValue) => `金额不能大于${maxValue}`);

/** Everything that the forms know about the kinds of fields. A kind without an entry takes any value. */
export const kinds: Readonly<Partial<Record<Kind, KindOfField>>> = {
  [Kind.day]: {
    settings: { ...decimalPad, maxLength: 8, maxValue: 99999999999 },
    rules: [wholeNumber, upToMaxValue((maxValue) => `赊欠账期不能大于${maxValue}`)],
  },
  [Kind.money]: {
    settings: { ...decimalPad, maxLength: 11 },
    rules: [plainDecimal, amountLimit],
  },
  [Kind.spendMoney]: {
    settings: { ...decimalPad, maxLength: 9, maxValue: 999999.99 },
    rules: [plainDecimal, amountLimit],
  },
  [Kind.spendType]: { settings: { maxLength: 4 }, rules: [spendType] },
  [Kind.categoryName]: {
    settings: { maxLength: 8 },
    rules: [
      enteredOrBlank('请输入分类名称', '分类名称不能为空'),
      refuse(hasStrictFault, '分类名称不得包含特殊字符', true),
      longerThan(8, '不得超过8个字'),
    ],
  },
  [Kind.moneyPrice]: {
    settings: { ...decimalPad, height: 100, maxValue: 10000 },
    rules: [strictDecimal, below(10000, '销售单价不能超过9999.99')],
  },
  [Kind.moneySpecs]: {
    settings: { ...decimalPad, height: 90, maxValue: 10000 },
    rules: [
      strictDecimal,
      below(10000, '货品规格不能超过9999.99', true),
      ({ text }) =>
        text === '' ? { message: '请输入货品规格', specialMessage: '货品规格不能为空' } : undefined,
    ],
  },
  [Kind.name]: {
    rules: [
      entered('姓名不能为空'),
      longerThan(9, '姓名不得超过9个字'),
      refuse(check.nameRegIncluderSpeacialChat, '姓名不得包含特殊字符', true),
    ],
  },
  [Kind.buyerName]: {
    rules: [
      entered('请输入买家姓名'),
      refuseFinished(buyerNameReg, '买家姓名不得包含特殊字符'),
      reservedName,
      longerThan(24, '买家姓名不得超过24个字'),
    ],
  },
  [Kind.supplierName]: {
    rules: [
      entered('请输入货主姓名'),
      refuseFinished(checkNameWordRegularSpecialChat, '货主姓名不得包含特殊字符'),
      longerThan(9, '货主姓名不得超过9个字'),
    ],
  },
  [Kind.phone]: {
    settings: { keyboardType: 'number-pad', read: readPhone },
    rules: [entered('请输入电话号码'), phone],
  },
  [Kind.carNumber]: {
    settings: { maxLength: 20, height: 124, lengthTip: true },
    rules: [
      optional,
      refuse(check.isEmojiCharacter, '您输入格式可能不正确，请重新输入', true),
      longerThan(20, '不得超过20个字'),
    ],
  },
  [Kind.address]: {
    settings: { maxLength: 40, height: 166, lengthTip: true },
    rules: [
      optional,
      refuse(check.isEmojiCharacter, '您输入格式可能不正确，请重新输入', true),
      longerThan(40, '不得超过40个字'),
    ],
  },
  [Kind.productName]: {
    settings: { height: 90 },
    rules: [
      enteredOrBlank('请输入货品名称'),
      refuse(hasStrictFault, '货品名称不得包含特殊字符', true),
      longerThan(30, '货品名称不得超过30个字', true),
    ],
  },
  [Kind.productLevelName]: {
    rules: [
      enteredOrBlank('请输入货品等级', '货品等级不能为空'),
      refuse(hasStrictFault, '货品等级不得包含特殊字符', true),
      longerThan(30, '货品等级不得超过30个字', true),
    ],
  },
  [Kind.select]: { settings: { height: 72 } },
  [Kind.stallName]: {
    rules: [
      entered('商行名称不允许为空'),
      refuseFinished(check.nameRegIncluderSpeacialChat, '不得包含特殊字符'),
      longerThan(12, '商行名称不得超过12个字'),
    ],
  },
  [Kind.employeeName]: {
    rules: [
      entered('请输入人员姓名'),
      refuseFinished(check.nameRegIncluderSpeacialChat, '不得包含特殊字符'),
      longerThan(5, '人员姓名不得超过5个字'),
    ],
  },
  [Kind.cellRemark]: { settings: { maxLength: 200 }, rules: [longerThan(200, '不得超过200个字')] },
  [Kind.special]: { rules: [optional, refuse(hasSymbolOrEmoji, '不得包含特殊字符', true)] },
  [Kind.password]: {
    rules: [
      entered('密码不能为空'),
      refuse(check.chkEmoji, '密码不得包含特殊字符'),
      refuse((text) => text.length < 6, '登录密码需要6个或6个以上字符'),
    ],
  },
  [Kind.additionFee]: {
    settings: { ...decimalPad, maxValue: 1000 },
    rules: [strictDecimal, below(1000, '不能超过999.99')],
  },
  [Kind.stockWarningNum]: {
    settings: { ...decimalPad, maxValue: 1000000 },
    rules: [strictDecimal, below(1000000, '库存警告数量不能大于999999')],
  },
  [Kind.unitFactor]: {
    settings: { ...decimalPad, maxValue: 1000 },
    rules: [
      strictDecimal,
      upToMaxValue((maxValue) => `拆包换算值不能超过${maxValue}`, true),
      ({ text }) => (text === '' ? { message: '请输入拆包换算' } : undefined),
    ],
  },
  [Kind.unitFactorPrice]: {
    settings: { ...decimalPad, height: 100, maxValue: 10000 },
    rules: [strictDecimal, below(10000, '拆包单价不能超过9999.99')],
  },
  [Kind.tricycle]: {
    settings: { ...decimalPad, maxValue: 100000 },
    rules: [
      plainDecimal,
      upToMaxValue((maxValue) => `${feeName()}不能大于${maxValue}`),
      notNegative(() => `${feeName()}不能为负数`),
    ],
  },
  [Kind.averageWeight]: {
    settings: { maxValue: 9999.99 },
    rules: [
      plainDecimal,
      upToMaxValue((maxValue) => `非定装均重不能超过${maxValue}`),
      notNegative(() => '非定装均重不能为负数'),
    ],
  },
  [Kind.batchPlateNumber]: { rules: [longerThan(10, '不得超过10个字')] },
  [Kind.remark]: { rules: [refuse(check.remarkSpeacilChat, '不得包含特殊字符')] },
};
