/*
 * Checks `quantityTexts` for each pack kind as a table of data, layout and expected texts. Each
 * array entry becomes a text of its own on screen, so the split matters as much as the wording.
 */
import { configManager } from '@/login/config/configManager';
import { quantityTexts } from './quantityTexts';

// The weight unit comes from the config, not from the data.
beforeAll(() => configManager.init({ config: { weight_unit: '斤' } }));

const boxes = { numberUnit: '箱', number: 5 };
const units = {
  packKind: 7,
  unitList: [
    { stock: 2, unitName: '箱' },
    { stock: '3', unitName: '盒' },
  ],
};

// A missing weight vanishes for kind 1 but shows as (0) for kind 2. An empty split pack gives one
// empty text, an unknown kind none.
test.each([
  ['a fixed pack without weight', { packKind: 1, ...boxes }, {}, ['5箱']],
  ['a fixed pack', { packKind: '1', ...boxes, weight: 30 }, {}, ['5箱', '(30)']],
  ['a non-fixed pack without weight', { packKind: 2, ...boxes, weight: null }, {}, ['5箱', '(0)']],
  ['bulk goods', { packKind: 3, number: null, weight: '12.5' }, {}, ['12.5斤']],
  ['counted bulk goods', { packKind: 3, number: 3, weight: 12 }, {}, ['3件(12斤)']],
  ['greens on two lines', { packKind: 5, number: 3, weight: 12 }, { horizontal: false }, ['3件', '(12斤)']],
  ['the units of a split pack', units, { splitPack: true }, ['2箱', '3盒']],
  ['a split pack without units', { packKind: 7 }, { splitPack: true }, []],
  ['a described split pack', { packKind: 7, ...boxes, desc: '2箱3盒' }, {}, ['2箱3盒']],
  ['a counted split pack', { packKind: 7, ...boxes }, {}, ['5箱']],
  ['an empty split pack', { packKind: 7, numberUnit: '箱' }, {}, ['']],
  ['an unknown pack kind', { packKind: 4, ...boxes }, {}, []],
])('%s', (_name, data, layout, texts) => {
  expect(quantityTexts(data, layout)).toEqual(texts);
});
