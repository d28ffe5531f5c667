import { useEffect, useEffectEvent } from 'react';
import { Image, Keyboard, Text } from 'react-native';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { getSelectRows, showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { useLoadOnce } from '@/core/useLoad';
import { CashAction } from '../checkout/CashAction';
import type { SaleManager } from '../checkout/state';
import { requestSaleMangerList } from '../requests';
import { rowStyles } from './rowStyles';
import { CHOOSE_SALE_MANAGER, saleManagerRoles } from './saleManagers';

export interface SaleManagerItemProps {
  /** Becomes the cart's sale manager when the row is first shown. */
  defaultSaler?: SaleManager;
}

/** Who looks after the sale. */
export function SaleManagerItem({ defaultSaler }: SaleManagerItemProps) {
  const dispatch = useAppDispatch();
  const saleManager = useAppSelector(({ cash }) => cash.saleManager);
  const { data: employees, refusal, load } = useLoadOnce(() => requestSaleMangerList(saleManagerRoles));

  const choose = () => {
    Keyboard.dismiss();
    const isOnTheWay = employees === undefined && !refusal;
    // What comes now shows the next time.
    if (!isOnTheWay && !employees?.length) void load();
    const options = (employees ?? []).map(({ name, personId }) => ({ label: name, value: personId }));
    const onChange = (personId: number) => {
      const chosen = options.find(({ value }) => value === personId);
      if (chosen) dispatch(CashAction.changeSaleManager(chosen.label, chosen.value));
    };
    showPopupWithContent(
      <PopupContainer title="选择销售经理">
        {getSelectRows({ data: options, value: saleManager?.saleId, onChange })}
      </PopupContainer>,
    );
  };

  const start = useEffectEvent(() => {
    if (defaultSaler?.name) dispatch(CashAction.changeSaleManager(defaultSaler.name, defaultSaler.saleId));
  });
  useEffect(() => start(), []);
  useDeviceEvent(CHOOSE_SALE_MANAGER, choose);

  return (
    <DimPressArea accessibilityRole="button" style={rowStyles.row} onPress={choose}>
      <Text style={rowStyles.label}>销售经理</Text>
      <Text numberOfLines={1} style={[rowStyles.value, !saleManager && rowStyles.missing]}>
        {saleManager?.name ?? '请选择'}
      </Text>
      <Image source={img.iconRightArrowGray} style={rowStyles.arrow} />
    </DimPressArea>
  );
}
