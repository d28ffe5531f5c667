/*
 * Checks how a `FieldModel` turns keys into text, focus and reports, without drawing anything.
 * `field` builds a model, connects its `hear` to the real channel and logs its callbacks in one
 * list, so a test can check their order as well as their number. Keys are written as their labels
 * and sent to a level, which means that fields under the same tag hear each other's traffic. The
 * tables cover plain numbers and sums; the tests after them cover focus, disabling and updates
 * from the owner.
 */
import { listen, sendFocus, sendKey } from './channel';
import { FieldModel, type FieldSettings } from './FieldModel';
import { CALUTOR_KEYBOARD_TYPE } from './keyboardTypes';
import { calculatorKeyList, cashInputKeyList, goodsInputAccumulationKeyList, numKeyList } from './keyLists';
import type { KeyItem } from './types';

/**
 * `keyOf` takes the first match, so a label that occurs in several lists stands for the key of the
 * earliest one.
 */
const keys = [...numKeyList, ...cashInputKeyList, ...goodsInputAccumulationKeyList, ...calculatorKeyList];
const keyOf = (label: string): KeyItem => {
  const key = keys.find(({ keyValue }) => keyValue === label);
  if (!key) throw new Error(`No key reads ${label}`);
  return key;
};

/**
 * The fields share the tag 'test' unless told otherwise, so a listener left over from one test
 * would hear the keys of the next. `splice(0)` empties the list while its entries are being
 * stopped.
 */
const stops: (() => void)[] = [];
afterEach(() => {
  for (const stop of stops.splice(0)) stop();
});

function field(settings: Partial<FieldSettings> = {}) {
  const heard: string[] = [];
  const all: FieldSettings = {
    keyboradTag: 'test',
    touchLevel: 'a',
    maxLength: 8,
    onValueChange: (text) => heard.push(text),
    onFocus: () => heard.push('focus'),
    onBlur: () => heard.push('blur'),
    onClick: () => heard.push('click'),
    disableFunc: () => heard.push('disabled'),
    ...settings,
  };
  const model = new FieldModel(all, () => undefined);
  stops.push(listen(all.keyboradTag, model.hear));
  // Sends to the field's own level whether or not it has the focus; the model decides what to do
  // with the key.
  const type = (labels: string, level = all.touchLevel) => {
    for (const label of labels.split(' ')) sendKey(all.keyboradTag, level, keyOf(label));
  };
  return {
    model,
    heard,
    type,
    // Merges over the first settings, not over the last update, so whatever a call leaves out goes
    // back to its starting value.
    owner: (next: Partial<FieldSettings>) => model.ownerUpdate({ ...all, ...next }),
  };
}

/** Texts that a focused field reports; a fresh field replaces its text, an entered one goes on with it. */
const typed = (text: string, labels: string, settings: Partial<FieldSettings> = {}) => {
  const { heard, type, model } = field({ defaultValue: text, defaultFocus: true, ...settings });
  type(labels);
  // Focus entries are dropped so that the tables list value reports alone.
  return { text: model.text, reports: heard.filter((entry) => entry !== 'focus') };
};

// A key that changes nothing may still report, as the second point in '1 . . 5' does. A third
// decimal or a ninth character is dropped without a report: after 12.34 the 5 is ignored, 回退 gives
// 12.3 and the next 5 gives 12.35. 确定, 收银 and 累加 leave the text alone and keep it fresh, so the 6
// still replaces 38.
test.each([
  // start, keys, reports
  ['0', '5', ['5']],
  ['0', '0 0 5', ['0', '0', '5']],
  ['', '. 5', ['0.', '0.5']],
  ['12', '7 8', ['7', '78']],
  ['12', '.', ['0.']],
  ['12', '回退 7', ['1', '17']],
  ['12.5', '. 3', ['0.', '0.3']],
  ['5', '1 2 . 3 4 5 回退 5', ['1', '12', '12.', '12.3', '12.34', '12.3', '12.35']],
  ['5', '1 . . 5', ['1', '1.', '1.', '1.5']],
  ['5', '回退 回退 3', ['', '', '3']],
  ['0', '回退 AC', ['0', '0']],
  ['38', 'AC 4 整单赊账', ['0', '4', '4']],
  ['38', '确定 收银 累加 6', ['6']],
  [
    '5',
    '1 2 3 4 5 6 7 8 9 . 回退',
    ['1', '12', '123', '1234', '12345', '123456', '1234567', '12345678', '1234567'],
  ],
])('a fresh %p and the keys %s', (start, labels, reports) => {
  expect(typed(start, labels)).toEqual({ text: reports.at(-1), reports });
});

// Being fresh concerns only the last number of a sum: 5 turns 3+4 into 3+5. An operator keeps what
// is there, isn't doubled and can't open an empty sum. The two decimals are counted for each
// number, so both halves of 1.25+1.25 drop their last 5.
test.each([
  ['3+4', '5', ['3+5']],
  ['12', '+ 5 + 3 . 5', ['12+', '12+5', '12+5+', '12+5+3', '12+5+3.', '12+5+3.5']],
  ['12+', '. +', ['12+0.', '12+0.+']],
  ['12+', '+ 回退', ['12+', '12']],
  ['', '+ 7', ['', '7']],
  ['1.25+0', '+ 0 8', ['1.25+0+', '1.25+0+0', '1.25+0+8']],
  [
    '1',
    '1 . 2 5 5 + 1 . 2 5 5',
    ['1', '1.', '1.2', '1.25', '1.25+', '1.25+1', '1.25+1.', '1.25+1.2', '1.25+1.25'],
  ],
])('a fresh sum %p and the keys %s', (start, labels, reports) => {
  const calculator = { keyboradTag: CALUTOR_KEYBOARD_TYPE, maxLength: 9999 };
  expect(typed(start, labels, calculator)).toEqual({ text: reports.at(-1), reports });
});

test('the focus moves by tap and by 下一项, and the next digit replaces the value', () => {
  const a = field({ defaultValue: '1', defaultFocus: true });
  const b = field({ touchLevel: 'b', defaultValue: '2' });
  b.model.tap();
  expect([a.heard, b.heard]).toEqual([['blur'], ['click', 'focus']]);
  b.type('3 4');
  // 下一项 is addressed to the field that is to gain the focus, here a, and not to b, which has it.
  a.type('下一项');
  a.type('9');
  expect([a.model.text, b.model.text]).toEqual(['9', '34']);
  expect(a.heard).toEqual(['blur', 'focus', 'click', 'focus', '9']);
  expect([a.model.isFocus, b.model.isFocus]).toEqual([true, false]);
  // No field has the level -1, so a loses the focus and then ignores a digit sent to its own
  // level.
  sendFocus('test', -1);
  a.type('5');
  expect([a.model.isFocus, a.model.text]).toEqual([false, '9']);
});

test('a level given as a number is the level of its text', () => {
  const { model, type } = field({ touchLevel: 0 });
  sendFocus('test', '0');
  type('6', 0);
  expect(model.text).toBe('6');
});

test('a disabled field takes no focus', () => {
  const { model, heard, type } = field({ disable: true, defaultFocus: true, defaultValue: '8' });
  model.tap();
  sendFocus('test', 'a');
  type('下一项 5');
  // `disableFunc` runs once and `onFocus` not at all, though the field asks for the default focus
  // and is then tapped, sent the focus and sent 下一项.
  expect([model.isFocus, model.text, heard]).toEqual([false, '8', ['disabled', 'blur', 'blur']]);
});

test("the owner's value holds after each of its drawings", () => {
  const { model, type, owner } = field({ defaultValue: '1', defaultFocus: true });
  type('2 3');
  // The owner keeps only 2 of the typed 23. Entry goes on from there, so 4 makes 24 and not 234.
  owner({ defaultValue: '2' });
  type('4');
  expect(model.text).toBe('24');
  // With the dialog closed the value counts as fresh again, and 5 replaces 24.
  owner({ defaultValue: '24', dialogIsShow: false });
  type('5');
  expect(model.text).toBe('5');
  owner({ disable: true });
  expect(model.isFocus).toBe(false);
});

test('a field asks for the focus when its dialog opens', () => {
  const { model, heard, owner } = field({ defaultFocus: true });
  sendFocus('test', 'other');
  // The focus comes from the change of `dialogIsShow` from false to true, so the closed state has
  // to be reported first.
  owner({ defaultFocus: true, dialogIsShow: false });
  owner({ defaultFocus: true, dialogIsShow: true });
  expect(model.isFocus).toBe(true);
  expect(heard.slice(0, 2)).toEqual(['blur', 'focus']);
});
