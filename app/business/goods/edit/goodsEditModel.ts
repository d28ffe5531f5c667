import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { Id, Maybe } from '@/core/api/types';
import type { ApiFailure, ApiResult } from '@/core/http/ApiResult';
import { reasonOf } from '@/core/http/tellOfFailure';
import { explainOnPage } from '@/core/navigation/askOnPage';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { bookOnce } from '@/core/once/bookOnce';
import { foundInBooks } from '@/core/once/openTries';
import { configManager } from '@/login/config/configManager';
import type { ProductLevelCmd, ProductSaveCmd, SavedProduct } from '../models';
import {
  requestAddGoods,
  requestDeleGoods,
  requestUpdateGoods,
  requestUpdateGoodsUseStatus,
} from '../requests';

/** The pack kinds that the stall offers, in its order. */
export const getSaleTypeData = () =>
  configManager.getSaleTypeData().sort((a, b) => Number(a.order) - Number(b.order));

/** Fields that a level has go out as 0 while they are empty. */
const figures: readonly string[] = [
  'categoryId',
  'unitPrice',
  'iceWeight',
  'warningNum',
  'billFee',
  'packFee',
  'tradeFee',
] satisfies (keyof ProductLevelCmd)[];

const cleanLevel = (level: ProductLevelCmd): ProductLevelCmd => {
  const fields = Object.entries(level).flatMap(([key, value]) => {
    if (figures.includes(key)) return [[key, value || 0]];
    return value === undefined || value === null ? [] : [[key, value]];
  });
  return Object.fromEntries(fields) as ProductLevelCmd;
};

/** What is sent: without missing fields, and with 0 for every figure that is empty. */
export const cleanGoods = (goods: ProductSaveCmd): ProductSaveCmd => ({
  ...goods,
  productLevelCmdList: goods.productLevelCmdList.map(cleanLevel),
});

/** The form that saves goods. */
export interface SavingForm<Saved = unknown> {
  /**
   * When it was opened, or began to hold other goods. What it sends again after a lost answer takes the place of what it
   * has sent before, so that no goods and no level are made twice.
   */
  openedAt: number;
  navigation: Pick<PageNavigation, 'isFocused'>;
  /** The goods are saved, and the user has been told. */
  tell: (saved: Saved) => void;
}

const createSaving = <Saved>(form: SavingForm<Saved>, toast: string) => ({
  id: form.openedAt,
  tell: (saved: Saved) => {
    Toast.show(toast);
    form.tell(saved);
  },
  refuse: (refusal: ApiFailure) => explainOnPage(form.navigation.isFocused, reasonOf(refusal)),
});

/** Creates goods. A refusal is shown in a dialog. */
export const addGoods = (
  goods: ProductSaveCmd,
  form: SavingForm<Maybe<SavedProduct>>,
): Promise<ApiResult<Maybe<SavedProduct>>> => {
  const content = cleanGoods(goods);
  return bookOnce({
    ...createSaving(form, '添加成功'),
    kind: 'goods',
    entered: content,
    send: (token) => requestAddGoods(content, token),
    unheard: '上次提交的货品未收到回复，可能已保存，请核对，以免重复',
  });
};

/** Changes goods. A refusal is shown in a dialog. */
export const updateGoods = (id: Id, goods: ProductSaveCmd, form: SavingForm): Promise<ApiResult<unknown>> => {
  const content = { ...cleanGoods(goods), id };
  foundInBooks('goods');
  return bookOnce({
    ...createSaving(form, '修改成功'),
    kind: 'goods change',
    entered: content,
    send: (token) => requestUpdateGoods(content, token),
    isRepeatable: true,
  });
};

const withSuccess = (res: ApiResult<unknown>) => ({ success: res.code === 200, res });

// `id` is that of the head for graded goods.

export async function deleteGoods(id: Id, existLevel: boolean) {
  foundInBooks('goods');
  return withSuccess(await requestDeleGoods(id, existLevel));
}

export const stopUseGoods = async (id: Id, existLevel: boolean) =>
  withSuccess(await requestUpdateGoodsUseStatus({ id, productStatus: 0, existLevel }));

export const startUseGoods = async (id: Id, existLevel: boolean) =>
  withSuccess(await requestUpdateGoodsUseStatus({ id, productStatus: 1, existLevel }));
