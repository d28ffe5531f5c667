import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { FixedTable } from '@/common/component/table/FixedTable';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { StallSaleMethod } from '@/core/enums';
import { isDisabled } from '@/core/goodsState';
import type { ApiFailure } from '@/core/http/ApiResult';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { useSteady } from '@/core/useSteady';
import type { StockInGoodsItem } from '../models';
import { findRepeated, sortRows, takeRows } from '../stockIn/stockInRows';
import { createGoodsColumns, type GoodsTotals, TotalsContext } from './goodsColumns';

export interface GoodsSectionProps extends GoodsTotals {
  /** Which form the goods are entered on. */
  tag: 'SaleBatchAdd' | 'SaleGoodAdd';
  data: readonly StockInGoodsItem[];
  stallSaleMethod: StallSaleMethod;
  showsCosts: boolean;
  /** Stands below an empty table. */
  hint: string;
  /** Why the goods that were to fill it haven't come, and another try. */
  refusal?: ApiFailure;
  load?: () => void;
  /** 添加货品 looks as if it can't be pressed. */
  isPale?: boolean;
  onAddGoodsClick: () => void;
  /** Gets the goods once one has gone, or another page has changed or sorted them. */
  refreshPageGoodsList: (rows: readonly StockInGoodsItem[]) => void;
  /** Gets what another page has made of the goods when the login ends there. */
  keep: (rows: readonly StockInGoodsItem[]) => void;
}

const none: ReadonlySet<StockInGoodsItem> = new Set();

/** The goods of a stock-in with their figures, and the ways to add, sort, change and delete them. */
export function GoodsSection({
  tag,
  data,
  stallSaleMethod,
  showsCosts,
  hint,
  refusal,
  load,
  isPale = false,
  onAddGoodsClick,
  refreshPageGoodsList,
  keep,
  ...totals
}: GoodsSectionProps) {
  const navigation = useNavigation<PageNavigation>();
  const hasOwnSuppliers = tag === 'SaleGoodAdd';
  const repeated = useMemo(
    () => (hasOwnSuppliers ? findRepeated(data, showsCosts) : none),
    [data, hasOwnSuppliers, showsCosts],
  );

  const takeFigures = useSteady((rows: readonly StockInGoodsItem[]) => refreshPageGoodsList(takeRows(rows)));
  const takeOrder = useSteady((order: readonly number[]) => refreshPageGoodsList(sortRows(data, order)));

  const open = useSteady((row: StockInGoodsItem, index: number) => {
    if (isDisabled(row)) Toast.show(`${row.productName}已停用，无法修改`);
    else {
      navigatorTool.setProps({ navigation }).push('GoodsPutStock', {
        transitionType: 'forVertical',
        navMode: true,
        goodsList: data,
        index,
        stallSaleMethod,
        hasOwnSuppliers,
        onEntered: takeFigures,
        onInterrupted: keep,
      });
    }
  });
  const remove = useSteady((row: StockInGoodsItem) => {
    if (row.stockModifyFlag) Toast.show(`${row.productName}库存已变更，无法删除`);
    else refreshPageGoodsList(data.filter((one) => one !== row));
  });
  const columns = useMemo(
    () =>
      createGoodsColumns({ showsCosts, showsSuppliers: hasOwnSuppliers, onPress: open, onDelete: remove }),
    [showsCosts, hasOwnSuppliers, open, remove],
  );

  const isSortable = data.length > 1;
  const sort = () => {
    if (!isSortable) Toast.show('两个及以上货品才能排序');
    else navigatorTool.setProps({ navigation }).push('SortGoodsAndBatch', { tag, data, onSorted: takeOrder });
  };

  const { sumNumber, sumWeight, sumCost } = totals;
  const shownTotals = useMemo(() => ({ sumNumber, sumWeight, sumCost }), [sumNumber, sumWeight, sumCost]);
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text style={styles.title}>入库单</Text>
        <DimPressArea accessibilityRole="button" style={[styles.button, styles.outlined]} onPress={sort}>
          <Text style={[styles.sort, !isSortable && styles.paleText]}>排序</Text>
        </DimPressArea>
        <DimPressArea
          accessibilityRole="button"
          style={[styles.button, styles.add, isPale && styles.pale]}
          onPress={onAddGoodsClick}
        >
          <Image source={img.addWhite} style={styles.plus} />
          <Text style={styles.addText}>添加货品</Text>
        </DimPressArea>
      </View>
      {repeated.size > 0 && <Text style={styles.tip}>重复项目已经被标注，请处理后再提交入库</Text>}
      <TotalsContext value={shownTotals}>
        <FixedTable
          columns={columns}
          data={data}
          leftFixed={showsCosts}
          rowHeight={hasOwnSuppliers ? 168 : 140}
          hideFooter={data.length === 0}
          onRowPress={open}
          rowStyle={(row) => repeated.has(row) && styles.repeated}
        />
      </TotalsContext>
      {data.length === 0 &&
        (refusal && load ? (
          <View style={styles.refusalArea}>
            <RefusalNotice refusal={refusal} load={load} style={styles.refusal} />
          </View>
        ) : (
          <Text style={styles.hint}>{hint}</Text>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { ...bs.setMarginTop(16), backgroundColor: color.background_white_common },
  head: { ...bs.rowStartC, ...bs.setHeight(112), ...bs.setPaddingHorizontal(32), gap: 8 },
  title: { flex: 1, ...bs.setFont(32), fontWeight: 'bold', color: color.text_main_color },
  button: {
    ...bs.rowStartC,
    ...bs.setHeight(64),
    ...bs.setPaddingHorizontal(24),
    ...bs.setBorderRadius(8),
  },
  outlined: { ...bs.setBorderWidth(2), borderColor: color.border_common },
  sort: { ...bs.setFont(28), color: color.text_main_color },
  paleText: { color: color.text_gray },
  add: { backgroundColor: color.background_green_common },
  pale: { backgroundColor: color.text_gray },
  plus: { ...bs.setSquareImageStyle(28), ...bs.setMarginRight(8) },
  addText: { ...bs.setFont(28), fontWeight: 'bold', color: color.text_white },
  tip: {
    ...bs.setFont(26),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    backgroundColor: color.tipTextAreaBackgroudOrange,
    color: color.tipTextOrangeColor,
  },
  repeated: { backgroundColor: color.background_refound },
  hint: { ...bs.setFont(28), ...bs.setPadding(64), color: color.text_placeholder, textAlign: 'center' },
  refusalArea: bs.setHeight(280),
  refusal: { backgroundColor: 'transparent' },
});
