import { Toast } from '@/base/common/components/VRNToast/Toast';
import { createGoodsFilter, requestStorageGoodsListData } from '@/business/goods/requests';
import { readCountedGoods } from '@/business/stock/batches/batchActions';
import { bookCount } from '@/business/stock/count/bookCount';
import type { CountedGoods } from '@/business/stock/count/EditStockParams';
import {
  type CountType,
  createCells,
  createCountItem,
  hasFigure,
  type StockInputItem,
} from '@/business/stock/count/stockInputs';
import { loadBatch, loadOwnStockIn } from '@/business/stock/entry/loadStockIn';
import { takeCatalogueGoods } from '@/business/stock/goodsChoice/pickedGoods';
import { deleteBatch } from '@/business/stock/receiptDetail/deleteBatch';
import { mayBeChanged } from '@/business/stock/receiptDetail/mayBeChanged';
import {
  getStockProductList,
  requestGetLastBatchProducts,
  stuffProductList,
} from '@/business/stock/requests';
import {
  changeShipperNameWithLastProducts,
  cleanBatchData,
} from '@/business/stock/stockIn/changeShipperName';
import { getMultipleNumber } from '@/business/stock/stockIn/splitPacks';
import { takeLastGoods } from '@/business/stock/stockIn/stockInRows';
import { STALL_SALE_METHOD } from '@/core/enums';
import { num } from '@/core/num';
import { openTestPages } from '@/testing/openTestPages';
import type { Day, Moves } from './testDay';
import { enter } from './testForms';
import { StockInForm } from './testStockInForm';

const { consignment_sale, self_support } = STALL_SALE_METHOD;

const toast = jest.spyOn(Toast, 'show').mockImplementation();

/** What people do with the stock: goods come in, are counted and get lost. */
export function playStockroom(day: Day): Moves {
  const { roll, pick, steps, books, cashier, network, notebook } = day;

  const someSupplier = (saleType: number) =>
    pick([...books.suppliers.values()].filter((one) => one.saleType === saleType && one.enable));

  /** Some goods of the catalogue, or what somebody brought last. */
  const chooseGoods = async (saleMethod: number, supplierId: number, isTruck: boolean) => {
    if (roll(4) === 0) {
      const last = await requestGetLastBatchProducts(supplierId, isTruck ? 1 : 2, isTruck);
      if (last.code === 200 && last.data.length > 0) return takeLastGoods(last.data, isTruck);
    }
    const catalogue = await requestStorageGoodsListData(createGoodsFilter(-1, '', 1, saleMethod));
    if (catalogue.code !== 200) return [];
    const first = roll(catalogue.data.length);
    return catalogue.data.slice(first, first + 1 + roll(3)).map(takeCatalogueGoods);
  };

  const truck = async () => {
    const { personId: id, name } = someSupplier(consignment_sale);
    await cashier.dispatch(
      changeShipperNameWithLastProducts({ value: name, id, stallSaleMethod: consignment_sale }),
    );
    const { supplier_id: supplierId, batchNumber: carNo } = cashier.state.addBatch;
    if (supplierId === id) {
      const batch = { supplierId, carNo, plateNumber: '', isConsignment: true };
      const form = new StockInForm(day, { batch });
      form.add(await chooseGoods(consignment_sale, id, true));
      await form.save();
    }
    cashier.dispatch(cleanBatchData());
  };

  const ownGoods = async () => {
    const form = new StockInForm(day, {});
    for (let suppliers = 1 + roll(2); suppliers > 0; suppliers -= 1) {
      const { personId, name } = someSupplier(self_support);
      form.add(await chooseGoods(self_support, personId, false), { personId, name });
    }
    while (roll(2)) await form.addFee();
    await form.save();
  };

  const changeStockIn = async () => {
    const { uuid, managerType } = pick([...books.stockIns.values()].slice(roll(3) ? -4 : 0));
    const isTruck = managerType === 1;
    const reply = await (isTruck ? loadBatch : loadOwnStockIn)(uuid);
    const stored = reply.code === 200 ? reply.data : null;
    if (!stored || !(isTruck || mayBeChanged(stored))) return;
    const { supplierId, carNo, plateNumber, batchSaleType } = stored;
    const batch = {
      supplierId: Number(supplierId),
      carNo: num.plus(carNo, 0),
      plateNumber: plateNumber ?? '',
      isConsignment: batchSaleType === 1,
    };
    const form = new StockInForm(day, { batch: isTruck ? batch : undefined, stored });
    if (roll(2)) form.dropOne();
    if (roll(2) && !isTruck) await form.addFee();
    if (roll(3) === 0) {
      const method = isTruck ? consignment_sale : self_support;
      const { personId, name } = someSupplier(method);
      form.add(await chooseGoods(method, personId, isTruck), isTruck ? undefined : { personId, name });
    }
    await form.save();
  };

  /** Only own goods: those of a truck would leave the carts, too. */
  const deleteStockIn = async () => {
    const { uuid } = pick([...books.stockIns.values()].filter(({ batchId }) => batchId === 0)) ?? {};
    if (!uuid) return;
    // What its suppliers were to get or to pay for it goes, too.
    const fees = [...books.supplierFees.values()].filter((fee) => fee.uuid === uuid);
    const gone = [`stock-in ${uuid}`, ...fees.map(({ id }) => `fee ${id}`)];
    const { navigation } = openTestPages('ZYStockDetail').topProps({});
    toast.mockClear();
    await deleteBatch(navigation, uuid);
    if (toast.mock.calls.some(([text]) => text === '入库单已被删除')) gone.forEach(notebook.strike);
    else if (network.isUnheard) notebook.lookUp(...gone);
  };

  const findOwnGoods = async (): Promise<CountedGoods[]> => {
    const reply = await getStockProductList({ saleType: self_support, withStock: true });
    return reply.code === 200
      ? reply.data.map((goods) => ({ ...goods, batchItemId: goods.productId ?? 0, batchId: 0 }))
      : [];
  };
  const findBatchGoods = async (): Promise<CountedGoods | undefined> => {
    const { id, uuid } = pick(books.batches.filter(({ closed }) => !closed)) ?? {};
    if (!id || !uuid) return undefined;
    const reply = await stuffProductList(uuid);
    return reply.code === 200 && reply.data
      ? readCountedGoods(id, reply.data, pick(reply.data.productList))
      : undefined;
  };

  /** Of these an earlier count may be in the books, or not: a later one may be taken for its repetition. */
  const uncertain = new Set<string>();

  const count = async (type: CountType) => {
    const goods = roll(2) ? await findBatchGoods() : pick(await findOwnGoods());
    if (!goods) return;
    const name = `${type} of ${goods.batchItemId} in ${goods.batchId}`;
    const stepsBefore = steps.length;
    let cells = createCells(goods, type);
    const formId = Date.now();
    const isSure = await enter(day, async (tell) => {
      if (!hasFigure(cells) || roll(3) === 0) {
        cells = cells.map((cell) => ({ ...cell, value: `${1 + roll(type === 'lostStock' ? 5 : 90)}` }));
      }
      const item = createCountItem(goods, cells, '');
      await bookCount(formId, type, goods, item, tell);
      return JSON.stringify([type, item]);
    });
    const isFirst = !uncertain.has(name);
    if (isSure) uncertain.delete(name);
    else uncertain.add(name);
    if (type === 'lostStock' || !isSure || !isFirst || steps.length > stepsBefore || goods.batchId !== 0)
      return;
    const now = (await findOwnGoods()).find(({ batchItemId }) => batchItemId === goods.batchItemId);
    // Others may have counted or sold them while these were read.
    if (!now || steps.length > stepsBefore) return;
    const counted = (key: StockInputItem['key']) => cells.find((cell) => cell.key === key)?.value;
    const units = now.unitList?.map((unit) => ({ ...unit, stock: counted(Number(unit.level)) }));
    const [told, shown] = units
      ? [getMultipleNumber(units), getMultipleNumber(now.unitList)]
      : [counted('number') ?? counted('weight'), counted('number') ? now.stockNumber : now.stockWeight];
    if (`${told}` !== `${shown}`) day.faults.push(`${now.productName}: counted ${told}, is ${shown}`);
  };

  return {
    truck,
    ownGoods,
    changeStockIn,
    deleteStockIn,
    count: () => count('takeStock'),
    lose: () => count('lostStock'),
  };
}
