import { createSaveChanges } from '@/common/component/form/saveChanges';
import type { Send } from '@/common/component/loading.screen/useSending';
import type { ApiResult } from '@/core/http/ApiResult';
import { isAnswer } from '@/core/http/isAnswer';
import { mergeChanges } from '@/core/mergeChanges';
import { openTries } from '@/core/once/openTries';
import { isOfColleague } from '../fees/feeRights';
import { type NamedStockIn, nameRows, rowKey, settleMerged } from '../stockIn/mergeStockIn';
import { type EnteredStockIn, readStockIn } from '../stockIn/storedStockIn';
import { tellStockInChange } from '../stockIn/tellStockInChange';
import { loadBatch, loadOwnStockIn } from './loadStockIn';
import type { StoredBatch, StoredOwnStockIn } from './routeParams';
import type { KeptStockIn } from './useKeptStockIn';

interface Saving {
  send: Send;
  save: (stockIn: EnteredStockIn) => Promise<ApiResult<unknown>>;
}

type Stored = StoredBatch | StoredOwnStockIn;

/**
 * For the form that has begun with `stored`: `save` stores what its user has changed, and leaves the rest to others. The
 * form may be an earlier one, whose login has ended.
 */
export function createStockInChange(stored: Stored, isBatch: boolean, formId: number) {
  const loaded = nameRows(readStockIn(stored, isBatch));
  const isLoaded = ({ id }: { id?: number }) => loaded.fees.some((fee) => fee.id === id);
  let isUnheard = openTries().find({ kind: 'stock-in change', id: formId }) !== undefined;

  const open = (detail: Stored): NamedStockIn => {
    const present = nameRows(readStockIn(detail, isBatch), loaded);
    // New fees of a try without an answer go out as new ones again, and take the place of those that it has written.
    const fees = present.fees.filter((fee) => !isUnheard || isLoaded(fee) || isOfColleague(fee));
    return { ...present, fees };
  };
  const read = async (): Promise<ApiResult<NamedStockIn | null>> => {
    const reply = await (isBatch ? loadBatch(stored.uuid) : loadOwnStockIn(stored.uuid));
    return reply.code === 200 ? { ...reply, data: reply.data && open(reply.data) } : reply;
  };
  const saveChanges = createSaveChanges<NamedStockIn>(loaded, read);

  /** What was kept of the change, with all that others have made of the stock-in since. */
  const layOver = (kept: KeptStockIn, detail: Stored): KeptStockIn => {
    const batch = loaded.batch && { ...loaded.batch, ...kept.batch };
    const entered = nameRows({ ...loaded, ...kept, batch }, loaded);
    const { record } = mergeChanges({ loaded, entered, stored: open(detail) }, rowKey);
    return { ...kept, ...settleMerged(record, entered, loaded) };
  };

  const save = (stockIn: EnteredStockIn, { send, save }: Saving): Promise<void> => {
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
  return { save, layOver };
}
