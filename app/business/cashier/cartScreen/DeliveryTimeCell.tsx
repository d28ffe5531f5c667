import dayjs from 'dayjs';
import { useEffect, useEffectEvent } from 'react';
import { Image, Text } from 'react-native';
import { DatePicker } from '@/common/component/form/datePicker/DatePicker';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { DeliveryTimeSelectFormat } from '@/core/constants';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';
import { isOrderEditingCart } from '../cart/cartIdentity';
import { readDeliveryDate } from '../cart/readDeliveryDate';
import { ShopAction } from '../cart/ShopAction';
import { rowStyles } from './rowStyles';

const STORAGE_KEY = 'deliveryTime';

/** When the goods are delivered. A new sale starts with the date that the user picked last. */
export function DeliveryTimeCell() {
  const dispatch = useAppDispatch();
  const deliveryTime = useAppSelector(({ shop }) => shop.deliveryTime);
  const keepsItsDate = useAppSelector(({ shop }) => 'deliveryTime' in shop || isOrderEditingCart(shop));
  const date = readDeliveryDate(deliveryTime);

  const start = useEffectEvent(() => {
    if (!keepsItsDate)
      dispatch(ShopAction.deliveryTimeChange(notes.getText(getLocalStorageKey(STORAGE_KEY)) ?? ''));
  });
  useEffect(() => start(), []);

  /** The empty text is a date that was cleared: it is remembered too. */
  const change = (text: string) => {
    notes.setText(getLocalStorageKey(STORAGE_KEY), text);
    dispatch(ShopAction.deliveryTimeChange(text));
  };

  return (
    <DatePicker
      mode="date"
      title="送达日期"
      date={date}
      minDate={dayjs().subtract(1, 'month').toDate()}
      maxDate={dayjs().add(1, 'month').toDate()}
      style={rowStyles.row}
      onDateChange={(picked) => change(dayjs(picked).format(DeliveryTimeSelectFormat))}
    >
      <Text style={rowStyles.label}>送达日期</Text>
      <Text style={rowStyles.value}>{date ? dayjs(date).format('MM月DD日') : '今日'}</Text>
      {date ? (
        <DimPressArea
          accessibilityRole="button"
          accessibilityLabel="清空"
          hitSlop={16}
          onPress={() => change('')}
        >
          <Image source={img.dateClosePng} style={rowStyles.arrow} />
        </DimPressArea>
      ) : (
        <Image source={img.iconRightArrowGray} style={rowStyles.arrow} />
      )}
    </DatePicker>
  );
}
