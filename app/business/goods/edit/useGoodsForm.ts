import { useEffect, useRef, useState } from 'react';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { createTapGuard } from '@/common/component/press/createTapGuard';
import { STALL_SALE_METHOD } from '@/core/enums';
import { getStallSaleMethod, isStallSaleMethodMixed } from '@/core/saleType';
import { useLoadOnce } from '@/core/useLoad';
import { useSteady } from '@/core/useSteady';
import { configManager } from '@/login/config/configManager';
import { requestLastUniteStock } from '../requests';
import type { GoodsAddParams } from './GoodsAddParams';
import type { LevelActions } from './GoodsLevel';
import { getSaleTypeData } from './goodsEditModel';
import {
  changePackKind,
  type GoodsForm,
  removeLevel,
  type Step,
  shareStock,
  switchLevelStatus,
  withLevel,
} from './goodsForm';
import { type LoadedForm, loadGoodsForm } from './loadGoodsForm';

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

/** The goods on their form: what was loaded, what the user has made of it, and how he changes it. */
export function useGoodsForm(params: GoodsAddParams) {
  const { data: loaded, refusal, load } = useLoadOnce(() => loadGoodsForm(params, readNewGoods(params)));
  // What was typed belongs to what was loaded: another load begins anew.
  const [edited, setEdited] = useState<{ of: LoadedForm; form: GoodsForm }>();
  const form = edited && edited.of === loaded ? edited.form : loaded?.form;

  const update = useSteady((change: (form: GoodsForm) => GoodsForm) => {
    if (!loaded) return;
    // Several changes may come before the next drawing.
    setEdited((before) => ({
      of: loaded,
      form: change(before && before.of === loaded ? before.form : loaded.form),
    }));
  });
  const take = useSteady((step: (form: GoodsForm) => Step, refuse: (reason: string) => void = showToast) => {
    if (!form) return;
    const next = step(form);
    if (typeof next === 'string') refuse(next);
    else update(() => next);
  });

  // A second tap would switch the level back.
  const [guardTap] = useState(createTapGuard);
  const [levelActions] = useState<LevelActions>(() => ({
    change: (formId, values) => update((current) => withLevel(current, formId, values)),
    changePackKind: (formId, packKind) =>
      take((current) => changePackKind(current, formId, packKind), showTip),
    remove: (level) => take((current) => removeLevel(current, level)),
    switchStatus: (level) => guardTap(() => take((current) => switchLevelStatus(current, level))),
  }));

  // New goods share their stock as the last ones did, unless the user has chosen or seen another way by then.
  const hasChosenStock = useRef(false);
  const isNew = params.productId === undefined;
  const { data: lastChoice } = useLoadOnce(async () =>
    isNew && configManager.getEnableMoreLevel()
      ? requestLastUniteStock()
      : { code: 200 as const, data: null },
  );
  useEffect(() => {
    if (!loaded || !lastChoice || hasChosenStock.current) return;
    update((current) =>
      current.existLevel ? current : { ...current, uniteStock: lastChoice.uniteStock === true },
    );
  }, [loaded, lastChoice, update]);
  const chooseStock = (uniteStock: boolean) => {
    hasChosenStock.current = true;
    take((current) => shareStock(current, uniteStock), showTip);
  };

  return { loaded, refusal, load, form, update, take, levelActions, chooseStock };
}
