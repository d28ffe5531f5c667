import { useMemo, useState } from 'react';
import type { InSaleBatch } from '@/business/stock/models';
import { executeOnce } from '@/core/executeOnce';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { configManager } from '@/login/config/configManager';
import { ShopAction } from '../cart/ShopAction';
import { ShopDataHandle } from '../cart/ShopDataHandle';
import type { ShopGoodsModel } from '../cart/state';
import { confirmRemoval } from './cartDialogs';
import { ShopCardPopType } from './ShopCardPopType';
import { ShopCarList } from './ShopCarList';

export interface CartGoodsProps {
  page: PageProps;
  goBack: (cause: ShopCardPopType) => void;
}

/** The lines of the open cart, and what can be done to each. */
export function CartGoods({ page, goBack }: CartGoodsProps) {
  const dispatch = useAppDispatch();
  const contentMap = useAppSelector(({ shop }) => shop.contentMap);
  const lines = useMemo(() => ShopDataHandle.fetch.fetchGoodsArrayFromContentMap(contentMap), [contentMap]);

  const add = () => {
    if (navigatorTool.lastPageIsCashHome()) goBack(ShopCardPopType.addGoods);
    else navigatorTool.setProps(page).push('CashHome', { navMode: true });
  };

  // On a slow phone the second of two taps may come when the first has already opened its page.
  const [gotoGoodsEditPage] = useState(() =>
    executeOnce(async (line: ShopGoodsModel) => {
      const [enableTruckWeight, nonFixedProductSupportPackWeight] = await Promise.all([
        configManager.getLocalEnableTruckWeight(),
        configManager.getLocalNonFixedProductSupportPackWeight(line.packKind),
      ]);
      navigatorTool.setProps(page).push('CashGoodsUpdate', {
        transitionType: 'forVertical',
        navMode: true,
        goods: line,
        enableTruckWeight,
        nonFixedProductSupportPackWeight,
      });
    }, 1000),
  );
  const deleteGoods = (line: ShopGoodsModel) =>
    confirmRemoval(line, () => void dispatch(ShopAction.deleteShopGoods(line)));
  const onBatchChange = (line: ShopGoodsModel, batch: InSaleBatch) =>
    void dispatch(ShopAction.updateGoodsBatchInfo(line, batch));

  return (
    <ShopCarList
      modelList={lines}
      memoNo={useAppSelector(({ shop }) => shop.memoNo)}
      orderType={useAppSelector(({ shop }) => shop.orderType)}
      cashType={useAppSelector(({ shop }) => shop.cashType)}
      add={add}
      update={gotoGoodsEditPage}
      delete={deleteGoods}
      onBatchChange={onBatchChange}
    />
  );
}
