/*
 * Presses the controls of the copies page and checks what `PrintConfig` then returns. Each test
 * starts from an empty device store, a known person and stall, and a configuration with memo
 * orders on. `LayerHost` is rendered beside the page so that the popup with the styles has a place
 * to appear.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { printerTypeConst } from '@/core/constants';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { storage } from '@/platform/storage';
import { PrintConfig } from '../PrintConfig';
import { MemoPrintSetting } from './MemoPrintSetting';

const open = () =>
  render(
    <>
      <MemoPrintSetting />
      <LayerHost />
    </>,
  );

/**
 * A memo slip has the same name in both memo sections, so there are two keys: the first belongs to
 * memo orders, the second to sales.
 */
const plusKeys = (name: string) => screen.getAllByLabelText(`${name} +`);
const press = (key: ReturnType<typeof plusKeys>[number]) => fireEvent.press(key);

beforeEach(() => {
  // The counts are kept on the device, so those of one test would otherwise carry over to the
  // next.
  for (const key of storage.keys()) storage.remove(key);
  UserInfoManager.getInstance().setUserInfo({ personId: 5, stallId: 9 });
  configManager.init({ config: { orderTransientType: '2' } });
});

test('slips of memo orders and those of sales are counted apart, each up to its own limit', () => {
  open();
  const keys = () => plusKeys('货物联 不显示单价和总价');
  const ended = () => keys().map((key) => key.props.accessibilityState.disabled);
  press(keys()[1]);
  // The second section ends at 1, where plus would lead to 2; the first ends at 2 and still has
  // room.
  expect(ended()).toEqual([false, true]);
  press(keys()[0]);
  press(keys()[0]);
  expect(ended()).toEqual([true, true]);
  expect(PrintConfig.getCashMemoPrintConfig().memoGoodsPrintCount).toBe(1);
  expect(PrintConfig.getMemoPrintConfig()).toMatchObject({ memoPrintCount: 1, memoGoodsPrintCount: 2 });
});

test('what else the record of sales holds stays when the style changes, and the other way round', () => {
  // The row that opens the styles is shown only for this kind of printer.
  PrintConfig.updatePrinter({ printerType: printerTypeConst.huangshengPrinter, printerTarget: { id: 7 } });
  open();
  press(plusKeys('销售单')[0]);
  fireEvent.press(screen.getByText('文本打印'));
  act(() => fireEvent.press(screen.getByText('简版文本打印')));
  expect(PrintConfig.getSalePrintConfig()).toEqual({
    salePrintCount: 2,
    salePrintType: 'jianBanWenBenDaYin',
  });
  // Lowering the count after the choice of a style shows that the stepper works on the new record
  // and not on the one from before.
  fireEvent.press(screen.getByLabelText('销售单 −'));
  expect(PrintConfig.getSalePrintConfig()).toEqual({
    salePrintCount: 1,
    salePrintType: 'jianBanWenBenDaYin',
  });
});

test('a stall without memo orders has nothing to set for them', () => {
  // Has to come before `open`, because the page asks for this setting while it renders.
  configManager.init({ config: { orderTransientType: '1' } });
  open();
  const titles = screen.getAllByRole('header').map((title) => within(title).queryByText(/设置$/) !== null);
  // The sections left are those of sales, repayments and baskets.
  expect(titles).toHaveLength(3);
  fireEvent.press(screen.getByRole('switch', { name: '还款单' }));
  expect(PrintConfig.getRepayPrintConfig().repayPrintCount).toBe(0);
});
