import { img } from '@/common/resources/images';
import { createSearchOverlay } from './createSearchOverlay';
import type { SearchButtonProps } from './SearchButton';
import { SearchIcon } from './SearchIcon';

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
  singleSearch,
  style,
}: SearchButton2Props) {
  return (
    <SearchIcon
      source={img.searchBlackClearBg}
      singleSearch={singleSearch}
      style={style}
      onPress={() => showSearchModal({ data, placeholder, extra }, onSearch)}
    />
  );
}
