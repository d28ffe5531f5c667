import { useCallback, useState } from 'react';
import type { CashType } from '@/core/CashType';
import { num } from '@/core/num';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { toOperand } from '../cart/cells';
import { ShopAction } from '../cart/ShopAction';
import { ShopDataHandle } from '../cart/ShopDataHandle';
import type { ShopModel } from '../cart/state';
import { checkoutKindOf } from './cartMode';
import { ShopCarTotalAmount } from './ShopCarTotalAmount';

const totalOf = ({ contentMap }: ShopModel, key: 'saleNumber' | 'saleWeight') =>
  ShopDataHandle.fetch
    .fetchGoodsArrayFromContentMap(contentMap)
    .reduce((total, line) => num.plus(total, toOperand(line[key])), 0);

/** The totals of the open cart. */
export function CartTotals({ openedFor }: { openedFor?: CashType }) {
  const dispatch = useAppDispatch();
  const ownRemark = useAppSelector(({ shop }) => shop.chargeOrderFeeRemark);
  const memoRemark = useAppSelector(
    ({ orderDetailForCode }) => orderDetailForCode.orderDetailForCodeData.chargeOrderFeeRemark,
  );
  /** From then on the cart's own remark is the newer one. */
  const [isFeeEdited, setIsFeeEdited] = useState(false);
  const changeFee = useCallback(
    (amount: number, remark: string) => {
      setIsFeeEdited(true);
      void dispatch(ShopAction.chargeOrderFreeChange(amount, remark));
    },
    [dispatch],
  );
  return (
    <ShopCarTotalAmount
      cashType={useAppSelector(({ shop }) => checkoutKindOf(shop, openedFor))}
      orderSaleAmount={useAppSelector(({ shop }) => shop.orderSaleAmount ?? 0)}
      orderDepositAmount={useAppSelector(({ shop }) => shop.orderDepositAmount ?? 0)}
      defaultChargeOrderFree={useAppSelector(({ shop }) => shop.chargeOrderFree)}
      defauleOrderFreeRemark={(!isFeeEdited && memoRemark) || ownRemark}
      completeChargeOrderFree={changeFee}
      saleNumberTotal={useAppSelector(({ shop }) => totalOf(shop, 'saleNumber'))}
      saleWeightTotal={useAppSelector(({ shop }) => totalOf(shop, 'saleWeight'))}
    />
  );
}
