import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface SheetTitleProps {
  /** Leads back to the lines instead of closing the sheet. */
  isBack?: boolean;
  leave: () => void;
  /** There is something to confirm. */
  isReady: boolean;
  confirm: () => void;
}

export function SheetTitle({ isBack = false, leave, isReady, confirm }: SheetTitleProps) {
  return (
    <View style={styles.row}>
      <DimPressArea accessibilityRole="button" style={styles.side} onPress={leave}>
        {isBack && <Image source={img.newNavBackGreen} style={styles.arrow} />}
        <Text style={styles.leave}>{isBack ? '返回' : '取消'}</Text>
      </DimPressArea>
      <Text accessibilityRole="header" style={styles.title}>
        快速开单
      </Text>
      <DimPressArea
        accessibilityRole="button"
        // The second tap of a hasty thumb would confirm the lines that the first one has made of the text.
        clickInterval={600}
        style={[styles.side, styles.atEnd]}
        onPress={confirm}
      >
        <Text style={[styles.confirm, !isReady && styles.notReady]}>确定</Text>
      </DimPressArea>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...bs.rowSbC, ...bs.setHeight(104) },
  side: { ...bs.setWidth(180), height: '100%', ...bs.rowStartC, ...bs.setPaddingHorizontal(32) },
  atEnd: { justifyContent: 'flex-end' },
  arrow: { ...bs.setSquareImageStyle(40), ...bs.setMarginLeft(-10) },
  leave: { ...bs.setFont(32), color: color.text_subtitle },
  title: { ...bs.setFont(36), fontWeight: '700', color: color.text_main_color },
  confirm: { ...bs.setFont(32), fontWeight: '700', color: color.text_green },
  notReady: { color: color.text_gray },
});
