import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { KeyboardAwareScroll } from '@/common/component/form/KeyboardAwareScroll';
import { RemarkModal } from '@/common/component/form/remark/RemarkModal';
import { HairlineDivide } from '@/common/component/rows/HairlineDivide';
import { bottomBarShadow } from '@/common/style/bottomBarShadow';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { CashType } from '@/core/CashType';
import { PAY_STATUS } from '@/core/constants';
import { FOLDER_TYPE } from '@/core/enums';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { useAppSelector, useAppStore } from '@/core/store/hooks';
import type { RootState } from '@/core/store/types';
import { type IdempotentTokenProps, withIdempotentToken } from '@/core/withIdempotentToken';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { ShopAction } from '../cart/ShopAction';
import type { SaleManager } from '../checkout/state';
import { updateBuyerAccount } from '../checkout/updateBuyerAccount';
import { CartGoods, type CartGoodsProps } from './CartGoods';
import { type CartPage, CartSubmission } from './CartSubmission';
import { CartTotals } from './CartTotals';
import { buyerKindOf, cartModeOf } from './cartMode';
import { DeliveryTimeCell } from './DeliveryTimeCell';
import { SaleManagerItem } from './SaleManagerItem';
import { ShopCarBottomBar } from './ShopCarBottomBar';
import { ShopCarHeader } from './ShopCarHeader';
import { saleManagerRoles } from './saleManagers';

interface ShopCarContentProps extends IdempotentTokenProps, Pick<CartGoodsProps, 'goBack'> {
  page: CartPage;
}

/** Sellers look after the new sales that they make. */
function defaultSaleManager({ shop, cash }: RootState): SaleManager | undefined {
  const user = UserInfoManager.getInstance();
  const roles = user.getRoles();
  const isNamed = cartModeOf(shop) !== 'sale' || cash.saleManager?.name;
  if (isNamed || !saleManagerRoles.some((role) => roles.includes(role))) return undefined;
  return { name: user.getLoginName(), saleId: user.getPersonId() };
}

function Content({ page, goBack, idempotentToken, getIdempotentToken, dispatch }: ShopCarContentProps) {
  const { getState } = useAppStore();
  const openedFor = page.route.params?.cashType;
  const mode = useAppSelector(({ shop }) => cartModeOf(shop));
  const isReturnOfOrder = useAppSelector(({ shop }) => mode === 'return' && Boolean(shop.returnOrderNo));
  const [defaultSaler] = useState(() => defaultSaleManager(getState()));
  const [submission] = useState(() => new CartSubmission(dispatch, page));
  const tokens = { idempotentToken, getIdempotentToken };

  const goToChooseBuyer = () => {
    const { shop } = getState();
    const isPaid = shop.payStatus === PAY_STATUS.ORDER_PAY_STATUS_REPAY;
    if (isPaid && buyerKindOf(shop, openedFor) === CashType.orderChange) {
      Toast.show('订单存在付款记录，无法修改买家');
    } else {
      navigatorTool.setProps(page).push('AddBuyer', { tag: 'CashBuyer' });
    }
  };

  return (
    <View style={styles.page}>
      <KeyboardAwareScroll style={styles.scroll}>
        <ShopCarHeader
          model={useAppSelector(({ cash }) => cash.buyer)}
          disabled={isReturnOfOrder}
          updateBuyer={goToChooseBuyer}
          reload={() => void dispatch(updateBuyerAccount())}
        />
        {configManager.getSalesManagerIsMust() && (
          <>
            <HairlineDivide />
            <SaleManagerItem defaultSaler={defaultSaler} />
          </>
        )}
        {configManager.getOrderDeliveryTime() && mode !== 'return' && (
          <>
            <HairlineDivide />
            <DeliveryTimeCell />
          </>
        )}
        <View style={styles.gap} />
        <CartGoods page={page} goBack={goBack} />
        <HairlineDivide />
        <View style={styles.remark}>
          <RemarkModal
            itemStyle={1}
            batchRemark={useAppSelector(({ shop }) => shop.remark)}
            imgs={useAppSelector(({ shop }) => shop.imgs)}
            remarkMaxLength={200}
            uploadApi={FOLDER_TYPE.order}
            onChange={(remark, imgs) => dispatch(ShopAction.remarkChange(remark, imgs))}
          />
        </View>
      </KeyboardAwareScroll>
      <View style={styles.bottom}>
        <CartTotals openedFor={openedFor} />
        <ShopCarBottomBar
          mode={mode}
          isEmpty={useAppSelector(({ shop }) => shop.isEmpty)}
          orderCreate={() => void submission.orderCreate(tokens)}
          memoCreate={() => submission.memoCreate(tokens)}
        />
      </View>
    </View>
  );
}

/** The cart, and what can be made of it. */
export const ShopCarContent = withIdempotentToken(Content);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  scroll: { flex: 1 },
  gap: bs.setHeight(24),
  remark: {
    ...bs.setMarginVertical(24),
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  bottom: {
    backgroundColor: color.background_white_common,
    ...bottomBarShadow,
  },
});
