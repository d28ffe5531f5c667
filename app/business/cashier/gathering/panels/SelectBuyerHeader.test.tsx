import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import {
  getLastCashierSelectTime,
  setLastCashierSelectTime,
} from '@/common/component/business/datePickers/lastCashierSelectTime';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { apiService } from '@/core/api/apiService';
import { configManager } from '@/login/config/configManager';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { SelectBuyerHeader } from './SelectBuyerHeader';

const toast = jest.spyOn(Toast, 'show').mockImplementation();
const handOver = jest.spyOn(apiService, 'getReplenishTime');
const selectTime = jest.fn();

const at = (hour: number, minute = 0) => new Date(2024, 4, 6, hour, minute).getTime();
const TIME = '24年05月06日13时';

beforeEach(() => {
  jest.useFakeTimers({ now: at(16, 30) });
  jest.clearAllMocks();
  configManager.init({ config: { bringLastSelectTime: 'true' } });
  resetPermissionList([CodeMappingCodePermission.PERMISSION_CREATE_ORDER_TIME]);
  setLastCashierSelectTime('cash', TIME);
  handOver.mockResolvedValue({ code: 200, data: at(10, 20) });
});
afterEach(() => jest.useRealTimers());

async function open(more: Partial<Parameters<typeof SelectBuyerHeader>[0]> = {}) {
  render(
    <>
      <SelectBuyerHeader
        userName="张三"
        buyerId={7}
        creditAmount={20}
        canClick
        select={jest.fn()}
        canSelectTime
        isRepayment={false}
        selectTime={selectTime}
        {...more}
      />
      <LayerHost />
    </>,
  );
  await act(async () => {});
}

it('starts a sale with the time of the last one, until the cashier takes it back', async () => {
  await open();
  expect(selectTime.mock.calls).toEqual([[TIME]]);
  fireEvent.press(screen.getByText('重置'));
  expect(selectTime).toHaveBeenLastCalledWith(null);
  expect(getLastCashierSelectTime('cash')).toBeNull();
});

it('starts without it for those who may not date back, and for repayments', async () => {
  jest.spyOn(apiService, 'getRepaymentReplenishTime').mockResolvedValue({ code: 200, data: at(10) });
  await open({ isRepayment: true });
  screen.unmount();
  resetPermissionList([]);
  await open();
  expect(selectTime).not.toHaveBeenCalled();
  expect(screen.queryByText('收银时间')).toBeNull();
});

it('drops a time that was settled by a hand-over', async () => {
  handOver.mockResolvedValue({ code: 200, data: String(at(13, 1)) });
  await open();
  expect(selectTime.mock.calls).toEqual([[TIME], [null]]);
});

it('offers the full hours since the hand-over', async () => {
  setLastCashierSelectTime('cash', null);
  await open();
  fireEvent.press(screen.getByText('收银时间'));
  expect(screen.getByText('11时')).toBeTruthy();
  expect(screen.queryByText('10时')).toBeNull();
  await act(async () => void fireEvent.press(screen.getByText('确定')));
  expect(selectTime.mock.calls).toEqual([['24年05月06日16时']]);
});

it('opens at the hour that was chosen, for who corrects it', async () => {
  await open();
  fireEvent.press(screen.getByText('收银时间'));
  await act(async () => void fireEvent.press(screen.getByText('确定')));
  expect(selectTime).toHaveBeenLastCalledWith(TIME);
});

it.each([
  ['the hand-over isn’t known', { code: 500 as const, msg: '' }, '请稍后重试'],
  ['it was less than an hour ago', { code: 200 as const, data: at(16, 5) }, '交账一小时内不支持选择时间'],
])('says why there is nothing to choose when %s', async (_name, reply, message) => {
  handOver.mockResolvedValue(reply);
  await open();
  fireEvent.press(screen.getByText('收银时间'));
  expect(toast.mock.calls).toEqual([[message]]);
});
