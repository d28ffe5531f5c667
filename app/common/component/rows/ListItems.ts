export { Item, type ItemProps } from './Item';
export { OrderItem, type OrderItemModel, type OrderItemProps } from './OrderItem';
