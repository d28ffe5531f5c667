/*
 * Offers the actions that fit the state of the goods. New goods have no `actions` and get the save
 * button alone; goods on sale can be deleted, disabled or saved; disabled ones can be deleted or
 * enabled. The bar keeps no state and only passes presses on to its parent.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { BottomButton } from '@/common/component/button/VRNButton';
import { BottomBar } from '@/common/component/page/BottomBar';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface ProductBarProps {
  /**
   * Turns the main button from saving to enabling and hides the one that disables, so disabled
   * goods can't be saved from here.
   */
  isDisabled: boolean;
  /** Missing for new goods. */
  actions?: { remove: () => void; stop: () => void; start: () => void };
  save: () => void;
}

/** What can be done with the goods on the form. */
export const ProductBar = ({ isDisabled, actions, save }: ProductBarProps) => (
  <BottomBar>
    {actions && (
      <DimPressArea accessibilityRole="button" style={styles.delete} onPress={actions.remove}>
        <Image source={img.deleteRedTrash} style={styles.icon} />
        <Text style={styles.deleteText}>删除货品</Text>
      </DimPressArea>
    )}
    {actions && !isDisabled && (
      <BottomButton
        title="停用货品"
        theme="borderRed"
        borderWidth={2}
        viewStyle={styles.wide}
        style={styles.button}
        onPress={actions.stop}
      />
    )}
    <BottomButton
      title={isDisabled ? '启用货品' : '保存'}
      viewStyle={actions ? styles.wide : styles.only}
      style={styles.button}
      onPress={isDisabled ? actions?.start : save}
    />
  </BottomBar>
);

/**
 * `wide` keeps a gap to the neighbour on its left; `only` stands alone and needs none.
 */
const styles = StyleSheet.create({
  delete: { ...bs.rowCenterC, ...bs.setHeight(88), ...bs.setPaddingRight(8) },
  icon: { ...bs.setSquareImageStyle(36), ...bs.setMarginRight(8) },
  deleteText: { ...bs.setFont(30), color: color.text_red_warning },
  only: { flex: 1 },
  wide: { flex: 1, ...bs.setMarginLeft(16) },
  button: { width: '100%' },
});
