import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { addGoods, updateGoods } from '@/business/goods/edit/goodsEditModel';
import { toText } from '@/business/goods/fields/goodsChecks';
import { FormInputItem } from '@/common/component/form/FormInputItem';
import { useSending } from '@/common/component/loading.screen/useSending';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useLeave } from '@/common/component/page/useLeave';
import { useLeaveQuestion } from '@/common/component/page/useLeaveQuestion';
import { color } from '@/common/style/color';
import type { FreeStallProduct } from '@/core/api/cashierApi';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useLoad } from '@/core/useLoad';
import { ShortFormCard } from '../form/ShortFormCard';
import { useShortForm } from '../form/useShortForm';
import { DisabledProduct } from './DisabledProduct';
import { isDisabled } from './isDisabled';
import { ProductAction } from './ProductAction';
import { ProductBar } from './ProductBar';
import { createProductBody, fetchProduct, findFault, type ProductField } from './productForm';
import { useProductActions } from './useProductActions';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    /** The goods to change; without any the form creates some. */
    MiniAddProduct: { product?: FreeStallProduct };
  }
}

/** As long as the backend may take to change goods. */
const LONGEST_SAVE = 90_000;
/** What the counter counts against. Longer names are only refused beyond 30. */
const USUAL_NAME = 20;
const LONGEST_PRICE = 11;

/** Creates goods, changes them, and takes them off the counter. */
export function MiniAddProduct({ navigation, route }: ScreenProps<'MiniAddProduct'>) {
  const { product } = route.params;
  const dispatch = useAppDispatch();
  const { data: detail, load } = useLoad(() => fetchProduct(product));
  const units = useAppSelector(({ miniProduct }) => miniProduct.allUnitData);
  useEffect(() => {
    void dispatch(ProductAction.getAllUnitData());
  }, [dispatch]);
  const [openedAt] = useState(Date.now);

  const productName = detail?.productName ?? product?.productName ?? '';
  const { values, changes, inputOf, check } = useShortForm<ProductField>({
    saved: { productName, unitPrice: toText(detail?.unitPrice) },
    findFault,
    tellsAtOnce: ['unitPrice'],
  });

  const { hasLeft, leave: close } = useLeave(navigation);
  const { send, isSending } = useSending();
  const refresh = () => {
    navigatorTool.setPageNeedRefreshWithRouteName('MiniProductManage');
    void dispatch(ProductAction.getCashProductList());
  };
  const tellSaved = (text: string) => () => {
    Toast.show(text);
    close();
  };

  const create = async () => {
    const [unit] = units ?? (await dispatch(ProductAction.getAllUnitData()));
    const body = createProductBody({ values, numberUnitKey: unit?.unitKey });
    await addGoods(body, { openedAt, refresh, tell: tellSaved('加货成功') });
  };
  const change = async ({ id }: FreeStallProduct) => {
    // Without them the goods would lose their price and their unit.
    const known = detail ?? (await fetchAgain());
    if (!known) return;
    const body = createProductBody({
      // What nobody has typed stays as the catalogue has it.
      values: {
        productName: known.productName,
        unitPrice: toText(known.unitPrice),
        ...Object.fromEntries(changes),
      },
      numberUnitKey: known.numberUnitKey,
      productId: id,
    });
    await updateGoods(id, body, { openedAt, refresh, tell: tellSaved('修改成功') });
  };
  const fetchAgain = async () => {
    const reply = await fetchProduct(product);
    if (reply.code !== 200) return undefined;
    if (!reply.data) Toast.show('货品不存在');
    return reply.data;
  };
  const save = () => {
    if (isSending() || hasLeft.current || !check()) return;
    Keyboard.dismiss();
    void send(() => (product ? change(product) : create()), LONGEST_SAVE);
  };

  const leave = useLeaveQuestion({ value: changes, keep: save, drop: close, isBusy: isSending });
  const actions = useProductActions({ product, productName, send, refresh, close, load });
  const isOff = product !== undefined && isDisabled(detail ?? product);

  return (
    <PageContainer
      title={product ? '修改货品' : '加货品'}
      leftItem={{ layout: 'back', onPress: leave }}
      blockSideslipBack={leave}
    >
      <View style={styles.body}>
        {isOff ? (
          <DisabledProduct name={productName} unit={detail?.numberUnit} price={detail?.unitPrice} />
        ) : (
          <ShortFormCard>
            <FormInputItem
              {...inputOf('productName')}
              title="货品名称"
              titleWidth={144}
              placeholder="请输入货名称(必填)"
              length={USUAL_NAME}
              autoFocus={!product}
              showClose
              showBorder
            />
            <FormInputItem
              {...inputOf('unitPrice')}
              title="销售单价"
              titleWidth={144}
              placeholder="请输入销售单价"
              keyboardType="decimal-pad"
              maxLength={LONGEST_PRICE}
              showClose
              showBorder
            />
          </ShortFormCard>
        )}
        <ProductBar isDisabled={isOff} actions={actions} save={save} />
      </View>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, backgroundColor: color.background_page_common },
});
