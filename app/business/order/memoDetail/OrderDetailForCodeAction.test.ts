/*
 * Runs the load and reset thunks against a newly built store while the test itself decides when
 * the network answers. Each request parks its resolver in `answers` under its order number and
 * `answer` settles it later, so replies can come in another order than the requests. Turns are
 * what is put to the proof: a reply counts only if no load or reset has started after its request.
 */
import { apiService } from '@/core/api/apiService';
import type { MemoDetailData } from '@/core/api/memoApi';
import type { ApiResult } from '@/core/http/ApiResult';
import { createAppStore } from '@/core/store/createAppStore';
import type { AppStore } from '@/core/store/types';
import { OrderDetailForCodeAction } from './OrderDetailForCodeAction';

const { fetchOrderDetailForCodeByOrderNo: fetchMemo, resetOrderDetailForCodeData: reset } =
  OrderDetailForCodeAction;

let store: AppStore;
let answers: Record<string, (reply: ApiResult<MemoDetailData | null>) => void>;
const onFailure = jest.fn();

const heldNo = () => store.getState().orderDetailForCode.orderNo;
/**
 * Any code but 200 yields a reply with a msg and no code, which the thunk hands to onFailure like
 * every other refusal.
 */
const answer = async (orderNo: string, code = 200) => {
  answers[orderNo](code === 200 ? { code, data: { orderNo } } : { msg: '码单不存在' });
  await Promise.resolve();
};

beforeEach(async () => {
  ({ store } = await createAppStore());
  answers = {};
  onFailure.mockClear();
  jest.spyOn(apiService, 'fetchOrderDetailForCodeByOrderNo').mockImplementation(
    (orderNo) =>
      new Promise((resolve) => {
        answers[orderNo] = resolve;
      }),
  );
});

test('a refused load keeps the memo order on show and says so once', async () => {
  void store.dispatch(fetchMemo('A', onFailure));
  await answer('A');
  void store.dispatch(fetchMemo('A', onFailure));
  await answer('A', 500);
  expect(heldNo()).toBe('A');
  expect(onFailure).toHaveBeenCalledTimes(1);
});

test('only the latest load of an open page counts', async () => {
  void store.dispatch(fetchMemo('A', onFailure));
  void store.dispatch(fetchMemo('B', onFailure));
  // B was asked for last but answers first; the late reply for A finds its turn gone and is
  // dropped.
  await answer('B');
  await answer('A');
  expect(heldNo()).toBe('B');

  void store.dispatch(fetchMemo('C', onFailure));
  store.dispatch(reset());
  await answer('C');
  expect(store.getState().orderDetailForCode).toEqual({ orderNo: '', orderDetailForCodeData: {} });

  void store.dispatch(fetchMemo('D', onFailure));
  store.dispatch(reset());
  await answer('D', 500);
  expect(onFailure).not.toHaveBeenCalled();
});
