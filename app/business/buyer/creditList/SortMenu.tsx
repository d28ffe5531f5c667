import { StyleSheet, Text } from 'react-native';
import { useBackKey } from '@/common/component/layers/useBackKey';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { MaskPressArea } from '@/common/component/press/MaskPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { type OrderBy, sorts } from './creditFilter';

interface SortMenuProps {
  orderBy: OrderBy;
  onChange: (orderBy: OrderBy) => void;
  onClose: () => void;
}

/** Lies over the list, for those who sort but don't filter. */
export function SortMenu({ orderBy, onChange, onClose }: SortMenuProps) {
  useBackKey(onClose);
  return (
    <MaskPressArea testID="sort-mask" style={styles.mask} onPress={onClose}>
      {sorts.slice(0, 3).map(({ value, label }) => (
        <DimPressArea
          key={value}
          accessibilityRole="radio"
          aria-checked={value === orderBy}
          style={[styles.row, value === orderBy && styles.chosen]}
          onPress={() => onChange(value)}
        >
          <Text style={styles.label}>{label}</Text>
        </DimPressArea>
      ))}
    </MaskPressArea>
  );
}

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  row: {
    ...bs.setHeight(96),
    ...bs.setPaddingHorizontal(32),
    ...bs.setBorderBottomWidth(1.5),
    justifyContent: 'center',
    backgroundColor: color.background_white_common,
    borderBottomColor: color.border_common,
  },
  chosen: { backgroundColor: color.background_gray },
  label: { ...bs.setFont(30), color: color.text_normal_black },
});
