/*
 * Tables of sample texts and values pin down what the helpers of `check` accept, refuse or cut,
 * and the last test drives the shared action gate with fake timers. The text tests answer true for
 * a forbidden text, so their samples come as a list to refuse and a list to let through.
 */
import { buyerNameNumberReg, buyerNameReg, check, isEmptyObject, remarkSpeacilChat } from './check';

test.each<[string, (text: string) => boolean, string[], string[]]>([
  [
    'remark',
    remarkSpeacilChat,
    ['a;b', 'a\\b', '好😀', '～'],
    ['备注：明早送货（两件）', 'a-b_c~ |{}', '￥5', '一\n二'],
  ],
  ['buyer name', buyerNameReg, ['张 三', '张😀', 'a_b', 'a.b'], ['张三·李', '王五—2', 'A+(1)（2）-']],
  ['name', check.nameRegIncluderSpeacialChat, ['王（二）', 'a_b', 'a.b', 'a·b'], ['王二-3?', '']],
  ['goods name', check.goodsNameRegIncludeSpeacialChat, ['白菜+', '白 菜'], ['白菜（大）-1?']],
  ['car number', check.carNumberSpeacilChat, ['京A;1', 'a+b'], ['京A 12_3*#-/()[]（）.?']],
  ['phone', check.phoneReg, ['138 0013', '１３'], ['+8613800138000']],
  ['emoji', check.chkEmoji, ['😀', 'a\tb', '𠮷'], ['白菜 (大)\n€…“”', '：￥']],
  ['first character', check.isErrorCode, ['%a', '（a）', '😀', '·'], ['a%', '张', '7', '_', ' ', '']],
  ['special character', check.isContainSpecial, ['a@b', '“a', '￥5', '[', 'a`'], ['a-b', 'a\\b', '张（三）']],
  [
    'emoji of the older blocks',
    check.isEmojiCharacter,
    ['©', '😀', 'a1\u20e3', '⭐'],
    ['a©', '🤔', '张三', ''],
  ],
])('%s: forbidden and allowed texts', (_what, isBad, bad, good) => {
  // Filtering keeps just the misjudged texts, so a failure prints the samples themselves instead
  // of a bare true or false.
  expect(bad.filter((text) => !isBad(text))).toEqual([]);
  expect(good.filter(isBad)).toEqual([]);
});

test.each([
  ['13800138000', true],
  ['12800138000', false],
  ['1380013800', false],
  ['138001380000', false],
  ['23800138000', false],
])('mobile number %s: %s', (text, expected) => {
  expect(check.isPhoneNumber(text)).toBe(expected);
});

// The two tests differ on blanks alone, where the full-width space U+3000 is trimmed like any
// other. An empty list turns into an empty text, whereas `[0]` turns into "0" and counts as
// filled.
test.each<[unknown, boolean, boolean]>([
  [undefined, true, true],
  [0, true, true],
  ['', true, true],
  [' \u3000\n', true, false],
  [[], true, true],
  [{}, false, false],
  [[0], false, false],
  ['0', false, false],
])('%p is empty: %s, counting blanks as text: %s', (value, empty, emptyNew) => {
  expect([check.isEmpty(value), check.isEmptyNew(value)]).toEqual([empty, emptyNew]);
});

// A zero counts as nothing when it is a member, but not inside a list, where the length alone
// decides. A null member counts as content.
test.each<[unknown, boolean]>([
  [{ a: '', b: [], c: { d: 0 } }, true],
  [{ a: '', b: 'x' }, false],
  [{ a: null }, false],
  [{ a: [0] }, false],
  [{}, true],
  [[], false],
  [null, false],
])('object %j holds nothing: %s', (value, expected) => {
  expect(isEmptyObject(value)).toBe(expected);
});

// A point behind more than 7 digits is dropped with its decimals: "12345678.9" has it at index 8
// and is cut to "1234567". In "a1.2.3" the two characters kept behind the first point are "2.",
// and the second point is then removed.
test.each([
  ['1.234', '1.23'],
  ['a1.2.3', '1.2'],
  ['..5', '5'],
  ['12345678.9', '1234567'],
  ['1234567.899', '1234567.89'],
  ['123456789', '1234567'],
  ['12.', '12.'],
])('price %s becomes %s', (typed, expected) => {
  expect(check.chkPrice(typed)).toBe(expected);
});

test('small helpers', () => {
  expect(check.hide4PhoneNumber('13812345678')).toBe('138****5678');
  expect(check.hide4PhoneNumber('12345')).toBe('123****');
  expect(check.hide4PhoneNumber(undefined)).toBeUndefined();
  expect(check.chunkArrayInGroups([1, 2, 3, 4])).toEqual([
    [1, 2, 3],
    [4, '', ''],
  ]);
  expect(check.chunkArrayInGroups([])).toEqual([]);
  expect(check.isSpecialBuyerName('贵宾客户')).toBe(true);
  expect(check.isSpecialBuyerName('贵宾客户2')).toBe(false);
  expect([buyerNameNumberReg('123'), buyerNameNumberReg('12a'), buyerNameNumberReg('')]).toEqual([
    true,
    false,
    false,
  ]);
  expect([check.blankReg('a b'), check.blankReg('ab')]).toEqual([true, false]);
});

test('one gate holds back every action of the app', () => {
  jest.useFakeTimers();
  const first = jest.fn();
  const second = jest.fn();
  check.callOnceInInterval(first);
  jest.advanceTimersByTime(500);
  check.callOnceInInterval(second);
  jest.advanceTimersByTime(500);
  check.callOnceInInterval(first);
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([2, 0]);
  // The gate is module state, so the pending timer must run to open it again before the real
  // timers return.
  jest.runOnlyPendingTimers();
  jest.useRealTimers();
});
