/*
 * Puts a search bar with the current keyword into a header and opens the keyword overlay on a tap.
 * The bar's own cancel and the tap both end in the caller's cancel.
 */
import { StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { SearchBar } from './SearchBar';
import { type SearchButtonProps, showSearchModal } from './SearchButton';

export type SearchNavBarProps = Pick<
  SearchButtonProps,
  'data' | 'placeholder' | 'extra' | 'onSearch' | 'defaultValue' | 'cancel'
>;

/** Shows the active keyword in a page's header. A tap drops it and asks for another. */
export function SearchNavBar({
  data,
  placeholder = '',
  extra,
  onSearch,
  defaultValue,
  cancel,
}: SearchNavBarProps) {
  return (
    <View style={styles.area}>
      <SearchBar
        defaultValue={defaultValue}
        placeholder={placeholder}
        cancel={cancel}
        onClick={() => {
          // The old keyword is dropped before the overlay opens, so onSearch can only bring a new
          // one after cancel has run.
          cancel?.();
          showSearchModal({ data, placeholder, extra }, onSearch);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1, ...bs.rowStartC, ...bs.setPaddingHorizontal(32) } });
