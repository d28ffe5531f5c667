/*
 * Runs values through validateFactory twice, once as a full check and once as while typing, and
 * compares both results with a table. The tests after the table cover what a row can't express:
 * the mode argument, the name pattern from the configuration, and the settings that checkFactory
 * gives. Only the pattern test replaces methods of configManager, so the `tricycle` rows depend on
 * the fee title that it gives by itself.
 */
import { FormValidateType as Kind } from '@/core/form/FormValidateType';
import { configManager } from '@/login/config/configManager';
import { checkFactory, checkNameWordRegularSpecialChat, validateFactory } from '.';

/**
 * Any true value selects this mode, so a kind can stand in for it as long as its number isn't 0.
 */
const WHILE_TYPING = Kind.special;
/**
 * From strictDecimal, which also refuses signs and leading zeros.
 */
const strict = '您输入的格式不正确，请检查';
/**
 * Shared by plainDecimal, wholeNumber and the emoji rule of `carNumber` and `address`, which is
 * why an address row expects it too.
 */
const plain = '您输入格式可能不正确，请重新输入';

// Value, whether it is required, the message of the full check, the message while typing.
type Case = [kind: Kind, value: unknown, requisite: boolean, full: string, typing: string];

/**
 * An empty message means that the value passes. The refused prices each break a different part of
 * the format: "01" has a leading zero, "1.234" a third decimal, "1 " a blank, and "." has only
 * permitted characters but is no number. Pairs around a limit show whether the limit itself
 * passes: `unitFactor` takes 1000, `additionFee` refuses it.
 */
const cases: Case[] = [
  ...['0', '0.5', '.5', '12.34', ''].map((text): Case => [Kind.moneyPrice, text, false, '', '']),
  ...['00', '01', '-1', '+1', '1.2.3', '1.234', '1 ', '.', 'a'].map(
    (text): Case => [Kind.moneyPrice, text, false, strict, strict],
  ),
  [Kind.moneyPrice, '9999.99', false, '', ''],
  [Kind.moneyPrice, '10000', false, '销售单价不能超过9999.99', ''],
  [Kind.moneySpecs, '', false, '请输入货品规格', '请输入货品规格'],
  [Kind.moneySpecs, 0, false, '', ''],
  [Kind.moneySpecs, '10000', false, '货品规格不能超过9999.99', '货品规格不能超过9999.99'],
  [Kind.unitFactor, '1000', false, '', ''],
  [Kind.unitFactor, '1000.01', false, '拆包换算值不能超过1000', '拆包换算值不能超过1000'],
  [Kind.unitFactor, '', false, '请输入拆包换算', ''],
  [Kind.additionFee, '1000', false, '不能超过999.99', ''],
  [Kind.stockWarningNum, '1000000', false, '库存警告数量不能大于999999', ''],
  [Kind.money, '-5', true, '', ''],
  [Kind.money, '100000000', true, '金额不能大于99999999', ''],
  [Kind.spendMoney, '999999.99', true, '', ''],
  [Kind.spendMoney, 1000000, true, '金额不能大于999999.99', ''],
  [Kind.day, '1.', false, plain, plain],
  [Kind.day, '100000000000', false, '赊欠账期不能大于99999999999', ''],
  [Kind.tricycle, '-', false, plain, plain],
  [Kind.tricycle, '1e5', false, plain, plain],
  [Kind.tricycle, '-5', false, '三轮车费不能为负数', ''],
  [Kind.tricycle, '100000.01', false, '三轮车费不能大于100000', ''],
  [Kind.averageWeight, '10000', false, '非定装均重不能超过9999.99', ''],
  [Kind.averageWeight, '-0.5', false, '非定装均重不能为负数', ''],

  [Kind.phone, '13812345678', true, '', ''],
  [Kind.phone, '', true, '请输入电话号码', ''],
  [Kind.phone, undefined, false, '', ''],
  [Kind.phone, '138', false, '您输入电话号码有误，请重新输入', ''],
  [Kind.phone, '138a', false, '您输入电话号码有误，请重新输入', '您输入电话号码有误，请重新输入'],
  [Kind.name, '', true, '姓名不能为空', ''],
  [Kind.name, '  ', true, '姓名不得包含特殊字符', '姓名不得包含特殊字符'],
  [Kind.name, '一二三四五六七八九！', true, '姓名不得超过9个字', ''],
  [Kind.password, '12345', true, '登录密码需要6个或6个以上字符', ''],
  [Kind.buyerName, '临时客户', true, '买家姓名不能为临时客户！', ''],
  [Kind.buyerName, '张 三!', true, '买家姓名不得包含特殊字符', ''],
  [Kind.buyerName, '张三!', true, '买家姓名不得包含特殊字符', '买家姓名不得包含特殊字符'],
  [Kind.buyerName, '张'.repeat(25), true, '买家姓名不得超过24个字', ''],
  [Kind.productName, '', true, '请输入货品名称', ''],
  [Kind.productName, '  ', true, '', ''],
  [Kind.productName, '西红柿（大）+', true, '', ''],
  [Kind.productName, '西红柿!', true, '货品名称不得包含特殊字符', '货品名称不得包含特殊字符'],
  [Kind.productLevelName, '', true, '请输入货品等级', '请输入货品等级'],
  [Kind.categoryName, '一二三四五六七八九', true, '不得超过8个字', ''],
  [Kind.spendType, '一二三四五!', true, '不得超过4个字', '不得超过4个字'],
  [Kind.spendType, '一二三四五六', true, '不得超过4个字', ''],
  [Kind.spendType, '一二三!', true, '不得包含特殊字符', '不得包含特殊字符'],
  [Kind.spendType, '', true, '名称不能为空', ''],
  [Kind.stallName, '', true, '商行名称不允许为空', ''],
  [Kind.employeeName, '一二三四五六', true, '人员姓名不得超过5个字', ''],
  [Kind.cellRemark, 'a'.repeat(201), false, '不得超过200个字', ''],
  [Kind.carNumber, '云A12345', false, '', ''],
  [Kind.address, '\ud83c\udf45', false, plain, plain],
  [Kind.address, 'a'.repeat(41), false, '不得超过40个字', ''],
  [Kind.batchPlateNumber, 'a'.repeat(11), false, '不得超过10个字', ''],
  [Kind.select, { title: '箱' }, true, '', ''],
];

// The last column holds the `message` of the result while typing, not its specialMessage. An empty
// `moneySpecs` shows the difference: the row expects 请输入货品规格, although the specialMessage reads
// 货品规格不能为空.
test.each(cases)(
  'kind %s, value %j, required %s: "%s", while typing "%s"',
  (kind, value, requisite, full, typing) => {
    // The value has to come back as it went in: 1000000 stays a number and the selected object
    // stays an object, though the rules see only their text.
    const result = validateFactory(value, kind, requisite);
    expect(result).toMatchObject({ isValid: full === '', message: full, value });
    // The value isn't compared here, because a fault that is held back gives the initial model,
    // whose value is an empty text.
    const early = validateFactory(value, kind, requisite, WHILE_TYPING);
    expect(early).toMatchObject({ isValid: typing === '', message: typing });
  },
);

// In the typing mode "138" would come back as valid, since an unfinished number is told only by
// the full check. The invalid result thus proves that a mode of 0 counts as none.
test('a kind that is 0 asks for the full check when it is passed as the mode', () => {
  expect(validateFactory('138', Kind.phone, true, Kind.day).isValid).toBe(false);
});

test('the stall decides which characters a name may hold; a pattern that nobody can read is no pattern', () => {
  const pattern = jest.spyOn(configManager, 'getWordRegular');
  // Keeps the expected warning out of the test output and counts it.
  const warning = jest.spyOn(console, 'warn').mockImplementation();

  // The pattern describes the permitted names, and a result of true means a fault: 张三 doesn't
  // match and is refused, ABC matches and gives false.
  pattern.mockReturnValue('^[A-Z]+$');
  expect(validateFactory('张三', Kind.supplierName, true).message).toBe('货主姓名不得包含特殊字符');
  expect(checkNameWordRegularSpecialChat('ABC')).toBe(false);

  // This text doesn't compile as a regular expression. The check then falls back on a rule that
  // takes 张三 but still refuses the exclamation mark.
  pattern.mockReturnValue('([');
  expect(checkNameWordRegularSpecialChat('张三')).toBe(false);
  expect(checkNameWordRegularSpecialChat('张三!')).toBe(true);
  // Two checks met the broken pattern, yet there is one warning, so it isn't repeated with each
  // check.
  expect(warning).toHaveBeenCalledTimes(1);

  // configManager and console are shared objects, so the replacements would otherwise reach into
  // the tests that follow.
  pattern.mockRestore();
  warning.mockRestore();
});

// The longest amounts must fit into maxLength, or the input would cut them off: "99999998.99" has
// 11 characters, the limit of `money`, and "999999.99" has 9, that of `spendMoney`.
test.each([
  [Kind.money, '99999998.99'],
  [Kind.money, '123456.78'],
  [Kind.spendMoney, '999999.99'],
])('a field of kind %s takes all of %s', (kind, amount) => {
  expect(validateFactory(amount, kind, true).isValid).toBe(true);
  expect(checkFactory(kind).maxLength).toBeGreaterThanOrEqual(amount.length);
});

test('settings are a copy of their own, with the defaults for what the kind leaves open', () => {
  // If checkFactory gave out a shared object, this 3 would turn up in the next call instead of the
  // kind's own 8.
  checkFactory(Kind.day).maxLength = 3;
  expect(checkFactory(Kind.day)).toMatchObject({ keyboardType: 'decimal-pad', maxLength: 8, height: 88 });
  expect(checkFactory()).toMatchObject({ keyboardType: 'default', maxLength: 10000, lengthTip: false });
});
