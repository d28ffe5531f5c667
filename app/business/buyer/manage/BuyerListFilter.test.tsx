/*
 * Opens the management page against a test counter and checks that its category filter keeps up
 * with changes made elsewhere and recovers from a refused request.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton } from '@/testing/press';
import { buyerRequest } from '../actions/buyerRequest';
import { deleteCategory } from '../categories/categoryChanges';

// The filter is opened and cancelled first, so the later changes meet a filter that has already
// been shown.
test('the list and its filter know what became of the categories on a page above them', async () => {
  const counter = await openCounter();
  jest.spyOn(Toast, 'show').mockImplementation();
  const { comeBack } = await openScreen(counter, 'BuyerManage', {});
  await pressButton(counter, '筛选');
  fireEvent.press(screen.getByText('取消'));

  const loads = () => counter.requests.filter(({ path }) => path === 'customer/list').length;
  // Opening the page may already have loaded the list, so the count is compared with this one: two
  // category changes must cost one new load on return.
  const before = loads();
  await buyerRequest.addCategory({ categoryName: '早市' });
  await act(() => counter.store.dispatch(deleteCategory({ id: 2, categoryName: '超市' })));
  await comeBack();
  expect(loads()).toBe(before + 1);
  await pressButton(counter, '筛选');
  fireEvent.press(screen.getByText('请选择买家分类'));
  screen.getByText('早市');
  expect(screen.queryByText('超市')).toBeNull();
});

// The refusal is set up after the page has opened, so it meets the request made when the filter is
// shown.
test('the filter says why there are no categories, and offers another try', async () => {
  const counter = await openCounter();
  await openScreen(counter, 'BuyerManage', {});
  counter.disturb('customerCategory/list', () => Response.json({ code: 4001, msg: '系统维护中' }));
  await pressButton(counter, '筛选');
  screen.getByText('系统维护中');
  await pressButton(counter, '重新刷新');
  screen.getByText('请选择买家分类');
});
