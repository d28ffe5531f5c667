import { useEffect } from 'react';
import type { HeaderItem } from '@/common/component/page/HeaderItem';
import { PageContainer } from '@/common/component/page/PageContainer';
import { usePageLoad } from '@/core/navigation/OpenPage';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useSteady } from '@/core/useSteady';
import { updateBuyerAccount } from '../checkout/updateBuyerAccount';
import type { CartPage } from './CartSubmission';
import { cartModeOf } from './cartMode';
import { leaveCart } from './leaveCart';
import { ShopCarContent } from './ShopCarContent';
import { ShopCardPopType } from './ShopCardPopType';

/** The last look at the cart before it becomes an order. */
export function ShopCar(props: CartPage) {
  const dispatch = useAppDispatch();
  const mode = useAppSelector(({ shop }) => cartModeOf(shop));
  const isOffline = useAppSelector(({ netWorkErrorReducer }) => netWorkErrorReducer.isShowNoInternetError);

  const loadDebt = useSteady(() => {
    onPage.begin();
    void dispatch(updateBuyerAccount());
  });
  // He may repay on a page above.
  const onPage = usePageLoad(loadDebt);
  useEffect(() => loadDebt(), [loadDebt]);

  const goBack = (cause: ShopCardPopType) => dispatch(leaveCart(props, cause));
  const back = () => goBack(ShopCardPopType.back);
  const isEditing = mode === 'memoEdit' || mode === 'orderChange';
  const rightItem: HeaderItem = { title: '取消修改', layout: 'borderRed', onPress: back };

  const blockSideslipBack = () => {
    if (mode === 'sale') return false;
    back();
    return true;
  };

  return (
    <PageContainer
      title={mode === 'return' ? '退货' : '购物车'}
      showBottomLine
      leftItem={{ layout: 'back', onPress: back }}
      rightItem={isEditing ? rightItem : null}
      isShowNoInternetError={isOffline}
      blockSideslipBack={blockSideslipBack}
      backLeavesWithDialogs
    >
      <ShopCarContent page={props} goBack={goBack} />
    </PageContainer>
  );
}
