/*
 * Draws one line of the buyer picker, for a main buyer or for a sub-buyer, with everything it
 * shows taken from `row`. A press on the line reports the buyer; a press on the toggle reports the
 * row's key, and `FoundRows` then opens or closes that buyer and passes new rows down. The row
 * itself holds no open state, so it can be reused for another buyer.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { useRowGuard } from '@/common/component/press/useRowGuard';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { ChosenBuyer } from '../actions/handOverBuyer';
import type { PickerRow } from './pickerRows';

interface BuyerSelectItemProps {
  row: PickerRow;
  onClickBuyerItem: (buyer: ChosenBuyer) => void;
  /**
   * Gets the key that `FoundRows` keeps in its set of opened buyers, not the buyer.
   */
  onToggle: (key: string) => void;
}

/** All lines are equally high, so that a list of thousands knows where each one lies. */
export const pickerRowHeight = bs.setHeight(108).height;

/** A buyer, with the toggle of his sub-buyers, or one of these. */
export function BuyerSelectItem({ row, onClickBuyerItem, onToggle }: BuyerSelectItemProps) {
  // `isOpen` has three values: true and false for a buyer with sub-buyers, undefined where there
  // is nothing to open. That is why the toggle below is tied to `!== undefined`; a plain truth
  // test would hide it on closed buyers.
  const { key, buyer, isOpen } = row;
  // `FoundRows` keys its rows by place, so a mounted line may get another buyer after a search.
  // The guard is given the key of the row, which tells whom the line stands for now.
  const guard = useRowGuard(key);
  // Sub-buyers carry the name of their main buyer. The test is against undefined because that name
  // may be an empty text, which still marks a sub-buyer.
  const isSubBuyer = buyer.mainBuyerName !== undefined;
  return (
    <DimPressArea
      {...guard}
      accessibilityRole="button"
      testID={isSubBuyer ? 'sub-buyer' : 'buyer'}
      style={[styles.row, isSubBuyer && styles.subRow]}
      onPress={() => onClickBuyerItem(buyer)}
    >
      <View style={[styles.content, !isSubBuyer && styles.main, row.isFirst === false && styles.lineAbove]}>
        <Text numberOfLines={2} ellipsizeMode="tail" style={styles.name}>
          {buyer.name}
        </Text>
        {isOpen !== undefined && (
          <DimPressArea
            accessibilityRole="button"
            aria-expanded={isOpen}
            style={styles.toggle}
            onPress={() => onToggle(key)}
          >
            <Image
              source={isOpen ? img.topTriangleGray : img.bottomTriangleGray}
              resizeMode="contain"
              style={styles.triangle}
            />
            <Text style={styles.toggleText}>{isOpen ? '收起' : '展开'}</Text>
          </DimPressArea>
        )}
        <View style={styles.space} />
        <Text style={styles.choose}>选择</Text>
      </View>
    </DimPressArea>
  );
}

/**
 * The fixed height is also what `FoundRows` computes with: row 10 is taken to begin at 10 times
 * `pickerRowHeight`. The separating lines belong to the content inside the row and add nothing to
 * it; a row that grew with its text would make the list scroll to wrong places.
 */
const styles = StyleSheet.create({
  row: {
    height: pickerRowHeight,
    ...bs.setPaddingLeft(24),
    backgroundColor: color.background_white_common,
  },
  subRow: { ...bs.setPaddingLeft(48), backgroundColor: color.background_gray },
  content: { flex: 1, ...bs.rowStartC, ...bs.setPaddingRight(24) },
  main: { ...bs.setBorderBottomWidth(1.5), borderColor: color.border_common },
  lineAbove: { ...bs.setBorderTopWidth(1.5), borderColor: color.border_common },
  name: { flexShrink: 1, ...bs.setFont(32), fontWeight: '500', color: color.text_main_color },
  toggle: { ...bs.setWidth(185), flexShrink: 0, height: '100%', ...bs.rowStartC, ...bs.setPaddingLeft(20) },
  triangle: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(4) },
  toggleText: { ...bs.setFont(28), color: color.text_subtitle },
  space: { flex: 1 },
  choose: { flexShrink: 0, ...bs.setFont(30), ...bs.setMarginLeft(16), color: color.text_green },
});
