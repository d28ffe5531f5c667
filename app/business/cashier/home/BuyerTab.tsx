/*
 * Draws one buyer's tab: a pressable name and, on the active tab when there are others, a button
 * that removes the buyer. It keeps no state; the parent passes in the buyer, the flags and both
 * handlers. The label is worked out before rendering because its length also picks the font, while
 * the width follows from the number of tabs, the active flag and the voice control.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { BaseBuyerModel } from '../cart/buyerModel';

export interface BuyerTabProps {
  buyer: BaseBuyerModel;
  isActive: boolean;
  /** Temporary buyers are numbered. */
  isNumbered: boolean;
  /** Of all tabs. */
  count: number;
  /** The voice control takes its place beside the tabs. */
  hasVoice: boolean;
  /** The buyer can be changed. */
  hasArrow: boolean;
  onPress: () => void;
  onRemove: () => void;
}

function tabLabelOf(
  { buyerName, buyerId, buyerIndex = 0, mainBuyerName }: BaseBuyerModel,
  isNumbered: boolean,
): string {
  // A main buyer's name takes precedence, so a label with brackets is never numbered.
  if (mainBuyerName) return `${buyerName}(${mainBuyerName})`;
  // The index counts from 0 and the label from 1: index 1 puts a 2 after the name, and a missing
  // index counts as 0 and gives 1.
  return buyerId === 0 && isNumbered ? `${buyerName}${buyerIndex + 1}` : buyerName;
}

const VOICE_WIDTH = 96;
/** Characters of the active tab's large letters. */
const ONE_LINE = 6;

/** In design units. */
function widthOf({ count, isActive, hasVoice }: BuyerTabProps): number {
  const voice = hasVoice ? VOICE_WIDTH : 0;
  // Inactive tabs alone give way to the voice control. Two tabs take 300 + 190 = 490 without it,
  // and about 300 + 103 = 403 with it, as 96 / 1.1 is about 87.
  if (count <= 2) return isActive ? 300 : 190 - voice / 1.1;
  // Three tabs take 284 + 2 × 160 = 604, or with voice about 284 + 2 × 102 = 488.
  return isActive ? 284 : 160 - voice / 1.65;
}

export function BuyerTab(props: BuyerTabProps) {
  const { buyer, isActive, isNumbered, count, hasArrow, onPress, onRemove } = props;
  const label = tabLabelOf(buyer, isNumbered);
  // A single tab has no bin, so the last buyer cannot be removed from here. A label of 6
  // characters keeps the large letters, one of 7 gets the smaller ones.
  return (
    <View style={[styles.tab, bs.setWidth(widthOf(props)), isActive && styles.active]}>
      <DimPressArea accessibilityRole="tab" aria-selected={isActive} style={styles.name} onPress={onPress}>
        <Text
          numberOfLines={2}
          style={[
            styles.text,
            isActive && styles.activeText,
            isActive && label.length > ONE_LINE && styles.longText,
          ]}
        >
          {label}
        </Text>
        {isActive && hasArrow && <Image source={img.iconRightArrowGreen} style={styles.arrow} />}
      </DimPressArea>
      {isActive && count > 1 && (
        <>
          <View style={styles.divider} />
          <DimPressArea
            accessibilityRole="button"
            accessibilityLabel="删除"
            style={styles.remove}
            onPress={onRemove}
          >
            <Image source={img.deleteRedTrash} style={styles.bin} />
          </DimPressArea>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tab: {
    ...bs.setHeight(80),
    ...bs.rowStartStretch,
    ...bs.setBorderWidth(2),
    ...bs.setBorderRadius(8),
    borderColor: '#E1E1E1',
    flexShrink: 0,
  },
  active: { borderColor: color.background_green_common },
  name: { flex: 1, ...bs.rowCenterC, ...bs.setPaddingHorizontal(4) },
  // Four characters fit into the narrowest tab: the number of a temporary buyer then stands alone below.
  text: { ...bs.setFont(22), flexShrink: 1, color: color.text_normal_black, textAlign: 'center' },
  activeText: { ...bs.setFont(30), fontWeight: '700', color: color.text_green },
  // Two lines of the large letters would touch the frame.
  longText: { ...bs.setFont(24), lineHeight: bs.setHeight(34).height },
  arrow: bs.setSquareImageStyle(32),
  divider: {
    ...bs.setWidth(2),
    ...bs.setMarginVertical(16),
    backgroundColor: color.border_common,
  },
  remove: { ...bs.setWidth(64), ...bs.rowCenterC },
  bin: bs.setSquareImageStyle(36),
});
