/*
 * Checks which printers are listed, and in what order, and when a listed one counts as in use.
 * Both functions get plain values, so no store or device is needed.
 */
import { printerTypeConst } from '@/core/constants';
import { isPrinterInUse, listPrinters } from './printerEntries';

const { cloudPrinter, huangshengPrinter, bluetoothPrinter } = printerTypeConst;

test('the stall prints on the A4 printer, on those near the phone and on its own, as far as their kind is known', () => {
  // Type 5 is the one that toPrinterEntry gives no kind, so it is missing from the names expected
  // below.
  const own = [3, 7, 8, 5].map((type) => ({ id: type, name: `类型${type}`, type }));
  const names = (hasA4: boolean) =>
    listPrinters(hasA4, [{ id: 'AA:01', name: '蓝牙' }], own).map(({ printerTarget }) => printerTarget.name);
  expect(names(true)).toEqual(['A4打印机', '蓝牙', '类型3', '类型7', '类型8']);
  expect(names(false)[0]).toBe('蓝牙');
});

// The id '7' has to match 7, since a saved id may be text while the listed one is a number.
test.each([
  ['of the same kind and id', cloudPrinter, '7', true],
  ['of another kind', huangshengPrinter, 7, false],
  ['over Bluetooth that is lost', bluetoothPrinter, 7, false],
])('a saved printer %s', (_which, printerType, id, isInUse) => {
  const listed = printerType === bluetoothPrinter ? bluetoothPrinter : cloudPrinter;
  // It is selected for the stall throughout, yet two rows expect false: once a printer is saved,
  // the stall's selection no longer counts.
  const printer = { printerType: listed, printerTarget: { id: 7, selected: true } };
  expect(isPrinterInUse(printer, { printerType, printerTarget: { id } }, false)).toBe(isInUse);
});
