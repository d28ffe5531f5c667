/*
 * Offers two ways into one keyword overlay: an icon, or a box that shows the current keyword. A
 * press hands the search options and `onSearch` to `showSearchModal`. The keyword itself belongs
 * to the owner, who passes it in as `defaultValue` and drops it in `cancel`.
 */
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { createSearchOverlay, type SearchOverlayOptions } from './createSearchOverlay';
import { SearchIcon } from './SearchIcon';

/**
 * Created once, when the module loads, so every `SearchButton` shares this overlay with callers
 * that import `showSearchModal` directly.
 */
export const { showSearchModal, hiddenSearchNameList } = createSearchOverlay();

export interface SearchButtonProps extends SearchOverlayOptions {
  /**
   * Handed to the overlay along with the options at each press, so the overlay gets the callback
   * of the latest render.
   */
  onSearch?: (keyword: string) => void;
  /** A box with the current keyword instead of an icon. */
  showValue?: boolean;
  /** The current keyword. */
  defaultValue?: string;
  /** Forgets the current keyword. */
  cancel?: () => void;
  /** The icon is the only one at its side of the header. */
  singleSearch?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Opens the keyword overlay, from a header or from a box above a list. */
export function SearchButton({
  data,
  placeholder = '',
  extra,
  onSearch,
  showValue = false,
  defaultValue,
  cancel,
  singleSearch,
  style,
}: SearchButtonProps) {
  const open = () => showSearchModal({ data, placeholder, extra }, onSearch);
  // The icon form shows no keyword, so `defaultValue` and `cancel` have no effect in it.
  if (!showValue) {
    return <SearchIcon source={img.searchGary} singleSearch={singleSearch} style={style} onPress={open} />;
  }
  // The clear area lies inside the box but has an `onPress` of its own, which calls `cancel` and
  // doesn't open the overlay itself. It is drawn only while there is a keyword.
  return (
    <DimPressArea accessibilityRole="search" accessibilityLabel="搜索" style={style} onPress={open}>
      <View style={styles.box}>
        <Image source={img.searchGary} style={styles.image} />
        <Text numberOfLines={1} style={[styles.text, !defaultValue && styles.placeholder]}>
          {defaultValue || placeholder}
        </Text>
        {defaultValue ? (
          <DimPressArea
            accessibilityRole="button"
            accessibilityLabel="清空"
            style={styles.clear}
            onPress={() => cancel?.()}
          >
            <Image source={img.inputClear} style={styles.clearImage} />
          </DimPressArea>
        ) : null}
      </View>
    </DimPressArea>
  );
}

/**
 * `clear` lies over the right end of the box at its full height. It is 180 wide though its image
 * is only 32, so a tap well to the left of the image still clears, and a long keyword runs beneath
 * it.
 */
const styles = StyleSheet.create({
  box: {
    flex: 1,
    ...bs.rowStartC,
    ...bs.setMinHeight(64),
    ...bs.setPaddingHorizontal(16),
    ...bs.setBorderRadius(8),
    backgroundColor: color.background_gray,
  },
  image: { ...bs.setSquareImageStyle(42), ...bs.setMarginRight(8) },
  text: { flex: 1, ...bs.setFont(28), color: color.text_main_title },
  placeholder: { color: color.text_placeholder },
  clear: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    ...bs.setWidth(180),
    ...bs.rowEndC,
    ...bs.setPaddingRight(16),
  },
  clearImage: bs.setSquareImageStyle(32),
});
