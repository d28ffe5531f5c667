import { bookHandOver } from '@/business/statistics/employeeShift/handOver';
import { bookMoneyEntry } from '@/business/statistics/moneyEntry/bookMoneyEntry';
import { classesCountQuery } from '@/business/statistics/shift/classesCountQuery';
import { readFeeParams } from '@/business/stock/fees/readFeeParams';
import { saveFee } from '@/business/stock/fees/saveFee';
import { dictionaryOf, requestDictionaryList } from '@/common/component/business/feeItems/dictionaries';
import { getOwner } from '@/login/getLocalStorageKey';
import type { Day, Moves } from './testDay';
import { enter } from './testForms';

/** What people do beside the goods: money that comes and goes, fees of suppliers, hand-overs. */
export function playOffice(day: Day): Moves {
  const { roll, pick, books, colleagues, network, notebook } = day;

  const money = async () => {
    const items = await requestDictionaryList({
      ...dictionaryOf(pick(['expense', 'income'])),
      enable: true,
    });
    if (items.code !== 200) return;
    const { id: categoryId, value } = pick(items.data);
    let amount = `${1 + roll(90)}.5`;
    const formId = Date.now();
    await enter(day, async (tell) => {
      if (roll(3) === 0) amount = `${1 + roll(90)}`;
      const method = 1 + roll(2);
      await bookMoneyEntry(formId, { amount, method, categoryId, imgs: [] }, tell);
      return `${value} ${Number(amount)} by ${method}`;
    });
  };

  /** Of a truck, or of own goods. */
  const supplierFee = async () => {
    const { uuid, batchId, lines } = pick([...books.stockIns.values()]);
    const supplierPersonId = pick(lines).supplierId;
    const place = readFeeParams(batchId ? { batchId } : { uuid, supplierPersonId });
    const items = await requestDictionaryList({
      ...dictionaryOf(pick(['payableMore', 'payableLess'])),
      enable: true,
    });
    if (items.code !== 200) return;
    const { code, value } = pick(items.data);
    const formId = Date.now();
    await enter(day, async (tell) => {
      const amount = `${1 + roll(90)}.5`;
      await saveFee(formId, place, { amount, code, remark: '', imgs: [] }, tell);
      return `${value} ${Number(amount)}`;
    });
  };

  /** One's own shift, or that of somebody who can't do so himself. */
  const handOver = async () => {
    const me = getOwner().personId;
    const employUid = pick([me, me, colleagues.helpless.personId]);
    const shift = await classesCountQuery({ type: 'classesOnDutyEmploy', employUid });
    if (shift.code !== 200 || !shift.data) return;
    let shown = shift.data;
    const isHeard = await enter(day, async (tell) => {
      const reply = await bookHandOver(shown, employUid, tell);
      const handId = reply.code === 200 && reply.data;
      // The page goes on to what was closed: the other one may have sold something meanwhile.
      if (handId) {
        await network.calmly(async () => {
          const closed = await classesCountQuery({ handId });
          if (closed.code === 200 && closed.data) shown = closed.data;
        });
      }
      return `${employUid} hands over ${shown.dutySaleVO.paymentAmount}`;
    });
    // The shifts page tells what has become of it, and of what the other one has sold meanwhile.
    const latest = books.shifts.findLast(({ personId }) => personId === employUid);
    if (!isHeard && network.isUnheard && latest) notebook.lookUp(`shift ${latest.id}`);
  };

  return { money, supplierFee, handOver };
}
