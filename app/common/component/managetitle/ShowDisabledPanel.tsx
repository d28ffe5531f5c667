import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';
import { sz } from '@/common/style/sz';
import { isiOS } from '@/platform/flags';
import { MaskPressArea } from '../press/MaskPressArea';
import { PressBarrier } from '../press/PressBarrier';
import { SwitchImage } from '../texts/SwitchImage';

interface ShowDisabledPanelProps {
  title: string;
  note: string;
  value: boolean;
  onChange: (value: boolean) => void;
  onClose: () => void;
}

/** The switch under the page's header. A tap anywhere else, or the back key, closes it. */
export function ShowDisabledPanel({ title, note, value, onChange, onClose }: ShowDisabledPanelProps) {
  return (
    <MaskPressArea style={styles.screen} onPress={onClose}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.note}>{note}</Text>
        </View>
        <PressBarrier>
          <SwitchImage
            value={value}
            accessibilityLabel={title}
            style={styles.switch}
            valueChange={onChange}
          />
        </PressBarrier>
      </View>
      <View style={styles.mask} />
    </MaskPressArea>
  );
}

const headerHeight = isiOS ? 45 * sz.unitHeight + 20 : 95 * sz.unitHeight;

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    paddingTop: safeArea.top + headerHeight + 2,
  },
  row: {
    ...bs.setHeight(112),
    ...bs.rowSbC,
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  texts: { flex: 1, ...bs.setMarginRight(24) },
  title: { ...bs.setFont(32), color: '#3D3D3D' },
  note: { ...bs.setFont(24), ...bs.setMarginTop(4), color: '#999999' },
  switch: bs.setRectangleImageStyle(80, 48),
  mask: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
