export { AutoLoadFlatList as default } from './AutoLoadFlatList';
