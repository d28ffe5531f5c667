/*
 * Shows whose orders an order list is narrowed to, and opens a sheet to change that. The field
 * keeps no state: `checked` comes from the parent, and both the sheet and the clearing cross
 * answer through `onChange` with a whole new list. A second, simpler field takes the same place
 * while the sub-buyers could not be loaded, and a press on it tries the load again.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { releasePopup, showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { LinkedBuyer } from '@/core/api/buyerApi';
import { NOT_LOADED } from '@/core/figure';
import { SubBuyerSelectView } from './SubBuyerSelectView';

interface SubBuyerFieldProps {
  subBuyers: readonly LinkedBuyer[];
  checked: readonly LinkedBuyer[];
  /**
   * Gets the complete new choice, not a difference. An empty list lifts the restriction, since
   * `filterOrders` lets all buyers through when none is named.
   */
  onChange: (checked: readonly LinkedBuyer[]) => void;
}

/** Whose orders are listed: those of the buyer himself and of who buys for him, or of some of them. */
export function SubBuyerField({ subBuyers, checked, onChange }: SubBuyerFieldProps) {
  // The sheet is built at the moment of the press, so it starts from the `checked` of that moment.
  const open = () =>
    showPopupWithContent(
      <PopupContainer title="选择子买家" autoScroll={false}>
        <SubBuyerSelectView
          data={subBuyers}
          checked={checked}
          changeSubBuyer={(chosen) => {
            // The confirmed choice closes the sheet and then goes to the parent. Leaving the sheet
            // in another way does not reach `onChange`.
            releasePopup();
            onChange(chosen);
          }}
        />
      </PopupContainer>,
    );
  // With A and B checked the text reads "A,B", cut to one line, and the cross is offered; with
  // nobody checked, the prompt and an arrow.
  const hasChoice = checked.length > 0;
  return (
    <DimPressArea accessibilityRole="button" style={styles.field} onPress={open}>
      <Text numberOfLines={1} style={styles.text}>
        {hasChoice ? checked.map(({ buyerName }) => buyerName).join(',') : '选择子买家'}
      </Text>
      {hasChoice ? (
        <DimPressArea
          accessibilityRole="button"
          accessibilityLabel="清除子买家"
          hitSlop={16}
          onPress={() => onChange([])}
        >
          <Image source={img.dateClosePng} style={styles.icon} />
        </DimPressArea>
      ) : (
        <Image source={img.bottomArrowGray} resizeMode="contain" style={styles.icon} />
      )}
    </DimPressArea>
  );
}

/** In its place while nobody knows whether there are any. */
export const MissingSubBuyers = ({ load }: { load: () => void }) => (
  <DimPressArea accessibilityRole="button" style={styles.field} onPress={load}>
    <Text style={styles.missing}>{`子买家${NOT_LOADED}`}</Text>
  </DimPressArea>
);

const styles = StyleSheet.create({
  field: { ...bs.rowStartC, ...bs.setMaxWidth(300), ...bs.setMarginLeft(24), flexShrink: 1, height: '100%' },
  text: { ...bs.setFont(28), flexShrink: 1, color: color.text_normal_black },
  missing: { ...bs.setFont(28), color: color.text_subtitle },
  icon: { ...bs.setSquareImageStyle(32), ...bs.setMarginLeft(8) },
});
