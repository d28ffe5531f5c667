/*
 * Takes the debtors through a chain of steps: keep the delegable ones if asked, sort, filter, and
 * let `DebtorList` show them with the search text. The filter state drives the middle of that
 * chain and is changed either by the filter sheet or, on the old share page, by a menu that only
 * sorts. One flag opens whichever of the two applies, and a change from either closes it again.
 */
import { useCallback, useMemo, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { FilterButton } from '@/common/component/display/FilterButton';
import { useLayer } from '@/common/component/layers/useLayer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { analyticEvent, serviceAnalytics } from '@/core/api/serviceAnalytics';
import type { Maybe } from '@/core/api/types';
import { useCategories } from '../categories/useCategories';
import { BuyerSearchLine } from '../search/BuyerSearchLine';
import { useSearchText } from '../search/useSearchText';
import type { BuyerCategory } from '../state';
import { CreditFilterSheet } from './CreditFilterSheet';
import { CreditListItem } from './CreditListItem';
import {
  type CreditFilter,
  type CreditRow,
  filterRows,
  isFiltering,
  noFilter,
  presetFilter,
  sortRows,
  sumCredit,
} from './creditFilter';
import { DebtorList } from './DebtorList';
import { SortMenu } from './SortMenu';
import type { useCreditBuyers } from './useCreditBuyers';

interface CreditBuyersProps {
  /**
   * Typed by the hook's own result, so a change there shows up here when types are checked.
   */
  buyers: ReturnType<typeof useCreditBuyers>;
  isToday: boolean;
  /** Sorts only, and doesn't filter. */
  isOldSharePage: boolean;
  filterType: Maybe<string>;
  /**
   * Keeps only the delegable debtors in the list, and is passed on to each row too.
   */
  filterDelegable: boolean;
  onItemClick?: (buyer: CreditRow) => void;
  onShare: (buyer: CreditRow) => void;
  onDelegate: (buyer: CreditRow) => void;
}

/**
 * One shared array, so that the sheet doesn't get a new one on each render while the categories
 * are missing.
 */
const noCategories: readonly BuyerCategory[] = [];
const emptyView = () => <EmptyPage />;

/** The debtors, with what finds and sorts them. */
export function CreditBuyers({
  buyers: { rows, refusal, reload },
  isToday,
  isOldSharePage,
  filterType,
  filterDelegable,
  onItemClick,
  onShare,
  onDelegate,
}: CreditBuyersProps) {
  const { categories, refusal: refusedCategories, load: loadCategories } = useCategories();

  const [condition, search] = useSearchText();
  // Worked out on the first render only: a `filterType` that changes later has no effect. The old
  // share page ignores it and starts from `noFilter`.
  const [filter, setFilter] = useState(() => (isOldSharePage ? noFilter : presetFilter(filterType)));
  const [showSortView, setShowSortView] = useState(false);
  const close = () => setShowSortView(false);
  // Replaces the whole filter, so a caller that changes one part must spread the rest, as
  // `SortMenu` does below.
  const change = (changed: CreditFilter) => {
    setFilter(changed);
    close();
  };
  // The sheet is handed to a layer instead of being drawn in the page, and `false` stands for no
  // sheet. The refusal is shown only while there are no categories at all; if some are there, a
  // refused reload leaves them in use.
  useLayer(
    'sheet',
    showSortView && !isOldSharePage && (
      <CreditFilterSheet
        filter={filter}
        categories={categories ?? noCategories}
        missing={
          !categories &&
          refusedCategories && (
            <RefusalNotice refusal={refusedCategories} load={loadCategories} style={styles.missing} />
          )
        }
        onClose={close}
        onChange={change}
      />
    ),
    close,
  );

  const { orderBy } = filter;
  // Sorting has a memo of its own that depends on `orderBy` alone, so picking another category
  // filters again without sorting again. Until the rows have come, both results stay `undefined`,
  // not an empty list.
  const sorted = useMemo(() => {
    const listed = filterDelegable ? rows?.filter(({ delegable }) => delegable) : rows;
    return listed && sortRows(listed, orderBy);
  }, [rows, filterDelegable, orderBy]);
  const filtered = useMemo(() => sorted && filterRows(sorted, filter), [sorted, filter]);

  // Sum and count are both taken from the rows that `DebtorList` passes in, so they belong
  // together: three rows give the sum of three amounts and 共3人. `isToday` changes the wording and
  // the summed field at once; the two must go together.
  const header = useCallback(
    (found: readonly CreditRow[]) => (
      <Text style={styles.total}>
        {isToday && '今日'}赊欠总额：
        <Text style={styles.figure}>{sumCredit(found, isToday ? 'todayCreditAmount' : 'creditAmount')}</Text>
        ，共<Text style={styles.figure}>{found.length}</Text>人赊欠
      </Text>
    ),
    [isToday],
  );
  // Must list every value that the row uses, or rows would go on calling handlers from an earlier
  // render.
  const renderItem = useCallback(
    ({ item }: { item: CreditRow }) => (
      <CreditListItem
        buyer={item}
        filterDelegable={filterDelegable}
        onItemClick={onItemClick}
        onShare={onShare}
        onDelegate={onDelegate}
      />
    ),
    [filterDelegable, onItemClick, onShare, onDelegate],
  );

  return (
    <View style={styles.page}>
      <BuyerSearchLine search={search}>
        {isOldSharePage ? (
          <DimPressArea
            accessibilityRole="button"
            style={styles.sort}
            onPress={() => setShowSortView((isShown) => !isShown)}
          >
            <Image source={img.iconSortGreen} resizeMode="contain" style={styles.sortIcon} />
            <Text style={styles.sortText}>排序</Text>
          </DimPressArea>
        ) : (
          <FilterButton
            active={!isFiltering(filter)}
            onPress={() => {
              // Counts each opening of the sheet, whether or not a filter is then confirmed.
              serviceAnalytics(analyticEvent.CustomCreditFilter);
              setShowSortView(true);
            }}
          />
        )}
      </BuyerSearchLine>
      <View style={styles.body}>
        <DebtorList
          rows={filtered}
          text={condition}
          filter={filter}
          refusal={refusal}
          reload={reload}
          header={header}
          renderItem={renderItem}
          emptyView={emptyView}
        />
        {showSortView && isOldSharePage && (
          <SortMenu
            orderBy={orderBy}
            onChange={(chosen) => change({ ...filter, orderBy: chosen })}
            onClose={close}
          />
        )}
      </View>
    </View>
  );
}

/**
 * `body` fills what the search line leaves free, and it holds the sort menu as well as the list.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  missing: { ...bs.setPaddingVertical(16), backgroundColor: color.background_white_common },
  sort: { ...bs.rowCenterC, ...bs.setWidth(160), ...bs.setHeight(80) },
  sortIcon: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(8) },
  sortText: { ...bs.setFont(28), color: color.text_green },
  body: { flex: 1 },
  total: {
    ...bs.setFont(28),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(20),
    color: color.text_subtitle,
  },
  figure: { fontWeight: '500', color: color.text_importantAmount },
});
