import { useState } from 'react';
import { Image, Keyboard, StyleSheet, Text, View } from 'react-native';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { requestStockBatchListData } from '@/business/stock/requests';
import { AutoListView } from '@/common/component/listView/AutoListView';
import type { LoadPage } from '@/common/component/listView/PagedRows';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { releasePopup, showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { Id } from '@/core/api/types';
import { num } from '@/core/num';
import { isSameKey } from '@/login/config/roleGroup';

const NO_BATCH = '商行支出，不关联批次';

interface BatchChoice {
  /** None for an expense of the stall itself. */
  id?: Id;
  label: string;
}

const loadBatches =
  (supplierName: string): LoadPage<BatchChoice> =>
  async (pageNo, refuse, pageSize) => {
    const result = await requestStockBatchListData({ supplierName, pageNo, pageSize });
    if (result.code !== 200) {
      refuse(result);
      return [];
    }
    const batches = (result.data?.pageList ?? []).map((batch) => ({
      id: batch.id,
      label: `${batch.supplierName ?? ''} ${batch.carNo ? num.fillAtLeast4Number(batch.carNo) : ''}`,
    }));
    return pageNo === 1 ? [{ label: NO_BATCH }, ...batches] : batches;
  };

interface BatchListProps {
  value?: Id;
  onChoose: (batch: BatchChoice) => void;
}

function BatchList({ value, onChoose }: BatchListProps) {
  const [supplierName, setSupplierName] = useState('');
  return (
    <View style={styles.list}>
      <SearchHeader placeholderText="搜货主…" onValueChange={setSupplierName} />
      <AutoListView
        key={supplierName}
        netWork={loadBatches(supplierName)}
        keyExtractor={({ id }) => String(id)}
        keyboardShouldPersistTaps="handled"
        renderItem={(batch) => {
          const isChosen = batch.id === undefined ? value === undefined : isSameKey(batch.id, value);
          return (
            <DimPressArea
              accessibilityRole="radio"
              aria-checked={isChosen}
              style={styles.choice}
              onPress={() => onChoose(batch)}
            >
              <Text
                numberOfLines={1}
                style={[styles.label, batch.id === undefined && styles.bold, isChosen && styles.chosen]}
              >
                {batch.label}
              </Text>
              {isChosen && <Image source={img.greenConfirmImg} resizeMode="contain" style={styles.tick} />}
            </DimPressArea>
          );
        }}
      />
    </View>
  );
}

interface RelateBatchPickerProps {
  defaultDesc: string;
  value?: Id;
  onValueChange: (id: Id | undefined, label: string) => void;
}

/** Links an expense to the batch that it was made for. */
export function RelateBatchPicker({ defaultDesc, value, onValueChange }: RelateBatchPickerProps) {
  const choose = ({ id, label }: BatchChoice) => {
    releasePopup();
    onValueChange(id, label);
  };
  const open = () => {
    Keyboard.dismiss();
    showPopupWithContent(
      <PopupContainer title="关联批次" autoScroll={false}>
        <BatchList value={value} onChoose={choose} />
      </PopupContainer>,
    );
  };
  return (
    <DimPressArea accessibilityRole="button" style={styles.row} onPress={open}>
      <Text style={styles.title}>关联批次</Text>
      <Text numberOfLines={1} style={styles.value}>
        {defaultDesc || NO_BATCH}
      </Text>
      <Arrow style={styles.arrow} />
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  row: {
    ...bs.rowStartC,
    ...bs.setHeight(112),
    borderBottomWidth: 1,
    borderBottomColor: color.border_common,
  },
  title: { ...bs.setFont(32), flexShrink: 0, color: color.text_main_color },
  value: {
    ...bs.setFont(32),
    flex: 1,
    ...bs.setMarginLeft(28),
    textAlign: 'right',
    color: color.text_main_color,
  },
  arrow: { ...bs.setSquareImageStyle(40), ...bs.setMarginLeft(8) },
  list: bs.setHeight(1082),
  choice: {
    ...bs.rowSbC,
    ...bs.setHeight(112),
    ...bs.setPaddingHorizontal(32),
    borderBottomWidth: 1,
    borderBottomColor: color.border_common,
  },
  label: { ...bs.setFont(32), flexShrink: 1, color: color.text_main_color },
  bold: { fontWeight: '700' },
  chosen: { color: color.text_green },
  tick: { ...bs.setSquareImageStyle(40), ...bs.setMarginLeft(16) },
});
