import { type BackendOptions, createBackend } from '../../backend/createBackend';
import { openBooks } from '../../backend/openBooks';
import { logIn } from '../../backend/testing/testClient';
import { fetchGoodsArrayFromContentMap } from '../business/cashier/cart/contentMap';
import { createAddGoodsInputItemList } from '../business/cashier/cart/goodsInputItems';
import { ShopAction } from '../business/cashier/cart/ShopAction';
import { shopDB } from '../business/cashier/cart/shopDB';
import { apiService } from '../core/api/apiService';
import { appContext } from '../core/context/appContext';
import { createAppStore } from '../core/store/createAppStore';
import type { AppStore } from '../core/store/types';
import { configManager } from '../login/config/configManager';
import { getLocalStorageKey } from '../login/getLocalStorageKey';
import { UserInfoManager } from '../login/UserInfoManager';
import { storage } from '../platform/storage';

// A counter that sells to the demo backend over a network that can be made to fail. For tests.

const STALL = 102;
const OWNER = '13800000001';
type Answer = () => Response | Promise<Response>;
/** Stands between the app and the backend for one request. */
export type Disturbance = (answer: Answer) => Response | Promise<Response>;

/** The backend carries the request out, but its answer never arrives. */
export const loseAnswer: Disturbance = async (answer) => {
  await answer();
  throw new TypeError('Network request failed');
};

export const refuse: Disturbance = () => Response.json({ code: 5000, msg: '系统繁忙' });

/** The client gives up after a while. */
export const neverAnswer: Disturbance = () => new Promise(() => {});

export type Counter = Awaited<ReturnType<typeof openCounter>>;

export async function openCounter(options: BackendOptions = {}) {
  const backend = createBackend(options);
  const { accessToken, ask } = await logIn(backend, OWNER);
  const books = openBooks(backend.state, STALL);
  const disturbances: { path: string; disturb: Disturbance }[] = [];
  const requests: { path: string; token: string | null; body: string }[] = [];
  const faults = new Map<string, Disturbance>();
  let unanswered = 0;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init) => {
    const request = new Request(String(input), init);
    const path = new URL(request.url).pathname.replace(/^\/[^/]+\//, '');
    requests.push({ path, token: request.headers.get('idempotentToken'), body: String(init?.body ?? '') });
    const index = disturbances.findIndex((one) => path.startsWith(one.path));
    const answer = async () => backend.fetch(request);
    const fault = faults.get(path);
    if (fault) return fault(answer);
    unanswered++;
    try {
      return await (index < 0 ? answer() : disturbances.splice(index, 1)[0].disturb(answer));
    } finally {
      unanswered--;
    }
  });
  appContext.appBaseConfigInfo.envName = 'local';
  const beLoggedIn = (phone: string, token: string) => {
    const personId = backend.state.people.find((one) => one.phone === phone)?.personId;
    const stallName = backend.state.stalls.find(({ id }) => id === STALL)?.name;
    UserInfoManager.getInstance().setUserInfo({
      type: 2,
      personId,
      stallId: STALL,
      stallName,
      accessToken: token,
    });
  };
  beLoggedIn(OWNER, accessToken);
  configManager.init(JSON.parse(JSON.stringify(backend.state.configurations.get(STALL))));
  await shopDB.removeAllData();
  for (const key of ['submissions', 'unansweredTries']) storage.remove(getLocalStorageKey(key));

  const counter = {
    backend,
    books,
    ask,
    requests,
    store: (await createAppStore()).store as AppStore,
    /** What happens to the next request to this path. */
    disturb: (path: string, disturb: Disturbance) => disturbances.push({ path, disturb }),
    /**
     * What happens to all requests to exactly this path, until `mend` is called. `settled` doesn't wait for them.
     */
    breakDown: (path: string, disturb: Disturbance) => void faults.set(path, disturb),
    mend: () => faults.clear(),
    /** Waits until no request is on its way and the app has done what follows from the last answer. */
    async settled() {
      for (let turns = 0; turns < 10; turns++) {
        await new Promise(setImmediate);
        if (unanswered > 0) turns = 0;
      }
    },
    /** The app was closed and is opened again. */
    async restart() {
      counter.store = (await createAppStore()).store;
      counter.store.dispatch(ShopAction.initShopFromLocal());
    },
    /** Somebody else logs in on this phone. */
    async takeOver(phone: string) {
      beLoggedIn(phone, (await logIn(backend, phone)).accessToken);
      await counter.restart();
    },
    /** The goods as the counter's lists have them. */
    async findGoods(productName: string) {
      const list = await apiService.fetchSaleAllProductList({
        stockZoreUnShow: false,
        isMine: true,
        showSaleOut: false,
      });
      const found = list.code === 200 && list.data?.pageList?.find((one) => one.productName === productName);
      if (!found) throw new Error(`No goods named ${productName}`);
      return { ...found, mapId: Number(found.batchId || found.categoryId) };
    },
    async add(productName: string, saleNumber: number) {
      const goods = await counter.findGoods(productName);
      const items = createAddGoodsInputItemList(goods, undefined, '', true, false).map((item) =>
        item.key === 'saleNumber' ? { ...item, value: saleNumber } : item,
      );
      await counter.store.dispatch(ShopAction.addGoods(goods, items, ''));
    },
    /** What lies in the cart. */
    lines: () => fetchGoodsArrayFromContentMap(counter.store.getState().shop.contentMap),
    async token(): Promise<string> {
      return (await ask('GET saas system/idempotent/get')).data;
    },
  };
  await counter.restart();
  return counter;
}
