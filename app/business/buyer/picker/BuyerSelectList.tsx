/*
 * Brings together the stall's buyers, its categories and the search text, and gives the resulting
 * list to `FoundRows`. The buyers are loaded once and narrowed by the category here; the typed
 * text is passed on and applied there. The chosen category lives in the store, where `AddBuyer`
 * reads it for a new buyer, while the text is local. Buyers and categories load apart from each
 * other, so a refusal of one does not hide the other.
 */
import { useCallback, useDeferredValue, useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { BLUR_TEXT_INPUT, CashSearchBar } from '@/business/cashier/grid/CashSearchBar';
import { recommendedKeys } from '@/business/cashier/grid/recommendedKeys';
import { useLoadSign } from '@/common/component/loading.screen/useLoadSign';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { useLoad } from '@/core/useLoad';
import { deviceEvents } from '@/platform/deviceEvents';
import { BuyerCategoryAction } from '../actions/BuyerCategoryAction';
import type { AskingPage, ChosenBuyer } from '../actions/handOverBuyer';
import { useCategories } from '../categories/useCategories';
import { BUYER_CATE_DELETE } from '../categoryEvents';
import type { BuyerCategory } from '../state';
import { CategoryColumn } from './CategoryColumn';
import { FoundRows } from './FoundRows';
import { ALL_CATEGORIES, createEntries, filterByCategory, WITHOUT_CATEGORY } from './pickerRows';

interface BuyerSelectListProps {
  navigation: PageNavigation;
  /** Who asks: a credit slip needs a real buyer. */
  action: AskingPage['tag'];
  selectBuyer: (buyer: ChosenBuyer) => void;
}

/** All buyers of the stall. */
function useBuyers(navigation: PageNavigation) {
  // A reply goes through `createEntries` once and is then searched many times, hence the memo
  // below on `data`.
  const loaded = useLoad(() => apiService.fetchBuyerListWithAlias());
  const { data, refusal, reload } = useLoadSign(navigation, loaded);
  const entries = useMemo(() => createEntries(data?.pageList ?? []), [data]);
  // A refusal is reported only while there are no buyers at all. If a later reload is refused
  // while `data` is still held, the list stays without a notice.
  return { entries, refusal: data ? undefined : refusal, isLoaded: data !== undefined, reload };
}

/** The entry of the category column. The store keeps it: a buyer who is created now begins with this category. */
function useChosenCategory() {
  const dispatch = useAppDispatch();
  // Undefined after a clear, which stands for all buyers.
  const chosen = useAppSelector(({ buyerList }) => buyerList.selectCate?.categoryId);
  // Before the first picture: the column must not show what was chosen the last time.
  useLayoutEffect(() => {
    dispatch(BuyerCategoryAction.setCategory({ type: 'clear' }));
  }, [dispatch]);
  // Without this, the list would go on filtering by a category that no longer exists in the
  // column. The deletion of another category leaves the choice alone.
  useDeviceEvent(BUYER_CATE_DELETE, ({ id }) => {
    if (id === chosen) dispatch(BuyerCategoryAction.setCategory({ type: 'clear' }));
  });
  const choose = useCallback(
    ({ id, categoryName }: BuyerCategory) =>
      void dispatch(
        BuyerCategoryAction.setCategory({ type: 'select', data: { categoryId: id, categoryName } }),
      ),
    [dispatch],
  );
  // `??` and not `||`: an id of 0 is a real choice, that of the buyers without a category, and
  // must not turn into all.
  return [chosen ?? ALL_CATEGORIES, choose] as const;
}

/**
 * One array for all renders. A literal as the default would be new each time, so the memoized
 * column would draw anew and the comparison that detects missing categories would fail.
 */
const noCategories: readonly BuyerCategory[] = [];

/**
 * Takes the focus from the search field. As a responder handler it must return false: true would
 * claim the touch for the surrounding view, and the rows would get no press. The keyboard listener
 * ignores the result.
 */
const releaseSearch = () => {
  deviceEvents.emit(BLUR_TEXT_INPUT);
  return false;
};

/** The stall's buyers, found by what is typed and by category. */
export function BuyerSelectList({ navigation, action, selectBuyer }: BuyerSelectListProps) {
  const { entries, refusal, isLoaded, reload } = useBuyers(navigation);
  const [activeId, chooseCategory] = useChosenCategory();
  const { categories = noCategories, refusal: refusedCategories, load: loadCategories } = useCategories();
  const [condition, setCondition] = useState('');
  // The field follows `condition` at once, while the rows get a value that may lag behind. With
  // thousands of buyers, typing thus goes before drawing the results.
  const searched = useDeferredValue(condition);

  // Closing the keyboard by the system's own means leaves the field focused, so the blur is sent
  // from here. The listener is removed on unmount.
  useEffect(() => {
    const hidden = Keyboard.addListener('keyboardDidHide', releaseSearch);
    return () => hidden.remove();
  }, []);

  const ofCategory = useMemo(() => filterByCategory(entries, activeId), [entries, activeId]);
  // Built from the names of the chosen category and not from what was found, so the offered keys
  // do not change with each typed letter.
  const keys = useMemo(() => recommendedKeys(ofCategory.map(({ row }) => row.buyer.name)), [ofCategory]);
  // The temporary buyer belongs to no category, so he is listed under all and under none, but not
  // under a real category such as 3.
  const hasTemporaryBuyer =
    action !== 'HistoryEnterContent' && (activeId === ALL_CATEGORIES || activeId === WITHOUT_CATEGORY);
  // An empty list from the stall is a different array from `noCategories`, so a stall that has
  // none is not taken for a failed load.
  const missesCategories = categories === noCategories && refusedCategories !== undefined;
  // Without categories and without a refusal the column is left out, also during the first load,
  // and the keys of the search bar get the wider setting, 88 instead of 74.
  const hasCategories = categories.length > 0 || missesCategories;
  return (
    <View style={styles.body}>
      {hasCategories && (
        <CategoryColumn
          categories={categories}
          activeId={activeId}
          onChoose={chooseCategory}
          onRefresh={reload}
          loadMissing={missesCategories ? loadCategories : undefined}
        />
      )}
      <View style={styles.buyers}>
        <CashSearchBar
          defaultValue={condition}
          placeholder="搜买家..."
          maxLength={24}
          data={keys}
          keyWordTop={112}
          keyWordWidth={hasCategories ? 74 : 88}
          onSearch={setCondition}
          cancel={() => setCondition('')}
        />
        <View style={styles.list} onStartShouldSetResponderCapture={releaseSearch}>
          <FoundRows
            entries={ofCategory}
            category={activeId}
            searched={searched}
            hasTemporaryBuyer={hasTemporaryBuyer}
            isLoaded={isLoaded}
            refusal={refusal}
            reload={reload}
            selectBuyer={selectBuyer}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, flexDirection: 'row', backgroundColor: color.background_white_common },
  buyers: { flex: 1, minWidth: 0 },
  list: { flex: 1 },
});
