/*
 * Plays two dealings with suppliers on a random day: paying one through its hosted payment page,
 * and giving back goods. Both moves draw their choices from the day's pick and roll, and end
 * without effect when nothing suits. The payment goes through the page and its token, while the
 * return is written straight into the shared books and then looked up through the app's own stock
 * request. What the app shows differently from the books ends up in the day's faults.
 */
import { personalProductList, stuffProductList } from '@/business/stock/requests';
import { supplierMessages } from '@/business/stock/supplier/detail/supplierMessages';
import { readSuppliers } from '@/business/stock/supplier/list/foundSuppliers';
import { apiService } from '@/core/api/apiService';
import { PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import { getOwner } from '@/login/getLocalStorageKey';
import { findGoods } from '../../../../backend/goods/findGoods';
import { changesOfReturn } from '../../../../backend/stock/changesOfReturn';
import { changeStock } from '../../../../backend/stock/StockChange';
import type { Day, Moves } from './testDay';
import { enter } from './testForms';
import { HostedPages } from './testHostedPages';

/** What suppliers get: their money, and goods that nobody wants. */
export function playSuppliers(day: Day): Moves {
  const { pick, roll, books, network } = day;

  const paySupplier = async () => {
    const list = await apiService.fetchSupplierListV630({ saleType: 1 + roll(2) });
    // A failed list counts as an empty one, so the move ends quietly instead of reporting a fault.
    const suppliers = list.code === 200 ? readSuppliers(list.data.supplierList) : [];
    const supplier = pick(suppliers.filter(({ noPaidAmount }) => Number(noPaidAmount) > 0));
    if (!supplier) return;
    const { personId } = supplier;
    const pages = new HostedPages('CashHome', 'SupplierManage', 'SupplierDetails');
    const path = `app-supplier-payment?personId=${personId}`;
    supplierMessages.goPayment({ path, title: '付款' }, { navigation: pages.navigation, supplier });
    if (!(await pages.load())) return;
    // Starts as the amount that the page proposes. Some rounds replace it below with a part
    // payment, so a roll of 12 enters "13.5".
    let amount = pages.field('amount');
    await enter(day, async (tell) => {
      if (roll(3) === 0) amount = `${1 + roll(90)}.5`;
      const payMethod = 1 + roll(2);
      if (await pages.press('确认付款', { token: pages.field('token'), amount, payMethod: `${payMethod}` }))
        tell();
      network.token = pages.field('token');
      return `${personId} gets ${Number(amount)} by ${payMethod}`;
    });
  };

  /** Boxes that are still there, of trucks that aren't settled and of own goods. */
  const findReturnable = () =>
    [...books.stockIns.values()]
      .filter(({ batchId }) => !books.batchSettlements.get(batchId)?.settledAt)
      .flatMap(({ uuid, batchId, lines }) =>
        lines.flatMap((line) => {
          const goods = findGoods(books, { batchItemId: line.batchItemId, batchId });
          // No more can go back than came in on this line, nor more than is still there: of 10
          // boxes with 7 in stock, 7 are left. Goods that aren't found count as 0 and drop out.
          const left = Math.min(goods?.stock.number ?? 0, line.number);
          return goods?.packKind === PACK_KIND.ding_zhuang && left > 0 ? { uuid, goods, line, left } : [];
        }),
      );

  /** The app only shows what has gone back: it is booked elsewhere. */
  const returnToSupplier = async () => {
    const found = pick(findReturnable());
    if (!found) return;
    const { uuid, goods, line, left } = found;
    const { batchItemId, batchId, packWeight } = goods;
    const number = 1 + roll(left);
    // The amount is the returned share of the line: 2 of 3 boxes that cost 100 give 200 / 3,
    // rounded to 66.67. Rounding comes last, so that no error is multiplied.
    const given = {
      id: ++books.issuedIds,
      uuid,
      supplierId: line.supplierId,
      batchItemId,
      batchId,
      time: Date.now(),
      createUid: getOwner().personId,
      remark: '',
      number,
      weight: num.times(number, packWeight),
      amount: num.round(num.divide(num.times(line.amount, number), line.number), 2),
    };
    // The record and the stock change belong together: findTruckFaults subtracts the recorded
    // returns and expects the stock shown to agree.
    books.supplierReturns.push(given);
    changeStock(changesOfReturn(books, given));
    const detail = await (batchId ? stuffProductList : personalProductList)(uuid);
    if (detail.code !== 200) return;
    // A record that isn't listed is a fault too, because Number(undefined) is NaN and differs from
    // whatever number went back.
    const shown = detail.data?.purchaseReturnRecordVOList?.find(({ id }) => Number(id) === given.id);
    if (Number(shown?.returnNumber) !== number)
      day.faults.push(`${number} went back, shown ${shown?.returnNumber}`);
  };

  return { paySupplier, returnToSupplier };
}
