/*
 * Builds the function that saves changed goods. The form as first loaded, the form at saving time
 * and a freshly requested one are all turned into records by the same recordOf, and
 * createSaveChanges works with these, calling back to describe a clash and to write the result.
 * Until a form with at least one level is loaded the hook returns undefined, so a caller must
 * check for that before it saves.
 */
import { useMemo } from 'react';
import { createSaveChanges } from '@/common/component/form/saveChanges';
import type { Send } from '@/common/component/loading.screen/useSending';
import type { Id } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { useLatest } from '@/core/useLatest';
import type { GoodsFieldConfig } from '../fields/goodsFields';
import type { ProductSaveCmd } from '../models';
import { requestGoodsDetail } from '../requests';
import type { GoodsAddParams } from './GoodsAddParams';
import { type GoodsForm, openForm } from './goodsForm';
import { type GoodsRecord, readGoods, writeGoods } from './goodsRecord';
import type { LoadedForm } from './loadGoodsForm';
import { createSaveBody } from './saveBody';
import { type GoodsNames, tellGoodsChange } from './tellGoodsChange';

interface GoodsChange {
  form: GoodsForm;
  send: Send;
  save: (id: Id, goods: ProductSaveCmd) => Promise<ApiResult<unknown>>;
}

/**
 * Levels are matched by their key as text, so 7 and '7' name the same row; rows of other lists get
 * no key.
 */
const rowKey = ({ key }: Readonly<Record<string, unknown>>, list: string) =>
  list === 'levels' ? String(key) : undefined;

/** Saves goods of the catalogue with what their user has changed: prices that others have raised meanwhile stay. */
export function useGoodsChange(
  { productId: id, existLevel = false, routeSaleType }: GoodsAddParams,
  loaded: LoadedForm | undefined,
  config: GoodsFieldConfig,
  names: GoodsNames,
): ((change: GoodsChange) => Promise<void>) | undefined {
  // Read at call time and left out of the dependencies: new names don't rebuild the function,
  // which would put stored back to the ids loaded first.
  const latestNames = useLatest(names);
  return useMemo(() => {
    // Goods without a level, which a backend may give, can't be saved.
    if (id === undefined || !loaded?.form.levels.length) return undefined;
    const idsOf = ({ levels }: GoodsForm): ReadonlySet<unknown> =>
      new Set(levels.map(({ productId }) => productId));
    // Stays fixed for the life of the function. All records are read against these ids, which
    // keeps them comparable.
    const known = idsOf(loaded.form);
    // Begins with the loaded ids and moves on to those of the latest usable reply, so that
    // writeGoods gets the levels the catalogue has by then.
    let stored = known;
    const recordOf = (form: GoodsForm) => readGoods(createSaveBody(form, config), known);
    const saveChanges = createSaveChanges<GoodsRecord>(recordOf(loaded.form), async () => {
      const reply = await requestGoodsDetail({ id, existLevel });
      // A refusal, or a reply without products, goes on with null data before stored is touched,
      // so the former ids stay.
      if (reply.code !== 200 || reply.data.productVOList.length === 0) return { ...reply, data: null };
      const form = openForm(reply.data, latestNames.current.units ?? [], routeSaleType);
      stored = idsOf(form);
      return { ...reply, data: recordOf(form) };
    });
    return ({ form, send, save }) =>
      saveChanges({
        entered: recordOf(form),
        rowKey,
        describe: (clash, record) => tellGoodsChange(clash, record, latestNames.current),
        send,
        save: (record) => save(id, writeGoods(record, stored)),
      });
  }, [id, existLevel, routeSaleType, loaded, config]);
}
