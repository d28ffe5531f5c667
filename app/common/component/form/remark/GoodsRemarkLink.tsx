/*
 * Shows the remark of one goods as a single line and opens a dialog to change it. It keeps no text
 * of its own: the dialog starts from `remark`, and the answer goes to the owner through
 * `onChange`.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { isPad } from '@/platform/flags';
import { showRemarkModifyDialog } from './showRemarkModifyDialog';

/**
 * The dialog gets this as its limit; nothing here shortens a longer remark.
 */
export const LONGEST_GOODS_REMARK = 200;

interface GoodsRemarkLinkProps {
  remark: string;
  onChange: (remark: string) => void;
}

/** The remark of one goods, over the number keyboard that its figures are typed with. */
export function GoodsRemarkLink({ remark, onChange }: GoodsRemarkLinkProps) {
  const open = () =>
    showRemarkModifyDialog({
      title: '单品备注',
      remark,
      hideImg: true,
      remarkMaxLength: LONGEST_GOODS_REMARK,
      // A remark of spaces alone becomes empty, and the link then shows its title instead of a
      // blank.
      onChange: (text) => onChange(text.trim()),
    });
  return (
    <DimPressArea accessibilityRole="button" accessibilityLabel="单品备注" style={styles.link} onPress={open}>
      <Image source={img.iconModifyLine} style={styles.icon} />
      <Text numberOfLines={1} style={styles.text}>
        {remark || '单品备注'}
      </Text>
    </DimPressArea>
  );
}

/**
 * The automatic margin pushes the link to the far end of its row, and the greatest width cuts a
 * long remark short.
 */
const styles = StyleSheet.create({
  link: {
    ...bs.rowStartC,
    height: '100%',
    marginLeft: 'auto',
    ...bs.setPaddingLeft(24),
    ...bs.setPaddingRight(32),
  },
  icon: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(8) },
  text: { ...bs.setFont(28), ...bs.setMaxWidth(isPad ? 120 : 240), color: color.text_auxiliary },
});
