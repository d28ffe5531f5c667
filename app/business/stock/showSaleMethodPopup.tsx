/*
 * Opens a popup with a row for each of two sale methods and hands the chosen one to the caller's
 * `onPress`. Nothing is returned, so the caller has to go on from that callback.
 */
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { getSelectRows, showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { STALL_SALE_METHOD } from '@/core/enums';

/**
 * Narrower than the enum's object, so callers needn't handle any other method.
 */
type SaleMethod = typeof STALL_SALE_METHOD.consignment_sale | typeof STALL_SALE_METHOD.self_support;

interface SaleMethodPopup {
  title: string;
  onPress: (method: SaleMethod) => void;
}

const methods: { label: string; value: SaleMethod }[] = [
  { label: '代卖', value: STALL_SALE_METHOD.consignment_sale },
  { label: '自营', value: STALL_SALE_METHOD.self_support },
];

/** Asks whose goods something is about. */
export function showSaleMethodPopup({ title, onPress }: SaleMethodPopup): void {
  showPopupWithContent(
    <PopupContainer title={title}>{getSelectRows({ data: methods, onChange: onPress })}</PopupContainer>,
  );
}
