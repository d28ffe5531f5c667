/*
 * Lists the stall's buyers with a search field and gives the tapped one to the page that asked.
 * The route params tell who asks, and thereby whether the buyer goes to a callback or into the
 * sale through CashAction. In a sale the change must first be permitted; the buyer is then
 * dispatched and the page pops itself. A ref shared by the rows records that the page has been
 * left, so that later taps do nothing.
 */
import { useCallback, useDeferredValue, useMemo, useRef, useState } from 'react';
import { type ListRenderItem, StyleSheet, Text, View } from 'react-native';
import { EmptyDataView } from '../../../../base/common/components/VRNSearch/EmptyDataView';
import { SearchInput } from '../../../../base/common/components/VRNSearch/SearchInput';
import { AutoLoadFlatList } from '../../../../common/component/listView/AutoLoadFlatList';
import { PageContainer } from '../../../../common/component/page/PageContainer';
import { useHasLeft } from '../../../../common/component/page/useHasLeft';
import { DimPressArea } from '../../../../common/component/press/DimPressArea';
import { bs } from '../../../../common/style/bs';
import { color } from '../../../../common/style/color';
import { apiService } from '../../../../core/api/apiService';
import type { ListedBuyer } from '../../../../core/api/buyerApi';
import { CashType } from '../../../../core/CashType';
import { TemporaryBuyerName } from '../../../../core/constants';
import { navigatorTool } from '../../../../core/navigation/navigatorTool';
import type { ScreenProps } from '../../../../core/navigation/RouteParams';
import { useAppDispatch } from '../../../../core/store/hooks';
import type { AppThunk } from '../../../../core/store/types';
import { useLoad } from '../../../../core/useLoad';
import { CashAction } from '../../checkout/CashAction';
import type { OrderCallback } from '../../checkout/createCashOrder';

/** Which page asks for a buyer, and how it gets one. */
export type AddBuyerParams =
  | { tag: 'CashBuyer' }
  | { tag: 'Gathering'; reCashier: true; type: CashType; callback: OrderCallback }
  | {
      /**
       * This asker isn't changing a sale, so no CashAction runs: the buyer goes straight to
       * changeBuyer.
       */
      tag: 'ReturnBasket';
      reCashier: false;
      changeBuyer: (buyerId: number, buyerName: string, mainBuyerName?: string) => void;
    };

/**
 * Adds this page to the app's route table by declaration merging, which is what gives
 * ScreenProps<'AddBuyer'> its typed params.
 */
declare module '../../../../core/navigation/RouteParams' {
  interface RouteParams {
    AddBuyer: AddBuyerParams;
  }
}

/**
 * Heads the list under the id 0, also while the buyers are still loading or after a refusal.
 */
const temporaryBuyer: ListedBuyer = { personId: 0, name: TemporaryBuyerName };

/** Hands the buyer to the page that asked, then leaves. */
const choose =
  ({ personId, name }: ListedBuyer, params: AddBuyerParams, leave: () => void): AppThunk =>
  (dispatch) => {
    if (params.tag === 'ReturnBasket') {
      params.changeBuyer(personId, name);
      leave();
      return;
    }
    // A function, so that the action is built only after canChangeBuyer has agreed. The cash type
    // tells changeBuyer what the change is for: a plain choice for the cart, a memo order, or
    // another order at the pay step.
    const change = () => {
      if (params.tag === 'CashBuyer') return CashAction.changeBuyer(name, personId, CashType.cash);
      if (params.type === CashType.cashMemo) {
        return CashAction.changeBuyer(name, personId, CashType.changeBuyerMemoCash);
      }
      // Just this case passes the callback on; the undefined merely skips the parameter before it.
      return CashAction.changeBuyer(name, personId, CashType.changeBuyerCash, undefined, params.callback);
    };
    // Without permission the callback doesn't run, so the page stays open and another buyer can be
    // tapped.
    dispatch(
      CashAction.canChangeBuyer(personId, () => {
        // The page leaves without waiting for the change to finish.
        void dispatch(change());
        leave();
      }),
    );
  };

/** Holds the place of the buyer picker: a plain list of the stall's buyers. */
export function AddBuyer(props: ScreenProps<'AddBuyer'>) {
  const dispatch = useAppDispatch();
  const { data, refusal, load } = useLoad(() => apiService.fetchBuyerListWithAlias());
  const [text, setText] = useState('');
  // Filtering follows the typing at lower priority, so that a long list doesn't hold up the search
  // field.
  const searched = useDeferredValue(text);
  const hasLeft = useHasLeft();

  // An empty search matches everyone, since includes('') is true. Buyers without a phone are found
  // by name alone, and the temporary buyer is filtered like the others.
  const shown = useMemo(
    () =>
      [temporaryBuyer, ...(data?.pageList ?? [])].filter(
        ({ name, phone }) => name.includes(searched) || phone?.includes(searched),
      ),
    [data, searched],
  );

  // Keeps the props of the first render, so that drawBuyer stays the same function and rows
  // needn't be drawn again whenever the page renders.
  const page = useRef(props).current;
  const drawBuyer: ListRenderItem<ListedBuyer> = useCallback(
    ({ item }) => {
      // The flag is set before the pop, because rows can still be tapped while the page is going
      // away.
      const leave = () => {
        hasLeft.current = true;
        navigatorTool.setProps(page).pop();
      };
      // A second tap must not change the buyer once more, nor close the page below.
      const press = () => {
        if (!hasLeft.current) dispatch(choose(item, page.route.params, leave));
      };
      return (
        <DimPressArea accessibilityRole="button" style={styles.row} onPress={press}>
          <Text numberOfLines={1} style={styles.name}>
            {item.name}
          </Text>
          <Text style={styles.phone}>{item.phone}</Text>
        </DimPressArea>
      );
    },
    [dispatch, page],
  );

  return (
    <PageContainer
      title="选择买家"
      showBottomLine
      leftItem={{ layout: 'back', onPress: () => navigatorTool.setProps(props).pop() }}
      isShowNetWorkError={Boolean(refusal)}
      againRefresh={load}
      loading={!data && !refusal}
    >
      <View style={styles.search}>
        <SearchInput font={28} placeholderText="搜买家姓名或手机号" changeText={setText} />
      </View>
      <AutoLoadFlatList
        data={shown}
        renderItem={drawBuyer}
        keyExtractor={keyOf}
        getItemLayout={placeOf}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        ListEmptyComponent={<EmptyDataView emptyType={1} />}
      />
    </PageContainer>
  );
}

const keyOf = ({ personId }: ListedBuyer) => String(personId);

/**
 * Shared by the row style and placeOf. The two must agree, or the list would scroll to wrong
 * places and leave gaps.
 */
const rowHeight = bs.setHeight(112).height;
/**
 * Spares the list from measuring rows: the one at index 2 starts at twice the row height. This
 * holds only while nothing stands above the rows or between them.
 */
const placeOf = (_: unknown, index: number) => ({ length: rowHeight, offset: rowHeight * index, index });

const styles = StyleSheet.create({
  search: {
    ...bs.setHeight(112),
    ...bs.rowStartC,
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  list: { flex: 1, backgroundColor: color.background_white_common },
  row: {
    height: rowHeight,
    ...bs.rowSbC,
    ...bs.setMarginHorizontal(32),
    ...bs.setBorderBottomWidth(1.5),
    borderBottomColor: color.border_common,
  },
  name: { flexShrink: 1, ...bs.setFont(34), ...bs.setMarginRight(24), color: color.text_main_color },
  phone: { ...bs.setFont(28), color: color.text_placeholder },
});
