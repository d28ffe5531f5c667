/*
 * Draws the bar for deleting, disabling or enabling, and copying goods. The caller steers it by
 * leaving callbacks out: a button shows only if its callback is there. It holds no state and asks
 * nothing itself, so any confirmation belongs to the callbacks.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { BottomButton } from '@/common/component/button/VRNButton';
import { BottomBar } from '@/common/component/page/BottomBar';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface GoodsBarProps {
  /**
   * Picks the word and colour of the switch, not its effect: true shows 启用 in green, false 停用 in
   * red. The caller must pass the onSwitch that fits.
   */
  isDisabled: boolean;
  // Without the right to it, an action is missing.
  onDelete?: () => void;
  onSwitch?: () => void;
  onCopy?: () => void;
}

/** What can be done with goods as a whole. */
export function GoodsBar({ isDisabled, onDelete, onSwitch, onCopy }: GoodsBarProps) {
  // Without a single action the bar itself goes, so no empty strip is left at the bottom.
  if (!onDelete && !onSwitch && !onCopy) return null;
  return (
    <BottomBar>
      {onDelete && (
        <DimPressArea accessibilityRole="button" style={styles.delete} onPress={onDelete}>
          <Image source={img.deleteRedTrash} style={styles.icon} />
          <Text style={styles.deleteText}>删除</Text>
        </DimPressArea>
      )}
      {onSwitch && (
        <BottomButton
          title={isDisabled ? '启用' : '停用'}
          theme={isDisabled ? 'borderGreen' : 'borderRed'}
          borderWidth={2}
          viewStyle={styles.wide}
          style={styles.button}
          onPress={onSwitch}
        />
      )}
      {onCopy && <BottomButton title="复制" viewStyle={styles.wide} style={styles.button} onPress={onCopy} />}
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  delete: { ...bs.rowCenterC, ...bs.setHeight(88), ...bs.setPaddingHorizontal(24) },
  icon: { ...bs.setSquareImageStyle(36), ...bs.setMarginRight(8) },
  deleteText: { ...bs.setFont(32), color: color.text_red_warning },
  wide: { flex: 1, ...bs.setMarginLeft(16) },
  button: { width: '100%' },
});
