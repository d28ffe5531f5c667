import { Image, StyleSheet } from 'react-native';
import { DimPressArea } from '../../../../common/component/press/DimPressArea';
import { img } from '../../../../common/resources/images';
import { bs } from '../../../../common/style/bs';
import { createSearchOverlay } from './createSearchOverlay';
import type { SearchButtonProps } from './SearchButton';

const { showSearchModal } = createSearchOverlay();

export type SearchButton2Props = Pick<
  SearchButtonProps,
  'data' | 'placeholder' | 'extra' | 'onSearch' | 'singleSearch' | 'style'
>;

/** A search icon with a keyword overlay of its own, which can lie over that of `SearchButton`. */
export function SearchButton2({
  data,
  placeholder = '',
  extra,
  onSearch,
  singleSearch = true,
  style,
}: SearchButton2Props) {
  return (
    <DimPressArea
      accessibilityRole="search"
      accessibilityLabel="搜索"
      style={[singleSearch ? styles.icon : styles.tightIcon, style]}
      onPress={() => showSearchModal({ data, placeholder, extra }, onSearch)}
    >
      <Image source={img.searchBlackClearBg} style={styles.image} />
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  icon: bs.setPaddingHorizontal(15),
  tightIcon: bs.setPaddingHorizontal(5),
  image: bs.setSquareImageStyle(48),
});
