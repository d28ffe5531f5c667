/*
 * Opens screens that ask for an amount, finds each input by its placeholder and expects it to
 * request `decimal-pad`. The table covers forms that open directly; the fee on an order is reached
 * through the cart instead.
 */
import { act, screen } from '@testing-library/react-native';
import { configManager } from '@/login/config/configManager';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';
import { openForm, type TestForm, testForms } from '@/testing/testForms';

// The keyboard that iPhones show for `numeric` in a browser has no point.

test.each<[string, TestForm, string]>([
  ['an expense', testForms['an expense'], '请输入金额'],
  ['a fee', testForms['a fee'], '请输入金额'],
  ['a slip of the smallest edition', testForms['a credit slip'], '请输入赊欠金额'],
])('the cents of %s can be typed', async (_name, form, hint) => {
  await openForm(await openCounter(), form);
  expect(screen.getByPlaceholderText(hint).props.keyboardType).toBe('decimal-pad');
});

test('so can those of the fee on an order', async () => {
  const counter = await openCounter();
  // The title comes from the configuration and is part of the placeholder too, so the test takes
  // it from there and doesn't depend on one wording.
  const { chargeOrderFeeTitle } = configManager.getChargeOrderFreeName();
  await counter.add('苹果', 1);
  await openScreen(counter, 'ShopCar', {});
  await pressText(counter, chargeOrderFeeTitle);
  await act(counter.settled);
  expect(screen.getByPlaceholderText(`请输入${chargeOrderFeeTitle}`).props.keyboardType).toBe('decimal-pad');
});
