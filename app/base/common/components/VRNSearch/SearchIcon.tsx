import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';

interface SearchIconProps {
  source: ImageSourcePropType;
  /** The icon is the only one at its side of the header. */
  singleSearch?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** A search button of a header. */
export function SearchIcon({ source, singleSearch = true, style, onPress }: SearchIconProps) {
  return (
    <DimPressArea
      accessibilityRole="search"
      accessibilityLabel="搜索"
      hitSlop={hitSlop}
      style={[singleSearch ? styles.single : styles.tight, style]}
      onPress={onPress}
    >
      <Image source={source} style={styles.image} />
    </DimPressArea>
  );
}

// The header has room above and below an icon, but none beside it.
const hitSlop = { top: 10, bottom: 10 };

const styles = StyleSheet.create({
  single: bs.setPaddingHorizontal(15),
  tight: bs.setPaddingHorizontal(5),
  image: bs.setSquareImageStyle(48),
});
