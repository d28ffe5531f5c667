/*
 * Lays a search box out in a row of fixed height with optional lines above and below. The header
 * keeps the size, border and style props for itself and hands the rest to the box, which holds the
 * text and reports it through the callbacks. It has no state of its own.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { sz } from '@/common/style/sz';
import { SearchInput, type SearchInputProps } from './SearchInput';

export interface SearchHeaderProps
  extends Pick<
    SearchInputProps,
    | 'changeText'
    | 'defaultValue'
    | 'placeholderText'
    | 'placeholderTextColor'
    | 'backgroundColor'
    | 'inputHeight'
    | 'isAutoFocus'
    | 'options'
    | 'navigation'
  > {
  onValueChange: (text: string) => void;
  /** Width of the header in design units; without it the header is as wide as the screen. */
  limitWidth?: number;
  showTopBorderWidth?: boolean;
  showBottomBorder?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The row with the search box above a list. */
export function SearchHeader({
  limitWidth,
  showTopBorderWidth = false,
  showBottomBorder = true,
  style,
  ...box
}: SearchHeaderProps) {
  // Without a limit this stays undefined, which style arrays skip, so the widths of the stylesheet
  // hold. A given width stands later in both arrays and wins; the row may then shrink to leave
  // room for the padding.
  const width = limitWidth === undefined ? undefined : bs.setWidth(limitWidth);
  return (
    <View
      style={[
        styles.header,
        showTopBorderWidth && styles.topBorder,
        showBottomBorder && styles.bottomBorder,
        width,
        style,
      ]}
    >
      <View style={[styles.row, width]}>
        <SearchInput font={32} {...box} />
      </View>
    </View>
  );
}

/**
 * The row is the screen less 64 units, which are the two side paddings of 32.
 */
const styles = StyleSheet.create({
  header: {
    ...bs.setHeight(100),
    ...bs.setPaddingHorizontal(32),
    ...bs.rowSbC,
    width: sz.screenWidth,
    backgroundColor: color.pageBackgroundWhiteColor,
    borderColor: color.border_common,
  },
  topBorder: bs.setBorderTopWidth(1.5),
  bottomBorder: bs.setBorderBottomWidth(1.5),
  row: { height: '100%', flexShrink: 1, ...bs.rowStartC, width: sz.screenWidth - bs.setWidth(64).width },
});
