import { StyleSheet, View } from 'react-native';
import { KeyboardInputText } from '@/base/common/components/VRNKeyboard2.0/KeyboardInputText';
import { EDIT_STOCK_TYPE } from '@/common/component/business/goodsEntry/GoodsInputHeader';
import { CELL_GAP, CELL_HEIGHT, NumberCell } from '@/common/component/business/goodsEntry/NumberCell';
import { bs } from '@/common/style/bs';
import type { StockInputItem } from './stockInputs';

export const levelOf = (index: number) => `touchLevel-${index}`;

const LONGEST_VALUE = 7;

interface CountCellsProps {
  cells: readonly StockInputItem[];
  selected: number;
  select: (index: number) => void;
  type: (index: number, value: string) => void;
}

/** The figures, two in a row. Behind each stands the field that the keyboard types into. */
export const CountCells = ({ cells, selected, select, type }: CountCellsProps) => (
  <View style={styles.grid}>
    {cells.map(({ key, desc, unit, value }, index) => (
      <View key={key} style={styles.cell}>
        <NumberCell
          name={String(key)}
          desc={`${desc}(${unit})`}
          value={String(value || 0)}
          unit=""
          isSelected={index === selected}
          isInput
          onPress={() => select(index)}
        />
        <View style={styles.hidden} aria-hidden importantForAccessibility="no-hide-descendants">
          <KeyboardInputText
            keyboradTag={EDIT_STOCK_TYPE}
            touchLevel={levelOf(index)}
            maxLength={LONGEST_VALUE}
            defaultFocus
            hideCursor
            defaultValue={value}
            onValueChange={(text) => type(index, text)}
          />
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingTop(16),
    gap: bs.setWidth(CELL_GAP).width,
  },
  // The third one has a row of its own.
  cell: { flexGrow: 1, flexBasis: '45%', ...bs.setHeight(CELL_HEIGHT) },
  hidden: { width: 0, height: 0, overflow: 'hidden' },
});
