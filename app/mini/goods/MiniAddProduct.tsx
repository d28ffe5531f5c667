/*
 * Creates goods or changes stored ones with one short form for name and price. With an id, the
 * detail is fetched first and handed to the form as `stored`; without one the form opens at once
 * and empty. On saving, the texts go through `createProduct` for new goods, or through
 * `enterProduct` and `changeProduct` for stored ones, and a success message closes the page. Goods
 * that are disabled are shown read-only instead, with the bar offering to enable them.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { addGoods, updateGoods } from '@/business/goods/edit/goodsEditModel';
import { toText } from '@/business/goods/fields/goodsChecks';
import type { ProductDetail } from '@/business/goods/models';
import { FormInputItem } from '@/common/component/form/FormInputItem';
import { LoadedForm } from '@/common/component/form/LoadedForm';
import type { SaveChanges } from '@/common/component/form/saveChanges';
import { useSending } from '@/common/component/loading.screen/useSending';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useLeave } from '@/common/component/page/useLeave';
import { useLeaveQuestion } from '@/common/component/page/useLeaveQuestion';
import { color } from '@/common/style/color';
import type { Id, Maybe } from '@/core/api/types';
import { isDisabled } from '@/core/goodsState';
import { reasonOf } from '@/core/http/tellOfFailure';
import { explainOnPage } from '@/core/navigation/askOnPage';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ShortFormCard } from '../form/ShortFormCard';
import { useShortForm } from '../form/useShortForm';
import { DisabledProduct } from './DisabledProduct';
import { ProductAction } from './ProductAction';
import { ProductBar } from './ProductBar';
import {
  changeProduct,
  createProduct,
  enterProduct,
  fetchProduct,
  findFault,
  type ProductField,
  productKey,
  tellProductChange,
} from './productForm';
import { useProductActions } from './useProductActions';

/**
 * Merges the route into the shared `RouteParams`, which is how `ScreenProps<'MiniAddProduct'>`
 * knows the params.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    /** The goods to change, as their list names them; without an id the form creates some. */
    MiniAddProduct: { id?: Id; existLevel?: Maybe<boolean> };
  }
}

/** As long as the backend may take to change goods. */
const LONGEST_SAVE = 90_000;
/** What the counter counts against. Longer names are only refused beyond 30. */
const USUAL_NAME = 20;
/**
 * More than the seven characters of 9999.99, so that a price like 10000.123 can be typed and
 * `findFault` can tell that it is too high, instead of the input cutting it to another number.
 */
const LONGEST_PRICE = 11;

/** Creates goods, changes them, and takes them off the counter. */
export function MiniAddProduct({ navigation, route: { params } }: ScreenProps<'MiniAddProduct'>) {
  const { id, existLevel } = params;
  if (id === undefined) return <ProductForm navigation={navigation} />;
  return (
    <LoadedForm title="修改货品" request={() => fetchProduct(id, existLevel === true)}>
      {(detail, load, saveChanges) => (
        <ProductForm navigation={navigation} stored={{ id, detail, load, saveChanges }} />
      )}
    </LoadedForm>
  );
}

interface ProductFormProps extends Pick<ScreenProps<'MiniAddProduct'>, 'navigation'> {
  /** The goods to change. */
  stored?: {
    id: Id;
    detail: ProductDetail;
    /**
     * Not called in the form itself; it reaches `useProductActions` with the rest of `stored`.
     */
    load: () => Promise<void>;
    saveChanges: SaveChanges<ProductDetail>;
  };
}

function ProductForm({ navigation, stored }: ProductFormProps) {
  const dispatch = useAppDispatch();
  const units = useAppSelector(({ miniProduct }) => miniProduct.allUnitData);
  // Fetches the units early, so that a save seldom has to wait for them. A refusal is ignored here
  // because `create` asks again when the store has none.
  useEffect(() => {
    void dispatch(ProductAction.getAllUnitData());
  }, [dispatch]);
  // `Date.now` is passed uncalled: React runs it once on mount, so the time of opening stays the
  // same through every render.
  const [openedAt] = useState(Date.now);

  // The first level stands for the goods: its name and price fill the form. For new goods there is
  // none.
  const first = stored?.detail.productVOList[0];
  const productName = first?.productName ?? '';
  const { values, changes, inputOf, check } = useShortForm<ProductField>({
    saved: { productName, unitPrice: toText(first?.unitPrice) },
    findFault,
    tellsAtOnce: ['unitPrice'],
  });

  // `close` leaves without a question and serves finished work; `leave` below first asks about
  // changes that weren't saved.
  const { hasLeft, leave: close } = useLeave(navigation);
  const { send, isSending } = useSending();
  // Returns a callback instead of acting at once, so that the message and the closing wait until
  // `addGoods` or `updateGoods` calls it.
  const tellSaved = (text: string) => () => {
    Toast.show(text);
    close();
  };

  const create = async () => {
    // Units in the store spare a request. An empty list counts as loaded, too; `createProduct`
    // then gets no key and leaves the unit out.
    const reply = units
      ? { code: 200 as const, data: units }
      : await dispatch(ProductAction.getAllUnitData());
    if (reply.code !== 200) {
      // Without a unit nobody could tell how many there are.
      explainOnPage(navigation.isFocused, `货品单位加载失败，请稍后再保存：${reasonOf(reply)}`);
      return;
    }
    const body = createProduct(values, reply.data[0]?.unitKey);
    await addGoods(body, { openedAt, navigation, tell: tellSaved('加货成功') });
  };
  const save = () => {
    // The order matters: `check` comes last, so a second tap during a save, or one after leaving,
    // ends before the fields are checked again.
    if (isSending() || hasLeft.current || !check()) return;
    Keyboard.dismiss();
    const sendLong = (request: () => Promise<unknown>) => send(request, LONGEST_SAVE);
    // `create` is sent as a whole, so the form counts as busy during a late request for units as
    // well.
    if (!stored) void sendLong(create);
    else {
      // `entered` is the loaded detail with the form's texts put in. `productKey` tells which
      // level or unit is which by its id or key, not by its place in the list.
      void stored.saveChanges({
        entered: enterProduct(stored.detail, values),
        rowKey: productKey,
        describe: tellProductChange,
        send: sendLong,
        // Uses the detail it is handed, not `stored.detail`, as that can hold what others have
        // saved meanwhile. If a colleague raised the price to 120 while only the name was edited
        // here, 120 is what gets sent.
        save: (detail) =>
          updateGoods(stored.id, changeProduct(detail), {
            openedAt,
            navigation,
            tell: tellSaved('修改成功'),
          }),
      });
    }
  };

  const leave = useLeaveQuestion({ value: changes, keep: save, drop: close, isBusy: isSending });
  const actions = useProductActions({ stored, productName, send, close });
  // New goods are never off. The test for `first` also lets TypeScript read its unit and price in
  // the read-only branch.
  const isOff = first !== undefined && isDisabled(first);

  return (
    <PageContainer
      title={stored ? '修改货品' : '加货品'}
      leftItem={{ layout: 'back', onPress: leave }}
      blockSideslipBack={leave}
    >
      <View style={styles.body}>
        {isOff ? (
          <DisabledProduct name={productName} unit={first.numberUnit} price={first.unitPrice} />
        ) : (
          <ShortFormCard>
            <FormInputItem
              {...inputOf('productName')}
              title="货品名称"
              titleWidth={144}
              placeholder="请输入货名称(必填)"
              length={USUAL_NAME}
              autoFocus={!stored}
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
