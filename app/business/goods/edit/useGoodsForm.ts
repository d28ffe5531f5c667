/*
 * Loads the goods into a form and keeps the user's edits on top of it. The form handed out is the
 * edited one if it began from the present load, and the loaded one otherwise, each passed through
 * giveUnits with the unit rows. Plain changes go through update, which works on the newest state;
 * steps that may be refused go through take, which either stores the next form or tells the
 * reason.
 */
import { useEffect, useMemo, useState } from 'react';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { Send } from '@/common/component/loading.screen/useSending';
import { createTapGuard } from '@/common/component/press/createTapGuard';
import { STALL_SALE_METHOD } from '@/core/enums';
import { getStallSaleMethod, isStallSaleMethodMixed } from '@/core/saleType';
import { useLoadOnce } from '@/core/useLoad';
import { useSteady } from '@/core/useSteady';
import { configManager } from '@/login/config/configManager';
import { useSideList } from '../fields/useSideList';
import { requestGoodsUnitList, requestLastUniteStock } from '../requests';
import type { GoodsAddParams } from './GoodsAddParams';
import type { LevelActions } from './GoodsLevel';
import { getSaleTypeData } from './goodsEditModel';
import {
  changePackKind,
  type GoodsForm,
  giveUnits,
  presetStock,
  removeLevel,
  type Step,
  shareStock,
  switchLevelStatus,
  withLevel,
} from './goodsForm';
import { type LoadedForm, loadGoodsForm } from './loadGoodsForm';

/**
 * The sale type comes from the route, else from the stall unless its method is mixed, else it is
 * consignment_sale. A categoryId of '12' becomes 12; a missing, zero or unreadable one gives 0 or
 * NaN, which the || turns into undefined.
 */
const readNewGoods = ({ addName, categoryId, routeSaleType }: GoodsAddParams) => ({
  productName: addName,
  categoryId: Number(categoryId) || undefined,
  saleType:
    routeSaleType ??
    (isStallSaleMethodMixed() ? undefined : getStallSaleMethod()) ??
    STALL_SALE_METHOD.consignment_sale,
  packKind: getSaleTypeData()[0]?.key,
});

const showToast = (reason: string) => Toast.show(reason);
const showTip = (message: string) => Modal.showTip({ message });

interface GoodsFormOptions {
  /** The catalogue doesn't have the goods yet. */
  isNew: boolean;
  send: Send;
}

/** The goods on their form: what was loaded, what the user has made of it, and how he changes it. */
export function useGoodsForm(params: GoodsAddParams, { isNew, send }: GoodsFormOptions) {
  const { data: loaded, refusal, load } = useLoadOnce(() => loadGoodsForm(params, readNewGoods(params)));
  const { list: units } = useSideList({
    name: '货品单位',
    loaded: loaded?.units,
    request: requestGoodsUnitList,
    send,
  });
  const { rows } = units;
  // Kept apart from the edits and handed out too, so that a caller has the untouched form beside
  // the current one.
  const opened = useMemo(() => loaded && giveUnits(loaded.form, rows ?? []), [loaded, rows]);
  // What was typed belongs to what was loaded: another load begins anew.
  const [edited, setEdited] = useState<{ of: LoadedForm; form: GoodsForm }>();
  // Compared by identity: edits of an earlier load drop out in the same render that brings the new
  // one, with no effect needed to reset them.
  const own = edited && edited.of === loaded ? edited.form : undefined;
  // Typing can begin before the units have come, so the edited form goes through giveUnits again
  // when the rows change.
  const form = useMemo(() => (own ? giveUnits(own, rows ?? []) : opened), [own, opened, rows]);

  // A change before the first load is dropped. With no edit of this load yet, the change starts
  // from loaded.form.
  const update = useSteady((change: (form: GoodsForm) => GoodsForm) => {
    if (!loaded) return;
    // Several changes may come before the next drawing.
    setEdited((before) => ({
      of: loaded,
      form: change(before && before.of === loaded ? before.form : loaded.form),
    }));
  });
  // A step returns the next form, or a string that says why it can't be done. It runs outside the
  // state updater because refuse shows a message, and React may call an updater more than once.
  const take = useSteady((step: (form: GoodsForm) => Step, refuse: (reason: string) => void = showToast) => {
    if (!form) return;
    const next = step(form);
    if (typeof next === 'string') refuse(next);
    else update(() => next);
  });

  // A second tap would switch the level back.
  const [guardTap] = useState(createTapGuard);
  // Made on the first render and kept, so its identity doesn't change between renders. It holds
  // that render's update and take, which is why both have to come from useSteady and go on seeing
  // current values.
  const [levelActions] = useState<LevelActions>(() => ({
    change: (formId, values) => update((current) => withLevel(current, formId, values)),
    changePackKind: (formId, packKind) =>
      take((current) => changePackKind(current, formId, packKind), showTip),
    remove: (level) => take((current) => removeLevel(current, level)),
    switchStatus: (level) => guardTap(() => take((current) => switchLevelStatus(current, level))),
  }));

  // New goods share their stock as the last ones did. It stays so for good: until that is known, nothing is chosen.
  const { data: lastChoice } = useLoadOnce(
    async () =>
      isNew && configManager.getEnableMoreLevel()
        ? requestLastUniteStock()
        : { code: 200 as const, data: null },
    [isNew],
  );
  // Without a last choice, as for goods that aren't new or a stall without several levels, nothing
  // is preset. Anything but a strict true presets separate stock. Another load runs this again,
  // since its form begins anew.
  useEffect(() => {
    if (loaded && lastChoice) update((current) => presetStock(current, lastChoice.uniteStock === true));
  }, [loaded, lastChoice, update]);
  const chooseStock = (uniteStock: boolean) => take((current) => shareStock(current, uniteStock), showTip);

  return { loaded, refusal, load, opened, form, units, update, take, levelActions, chooseStock };
}
