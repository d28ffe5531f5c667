/*
 * Shows a remark as a pressable row and opens the remark dialog on press. An `itemStyle` of 1
 * gives the tall row, which also counts its pictures and hands over their paths; anything else
 * gives the compact row, whose dialog takes text only. The row keeps no state: the new remark goes
 * to `onChange`, and the row shows it once the owner passes it back in.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { FOLDER_TYPE } from '@/core/enums';
import type { UploadFolder } from '../pictures/uploadPicture';
import { showRemarkModifyDialog } from './showRemarkModifyDialog';

export interface RemarkModalProps {
  /** 1 for the tall row, which has pictures too. */
  itemStyle?: number;
  /**
   * Null and undefined both count as an empty remark, so the row shows its hint.
   */
  batchRemark?: string | null;
  imgs?: readonly string[] | null;
  remarkMaxLength?: number;
  /** The tall row without pictures in its dialog. */
  hideImg?: boolean;
  /** The title of the dialog. */
  title?: string;
  /**
   * Used by the tall row only. The compact row leaves it out, as its dialog has no pictures to
   * upload.
   */
  uploadApi?: UploadFolder;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Gets the trimmed text and, from the tall row, the places of the pictures. */
  onChange?: (remark: string, imgs?: string[]) => void;
}

/** A row that shows a remark and opens its dialog. */
export function RemarkModal({
  itemStyle,
  batchRemark,
  imgs,
  remarkMaxLength = 100,
  hideImg = false,
  title = '备注',
  uploadApi = FOLDER_TYPE.fee,
  style,
  titleStyle,
  onChange,
}: RemarkModalProps) {
  const remark = batchRemark ?? '';

  if (itemStyle !== 1) {
    const open = () =>
      showRemarkModifyDialog({
        title,
        remark,
        remarkMaxLength,
        hideImg: true,
        // The paths are dropped here, so the owner's second argument stays undefined rather than
        // becoming an empty list.
        onChange: (text) => onChange?.(text.trim()),
      });
    return (
      <DimPressArea accessibilityRole="button" style={[styles.compactRow, style]} onPress={open}>
        <Text style={[styles.compactTitle, titleStyle]}>备注</Text>
        <Text numberOfLines={1} style={[styles.compactText, remark !== '' && styles.compactRemark]}>
          {remark || '添加'}
        </Text>
        <Arrow style={styles.compactArrow} />
      </DimPressArea>
    );
  }

  // Each picture adds one mark to the text: "加急" with two pictures reads "加急[图片][图片]". Pictures
  // without text still count as content, so the hint appears only when both are missing.
  const shown = remark + '[图片]'.repeat(imgs?.length ?? 0);
  const open = () =>
    showRemarkModifyDialog({
      title,
      remark,
      imgs,
      remarkMaxLength,
      uploadApi,
      hideImg,
      // The dialog hands over the text as typed, so blanks at the ends go here. With `hideImg` the
      // existing pictures are still given to the dialog, and their paths come back with the text.
      onChange: (text, paths) => onChange?.(text.trim(), paths),
    });
  return (
    <DimPressArea accessibilityRole="button" style={[styles.row, style]} onPress={open}>
      <Text style={[styles.title, titleStyle]}>备注</Text>
      <View style={styles.right}>
        <Text numberOfLines={1} style={[styles.text, shown === '' && styles.hint]}>
          {shown || '请输入备注'}
        </Text>
        <Arrow style={styles.arrow} />
      </View>
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  row: { ...bs.rowSbC, ...bs.setHeight(112), width: '100%' },
  title: { ...bs.setFont(32), ...bs.setWidth(120), color: color.text_main_color },
  right: { flex: 1, ...bs.rowEndC, ...bs.setPaddingLeft(28) },
  text: { flexShrink: 1, ...bs.setFont(32), color: color.text_main_color, textAlign: 'right' },
  hint: { color: color.text_placeholder },
  arrow: { ...bs.setSquareImageStyle(40), ...bs.setMarginLeft(8) },

  compactRow: { ...bs.rowSbC, ...bs.setHeight(98), width: '100%', ...bs.setPaddingHorizontal(24) },
  compactTitle: { ...bs.setFont(28), ...bs.setBold(500), ...bs.setWidth(120), color: '#666666' },
  compactText: {
    flex: 1,
    ...bs.setMaxWidth(527),
    ...bs.setFont(28),
    color: '#666666',
    textAlign: 'right',
  },
  compactRemark: { ...bs.setBold(700), color: '#333333' },
  compactArrow: bs.setSquareImageStyle(36),
});
