import { NativeModules } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { analyticEvent, serviceAnalytics } from '@/core/api/serviceAnalytics';
import { settings } from '@/core/settings';
import { deviceEvents } from '@/platform/deviceEvents';
import { WeChatShareIndex } from './WeChatShareIndex';

jest.mock('@/core/api/serviceAnalytics', () => ({
  ...jest.requireActual('@/core/api/serviceAnalytics'),
  serviceAnalytics: jest.fn(),
}));

const share = {
  shareMiniProgram: jest.fn(),
  shareSupplierMiniProgram: jest.fn(),
  shareBatchSales: jest.fn(),
  shareBatchStatements: jest.fn(),
  share: jest.fn(),
  wxShareImage: jest.fn(),
};
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const answer = expect.any(Function);
const thumbnail = `${settings.shareThumbnailHost}share/logo2.png`;
const announced = jest.fn();
deviceEvents.addListener('WX_SHARE', announced);

let installedReply: string;

beforeEach(() => {
  jest.clearAllMocks();
  installedReply = '{"success":true}';
  NativeModules.UMShareModule = share;
  NativeModules.vrnEnv = {
    isWXAppInstalled: (callback: (reply: string) => void) => callback(installedReply),
  };
});

const bill = { buyerUid: 7, buyerName: '老王', stallName: '鲜果行', stallId: 3, orderNoList: [11, '12'] };

test.each([
  [1, undefined, 'pages/bill/index', '?buyerUid=7&stallId=3'],
  [1, true, 'pages/bill/index', '?single=1&buyerUid=7&stallId=3'],
  [0, true, '/pages/bill/credit', '?single=1&orderNoList=11,12&buyerUid=7&stallId=3'],
  [undefined, false, '/pages/bill/credit', '?orderNoList=11,12&buyerUid=7&stallId=3'],
])('a bill of type %s, single %s, opens %s%s', async (type, single, page, query) => {
  await WeChatShareIndex.shareBuyerBill(bill, type, single);
  expect(share.shareMiniProgram.mock.calls).toEqual([
    ['轻松对账，清晰无纠纷', thumbnail, page, query, '老王的账单-鲜果行', 2, bill, answer],
  ]);
  expect(announced.mock.calls).toEqual([[{ buyerId: 7 }]]);
  expect(serviceAnalytics).toHaveBeenCalledWith(analyticEvent.CustomShare);
});

test('a buyer is asked to sign, and who signs is named only if known', async () => {
  await WeChatShareIndex.shareToSignature({ buyerUid: 7, stallId: 3 });
  await WeChatShareIndex.shareToSignature({ buyerUid: 7, stallId: 3, personId: 9 });
  expect(share.shareMiniProgram.mock.calls.map(([, , , query]) => query)).toEqual([
    '?buyerUid=7&stallId=3',
    '?buyerUid=7&stallId=3&personId=9',
  ]);
});

test.each([
  ['https://a.example/x?id=1', 3, 'https://a.example/x?id=1&title=%E8%8F%9C%20&&content=b', 3],
  ['https://a.example/x', 1, 'https://a.example/x', 2],
  [undefined, undefined, '', 2],
])('the link %s with scene %s', async (url, scene, address, sentScene) => {
  await WeChatShareIndex.wxShare('菜 &', 'b', url, scene);
  expect(share.share.mock.calls).toEqual([['b', thumbnail, address, '菜 &', sentScene, answer]]);
});

test('without WeChat nothing is shared, and the person hears of it; only batches are announced all the same', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  for (const reply of ['{"success":false}', 'null', 'gone']) {
    installedReply = reply;
    await WeChatShareIndex.shareBuyerBill(bill);
    expect(await WeChatShareIndex.wxShareImage4Circle(2, 'AAAA')).toBe(false);
  }
  expect(announced).not.toHaveBeenCalled();
  await WeChatShareIndex.shareBatchSales({ miniProgram_path: 'p', params: 'a=1' });
  expect(announced.mock.calls).toEqual([[undefined]]);
  for (const module of Object.values(share)) expect(module).not.toHaveBeenCalled();
  expect(serviceAnalytics).not.toHaveBeenCalled();
  expect(toast.mock.calls).toEqual(Array(7).fill(['未安装微信']));
});

test('a batch goes out in the order that Android expects', async () => {
  await WeChatShareIndex.shareBatchStatements({ miniProgram_path: 'p', title: 't', params: 'a=1' });
  await WeChatShareIndex.shareZYSupplier({ title: 't', path: 'p', url: '?b=2', content: 'c' });
  expect(share.shareBatchStatements.mock.calls).toEqual([['', thumbnail, 'p', '?a=1', 't', 2, answer]]);
  expect(share.shareSupplierMiniProgram.mock.calls).toEqual([['c', thumbnail, 'p', '?b=2', 't', 2, answer]]);
});

test('only the code for a missing WeChat is told', async () => {
  await WeChatShareIndex.wxShareImage4Circle(3, 'AAAA');
  const [[scene, image, result]] = share.wxShareImage.mock.calls;
  expect([scene, image]).toEqual([3, 'AAAA']);
  result(200);
  result(-2);
  expect(toast).not.toHaveBeenCalled();
  result(2008);
  expect(toast).toHaveBeenCalledWith('未安装微信');
});
