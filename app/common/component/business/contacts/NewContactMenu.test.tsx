/*
 * Opens the picker above another page, selects a menu entry through the props of `PopoverMenu` and
 * compares the page stack once the delay is over. Each way runs twice: staying on the picker has
 * to end on the new page, and going back first has to end on the page below.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { pageStack } from '@/core/navigation/pageEntries';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { phoneContacts } from '@/platform/contacts';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { PopoverMenu } from '../../popover/PopoverMenu';

/**
 * Waits in real time. The 600 used below outlasts the longer of the menu's delays, 500.
 */
const pass = (ms: number) => act(() => new Promise((resolve) => setTimeout(resolve, ms)));

it.each([
  ['form', 'AddBuyerFormPage'],
  ['contacts', 'AddContact'],
])('the menu opens %s, but nothing for whoever has left the picker by then', async (way, page) => {
  jest.spyOn(phoneContacts, 'isAllowed').mockResolvedValue(true);
  const counter = await openCounter();
  resetPermissionList(Object.values(CodeMappingCodePermission));
  const openPages = () => pageStack().map(({ routeName }) => routeName);
  const below = ['CreditImportFormPage'] as const;
  const choose = async () => {
    await openScreen({ ...counter, below }, 'AddBuyer', { tag: 'HistoryEnterContent', reCashier: false });
    act(() => screen.UNSAFE_getByType(PopoverMenu).props.onSelect?.(way, 0));
  };
  await choose();
  await pass(600);
  expect(openPages()).toEqual([...below, 'AddBuyer', page]);
  // Clears the first run away, so that the second starts from a newly opened picker.
  screen.unmount();

  await choose();
  fireEvent.press(screen.getByText('返回'));
  await pass(600);
  expect(openPages()).toEqual(below);
});
