export { SearchBar, type SearchBarProps } from './SearchBar';
export { SearchButton, type SearchButtonProps } from './SearchButton';
export { SearchButton2, type SearchButton2Props } from './SearchButton2';
export { SearchNavBar, type SearchNavBarProps } from './SearchNavBar';
