import type { testHook } from '@/gallery/testHook';
import type { AppUnderTest } from './app';

export type Hooked = typeof globalThis & { app: typeof testHook };

/** The app fetches the hook once it has nothing else to do. */
export const waitForHook = ({ page }: AppUnderTest) => page.waitForFunction(() => 'app' in globalThis);

/** Opens a page by its route, as the page that is open would. */
export async function openPage(app: AppUnderTest, route: string, params: object): Promise<void> {
  const { page } = app;
  await waitForHook(app);
  await page.evaluate(
    ([name, given]) =>
      (globalThis as Hooked).app.navigatorTool.push(name as string, {
        transitionType: 'forVertical',
        navMode: true,
        ...(given as object),
      }),
    [route, params],
  );
}

/** How many pages lie on each other. */
export async function countPages(app: AppUnderTest): Promise<number> {
  await waitForHook(app);
  return app.page.evaluate(() => (globalThis as Hooked).app.navigatorTool.currentNavPageCount());
}

/** Changes the app's store. */
export async function dispatch(
  app: AppUnderTest,
  action: { type: string; [field: string]: unknown },
): Promise<void> {
  await waitForHook(app);
  await app.page.evaluate((sent) => {
    const { dispatch: send } = (globalThis as Hooked).app.appContext;
    if (send) send(sent);
  }, action);
}

/** The goods of the cashier's list, as the app gets them. */
export async function fetchGoods<Goods = Record<string, unknown>>(app: AppUnderTest): Promise<Goods[]> {
  await waitForHook(app);
  const result = await app.page.evaluate(() =>
    (globalThis as Hooked).app.apiService.fetchSaleAllProductList({
      stockZoreUnShow: false,
      isMine: true,
      showSaleOut: false,
    }),
  );
  if (result.code !== 200) throw new Error(`No goods: ${JSON.stringify(result)}`);
  return (result.data?.pageList ?? []) as Goods[];
}

interface Line {
  productName: string;
  saleNumber: number;
  saleWeight: number;
  goodsAmount: number;
}

/** The lines of the open cart, as the backend has priced them. */
export async function cartLines(app: AppUnderTest): Promise<Line[]> {
  await waitForHook(app);
  return app.page.evaluate(
    () =>
      (globalThis as Hooked).app.cartLines().map(({ productName, saleNumber, saleWeight, goodsAmount }) => ({
        productName,
        saleNumber: Number(saleNumber || 0),
        saleWeight: Number(saleWeight || 0),
        goodsAmount: Number(goodsAmount || 0),
      })) as Line[],
  );
}

/** Opens a line of the cart for correction. */
export async function openLine(app: AppUnderTest, productName: string): Promise<void> {
  await waitForHook(app);
  await app.page.evaluate((name) => {
    const { cartLines: lines, navigatorTool } = (globalThis as Hooked).app;
    const goods = lines().find((line) => line.productName === name);
    if (!goods) throw new Error(`The cart has no ${name}`);
    navigatorTool.push('CashGoodsUpdate', { goods, transitionType: 'forVertical', navMode: true });
  }, productName);
}
