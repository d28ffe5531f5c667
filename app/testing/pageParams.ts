/*
 * Picks records out of a counter's books and turns them into route parameters, so that pages
 * opened in a test have something to show. Both tables map a route name to a list of parameter
 * objects, one for each way to open it; `openingsOf` puts the form entries behind the page
 * entries, and takes one empty object where the page table has no entry. The books are read anew
 * at each call. A call builds its whole table, so a missing debtor or batch makes it throw
 * whichever route is wanted.
 */
import type { RouteName } from '../core/navigation/routes';
import type { Counter } from './openCounter';

const DAY = 86_400_000;

/**
 * The first buyer with an open debt, as the very object the books hold: `createSituations` writes
 * to it. It is undefined when nobody owes, and the tables below destructure it at once.
 */
export const debtorOf = ({ books }: Counter) => books.buyers.filter(({ debts }) => debts.length > 0)[0];

/**
 * Takes the books, not the counter. Among the orders with a checkout and no cancel time the last
 * one counts, so an order paid later in a test takes its place.
 */
export const paidOrderOf = ({ orders }: Counter['books']) =>
  [...orders.values()].filter(({ checkout, cancelTime }) => checkout && !cancelTime).slice(-1)[0];

/** Others buy for him. */
const mainBuyerOf = ({ books }: Counter) => {
  // With no such buyer both fields come out undefined instead of throwing.
  const found = books.buyers.find(({ alias }) => alias.length > 0);
  return { buyerId: found?.personId, buyerName: found?.name };
};

/** Came without a batch. */
export const ownStockInOf = ({ books }: Counter) =>
  [...books.stockIns.values()].find(({ uuid }) => books.batches.every((one) => one.uuid !== uuid));

/** What pages need to have something to show. Those without a line are opened without parameters. */
export function createPageParams(counter: Counter): Partial<Record<RouteName, object[]>> {
  const { books } = counter;
  const { personId: buyerId, name: buyerName } = debtorOf(counter);
  const buyer = { buyerId, buyerName };
  const main = mainBuyerOf(counter);
  const order = paidOrderOf(books);
  const [batch] = books.batches;
  const lines = [...books.orders.values()].flatMap(({ calculationItemList }) => calculationItemList);
  // The first sold line of the first batch, so that `batchId` and `batchItemId` in
  // `BatchSaleDetail` belong together. If nothing of that batch was sold, the item id is
  // undefined.
  const sold = lines.find(({ batchId }) => batchId === batch.id);
  // A copy, so that `mapId` doesn't end up in the books.
  const goods = { ...books.goods[0], mapId: batch.id };
  // `RepayDetail` takes the buyer from this repayment too, who needn't be the debtor above.
  const [repayment] = books.repayments.values();
  const shift = { type: 'classesOnDutyEmploy', employUid: 1 };
  // Reaches 24 hours to either side of now, so whatever is booked during the test falls inside:
  // opened at noon on the 10th, it runs from noon on the 9th to noon on the 11th.
  const period = { startDate: Date.now() - DAY, endDate: Date.now() + DAY };
  const level = { formId: 1, packKind: 3, level: '', unitList: [], hasUnits: false, storageType: 2 };
  const levels = { productName: goods.productName, productLevelCmdList: [level] };
  // Extra parameters lie beside `url`, not in it: `hosted('app-batch-sale', { sn })` gives `{
  // title: '', url: 'app-batch-sale', sn }`.
  const hosted = (url: string, params = {}) => ({ title: '', url, ...params });
  return {
    EmployeeDetail: [{ id: 2 }],
    BuyerDetail: [buyer],
    BuyerCreditList: [1, 2].map((type) => ({ ...buyer, type })),
    BuyerRepaymentList: [buyer],
    SelectCreditOrderShare: [{ ...buyer, tag: 'shareByOrder' }],
    RelevancyBuyer: [main],
    SelectBuyerMerge: [main],
    MiniBuyerDetail: [buyer],
    RepayRecord: [{ type: 'home' }],
    RepayDetail: [{ uuid: repayment.uuid, type: 'buyerDetail', buyerUid: repayment.buyerUid }],
    RepayList: [period],
    OrderDetail: [{ p: order.orderNo }],
    OrderDetailForCode: [{ p: [...books.memos.keys()][0] }],
    ComplementWeightAndPrice: [{ orderNo: [...books.memos.keys()][0] }],
    CashGoodsAdd: [{ goods }],
    CashGoodsUpdate: [{ goods: { ...goods, calculationKey: '301', productInputInfoList: [] } }],
    SelectCashGood: [{ goodInfo: { ...goods, saleNumber: 1, saleWeight: 1 }, index: 0 }],
    MiniCashGoodsAdd: [{ goods }],
    EditStock: [{ goods }],
    GoodsAdditionFee: [{ ...levels, allUnitsData: [] }],
    GoodsStock: [levels],
    GoodsBasket: [{ ...levels, basketData: [] }],
    GoodsSaleRule: [levels],
    GoodsSmallShop: [{ goodsImgList: [], remark: '', showStore: true }],
    GoodsPutStock: [{ goodsList: [goods], index: 0, hasOwnSuppliers: false }],
    SortGoodsAndBatch: [{ tag: 'SaleBatchAdd', data: [goods] }],
    BatchOrderList: [period],
    EmployeeClassesDetail: [shift],
    ClassesBillStatistic: [shift],
    ClassesCount: [{ handIdList: books.shifts.filter(({ handTime }) => handTime).map(({ id }) => id) }],
    BatchSaleDetail: [{ batchId: batch.id, batchItemId: sold?.batchItemId }],
    GoodsSaleDetail: [{ batchItemId: sold?.batchItemId }],
    RevenueManage: [{ title: '支出', query: { dictTypeCode: 'agentPayDict', attribute: 1 } }],
    DMStockDetail: [{ batchId: batch.id, uuid: batch.uuid }],
    ZYStockDetail: [{ uuid: ownStockInOf(counter)?.uuid }],
    SupplierDetails: [{ itemOption: { personId: batch.supplierId, saleType: 1 } }],
    ImportSetting: [{ titleName: '导入买家' }],
    PublicWeb: [hosted(`app-batch-detail-v630?batchId=${batch.id}`)],
    SaleCountWeb: [
      hosted('app-batch-sale', { sn: batch.uuid }),
      hosted('app-settlement', { sn: batch.uuid }),
      hosted('app-classes-income-and-expend', { employUid: 1 }),
    ],
    FinanceWeb: [hosted('app-daily-report')],
  };
}

/** Forms that change something, and pages that somebody chooses from for a form. */
export function createFormParams(counter: Counter): Partial<Record<RouteName, object[]>> {
  const { books } = counter;
  const { personId: buyerId, name: buyerName } = debtorOf(counter);
  const buyer = { buyerId, buyerName };
  const [batch] = books.batches;
  const { id: productId } = books.products[0];
  const supplier = { id: batch.supplierId, value: '' };
  // For a page that hands its choice back through a callback; here nobody waits for it.
  const ignore = () => {};
  return {
    ModifyEmployeeFormPage: [{ tag: 'edit', id: 2 }],
    AddBuyerFormPage: [{ tag: 'modifyBuyer', ...mainBuyerOf(counter) }],
    MiniAddBuyer: [{ buyerId }],
    ModifySupplierFormPage: [{ tag: 'EditSupplier', personId: batch.supplierId, routeSaleType: 1 }],
    GoodsAdd: [{ productId }],
    MiniAddProduct: [{ id: productId }],
    SaleBatchAdd: [{ tag: 'edit', uuid: batch.uuid }],
    SaleGoodAdd: [{ tag: 'edit', uuid: ownStockInOf(counter)?.uuid }],
    AssignInvoicer: [{ batchId: batch.id }],
    ReturnBasket: [{ ...buyer, buyerCreditAmount: 100, orderCreditAmount: 100 }],
    addBatchShipper: [
      { managerType: 1, stallSaleMethod: 1 },
      { managerType: 2, stallSaleMethod: 2, onChosen: ignore },
    ],
    GoodsSelect: [
      { tag: 'SaleBatchAdd', stallSaleMethod: 1, goodsList: [] },
      { tag: 'SaleGoodAdd', stallSaleMethod: 2, supplier, enableFillLastProducts: true },
    ],
  };
}
