import { StyleSheet, Text, View } from 'react-native';
import { SearchButton } from '@/base/common/components/VRNSearch/SearchButton';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { SwitchImage } from '@/common/component/texts/SwitchImage';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { configManager } from '@/login/config/configManager';
import { SaleMethodTabs, type TabKey } from '../SaleMethodTabs';
import type { FillSwitches } from './fillSwitches';

interface PickerHeaderProps {
  isForBatch: boolean;
  /** Missing where there is only one kind of suppliers. */
  tab?: { selected: number; select: (key: TabKey) => void };
  chips: readonly string[];
  condition: string;
  search: (condition: string) => void;
  fill: FillSwitches;
}

/** Above the rows: the search, and what is taken over from the last time. */
export function PickerHeader({ isForBatch, tab, chips, condition, search, fill }: PickerHeaderProps) {
  const button = (
    <SearchButton
      showValue
      data={chips}
      placeholder="搜货主..."
      defaultValue={condition}
      onSearch={search}
      cancel={() => search('')}
      style={styles.search}
    />
  );
  if (!isForBatch) {
    return (
      <View style={styles.header}>
        <View style={styles.bar}>{button}</View>
        <View style={styles.goodsLine}>
          <Switch title="自动添加上次入库货品" isBold value={fill.products} turn={fill.turnProducts} />
        </View>
      </View>
    );
  }
  return (
    <View style={styles.header}>
      <View style={styles.bar}>
        {tab && <SaleMethodTabs selected={tab.selected} onChange={({ key }) => tab.select(key)} />}
        {button}
      </View>
      <View style={styles.switches}>
        {configManager.getLastBatchStock() && fill.products && (
          <Switch title="带上批次库存" value={fill.stocks} turn={fill.turnStocks} />
        )}
        <Switch title="带上批次货品" value={fill.products} turn={fill.turnProducts} />
      </View>
    </View>
  );
}

interface SwitchProps {
  title: string;
  isBold?: boolean;
  value: boolean;
  turn: (isOn: boolean) => void;
}

/** The words turn it as well. */
const Switch = ({ title, isBold = false, value, turn }: SwitchProps) => (
  <View style={[styles.switch, isBold && styles.wide]}>
    <DimPressArea accessible={false} style={styles.words} onPress={() => turn(!value)}>
      <Text style={isBold ? styles.boldTitle : styles.title}>{title}</Text>
    </DimPressArea>
    <SwitchImage accessibilityLabel={title} value={value} valueChange={turn} style={styles.image} />
  </View>
);

const styles = StyleSheet.create({
  header: { backgroundColor: color.background_page_common },
  bar: {
    ...bs.rowSbC,
    ...bs.setHeight(100),
    ...bs.setPaddingHorizontal(32),
    ...bs.setBorderBottomWidth(1.5),
    columnGap: bs.setWidth(24).width,
    borderColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  search: { flex: 1 },
  switches: {
    ...bs.rowEndC,
    ...bs.setHeight(80),
    ...bs.setPaddingHorizontal(32),
    columnGap: bs.setWidth(32).width,
  },
  switch: { ...bs.rowCenterC, alignSelf: 'stretch' },
  wide: { flex: 1, justifyContent: 'space-between' },
  words: { alignSelf: 'stretch', justifyContent: 'center' },
  title: { ...bs.setFont(26), ...bs.setMarginRight(8), color: color.text_subtitle },
  boldTitle: { ...bs.setFont(32), fontWeight: 'bold', color: color.text_main_color },
  image: bs.setRectangleImageStyle(72, 44),
  goodsLine: {
    ...bs.rowSbC,
    ...bs.setHeight(108),
    ...bs.setPaddingHorizontal(32),
    ...bs.setMarginBottom(16),
    backgroundColor: color.background_white_common,
  },
});
