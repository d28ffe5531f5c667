export { AutoListView, type AutoListViewHandle, type AutoListViewProps } from './AutoListView';
export { SwipeItem, type SwipeItemProps } from './SwipeItem';
