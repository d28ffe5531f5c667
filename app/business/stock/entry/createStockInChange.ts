import { createSaveChanges } from '@/common/component/form/saveChanges';
import type { Send } from '@/common/component/loading.screen/useSending';
import type { ApiResult } from '@/core/http/ApiResult';
import { isAnswer } from '@/core/http/isAnswer';
import { isOfColleague } from '../fees/feeRights';
import { type NamedStockIn, nameRows, rowKey, settleMerged } from '../stockIn/mergeStockIn';
import { type EnteredStockIn, readStockIn } from '../stockIn/storedStockIn';
import { tellStockInChange } from '../stockIn/tellStockInChange';
import { loadBatch, loadOwnStockIn } from './loadStockIn';
import type { StoredBatch, StoredOwnStockIn } from './routeParams';

interface Saving {
  send: Send;
  save: (stockIn: EnteredStockIn) => Promise<ApiResult<unknown>>;
}

/** For the form that has begun with `stored`: the result saves what its user has changed, and leaves the rest to others. */
export function createStockInChange(stored: StoredBatch | StoredOwnStockIn, isBatch: boolean) {
  const loaded = nameRows(readStockIn(stored, isBatch));
  const isLoaded = ({ id }: { id?: number }) => loaded.fees.some((fee) => fee.id === id);
  let isUnheard = false;

  const read = async (): Promise<ApiResult<NamedStockIn | null>> => {
    const reply = await (isBatch ? loadBatch(stored.uuid) : loadOwnStockIn(stored.uuid));
    if (reply.code !== 200) return reply;
    if (!reply.data) return { ...reply, data: null };
    const present = nameRows(readStockIn(reply.data, isBatch), loaded);
    // New fees of a try without an answer go out as new ones again, and take the place of those that it has written.
    const fees = present.fees.filter((fee) => !isUnheard || isLoaded(fee) || isOfColleague(fee));
    return { ...reply, data: { ...present, fees } };
  };
  const saveChanges = createSaveChanges<NamedStockIn>(loaded, read);

  return (stockIn: EnteredStockIn, { send, save }: Saving): Promise<void> => {
    const entered = nameRows(stockIn, loaded);
    return saveChanges({
      entered,
      rowKey,
      send,
      describe: (clash, present) => tellStockInChange(clash, present, entered),
      save: async (merged) => {
        const reply = await save(settleMerged(merged, entered, loaded));
        isUnheard ||= !isAnswer(reply);
        return reply;
      },
    });
  };
}
