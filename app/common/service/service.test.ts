import { Toast } from '@/base/common/components/VRNToast/Toast';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { checkPermission } from '@/login/permissions/checkPermission';
import { goBuyerDetail } from './goBuyerDetail';
import { setPageRouterRefreshToken } from './setPageRouterRefreshToken';

jest.mock('@/login/permissions/checkPermission', () => ({ checkPermission: jest.fn() }));

const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const props = { navigation: { dispatch: jest.fn() } };

test.each([
  [{ buyerId: 5, canEditBuyer: true }, 5],
  [{ buyerUid: 123 }, 123],
  [{}, 0],
])('the detail page of %o is that of buyer %i', (params, buyerId) => {
  jest.mocked(checkPermission).mockReturnValue(true);
  goBuyerDetail(params, props);
  expect(push).toHaveBeenLastCalledWith('BuyerDetail', { ...params, buyerId });
});

test('without the permission it only says so', () => {
  push.mockClear();
  jest.mocked(checkPermission).mockReturnValue(false);
  goBuyerDetail({ buyerId: 5 }, props);
  expect(push).not.toHaveBeenCalled();
  expect(toast).toHaveBeenCalledWith('暂无权限');
});

test('a refresh is marked only on open pages; no data is an empty record, null stays null', () => {
  const mark = jest.spyOn(navigatorTool, 'setPageNeedRefreshWithRouteName');
  expect(setPageRouterRefreshToken('OrderDetail', {})).toBe(false);
  expect(mark).not.toHaveBeenCalled();
  jest.spyOn(navigatorTool, 'pageRouteNameIndex').mockReturnValue(0);
  expect(setPageRouterRefreshToken('OrderDetail', null)).toBe(true);
  setPageRouterRefreshToken('OrderDetail');
  expect(mark.mock.calls).toEqual([
    ['OrderDetail', null],
    ['OrderDetail', {}],
  ]);
});
