import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { debtText } from '@/common/component/business/buyerDebt/debtText';
import { ReloadButton } from '@/common/component/business/buyerDebt/ReloadButton';
import {
  getLastCashierSelectTime,
  setLastCashierSelectTime,
} from '@/common/component/business/datePickers/lastCashierSelectTime';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { CashierTimeCell } from './CashierTimeCell';
import { HeaderCard } from './HeaderCard';
import { panelStyles } from './panelStyles';
import type { SelectBuyerHeaderProps } from './types';

const REMEMBERED = 'cash';

/** Whose checkout it is, and the time at which it counts if the person may date it back. */
export function SelectBuyerHeader(props: SelectBuyerHeaderProps) {
  const { userName, buyerId, creditAmount, reload, canClick, select, isRepayment, selectTime } = props;
  const [mayDateBack] = useState(() => checkPermission(Permission.PERMISSION_CREATE_ORDER_TIME));
  const hasTime = props.canSelectTime && mayDateBack;
  const [createTime, setCreateTime] = useState(() =>
    hasTime && !isRepayment ? getLastCashierSelectTime(REMEMBERED) : null,
  );

  const start = useEffectEvent(() => {
    if (createTime) selectTime(createTime);
  });
  useEffect(() => start(), []);

  const changeTime = (time: string | null) => {
    setCreateTime(time);
    selectTime(time);
    setLastCashierSelectTime(REMEMBERED, time);
  };

  const debt =
    buyerId > 0 ? debtText('总赊欠', { amount: creditAmount, isOld: reload !== undefined }) : undefined;
  if (!hasTime) {
    return (
      <View style={styles.row}>
        <DimPressArea accessibilityRole="button" disabled={!canClick} style={styles.buyer} onPress={select}>
          <Text style={styles.caption}>买家</Text>
          <Text numberOfLines={1} style={styles.name}>
            {userName}
          </Text>
          {debt && <Text style={styles.credit}>{debt}</Text>}
          {canClick && <Image source={img.iconRightArrowGray} style={panelStyles.arrow} />}
        </DimPressArea>
        {reload && <ReloadButton load={reload} />}
      </View>
    );
  }
  return (
    <View style={styles.cards}>
      <HeaderCard
        caption="买家"
        value={userName}
        note={debt}
        corner={reload && <ReloadButton load={reload} />}
        onPress={canClick ? select : undefined}
      />
      <CashierTimeCell
        value={createTime}
        isRepayment={isRepayment}
        onChange={changeTime}
        onPicker={props.getAndroidPicker}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...bs.rowStartC, backgroundColor: color.background_white_common },
  buyer: { flex: 1, ...bs.setHeight(102), ...bs.rowStartC, ...bs.setPaddingHorizontal(32) },
  caption: { ...bs.setFont(32), ...bs.setMarginRight(24), color: color.text_main_color },
  name: { flex: 1, ...bs.setFont(34), fontWeight: '700', color: color.text_main_color, textAlign: 'right' },
  credit: { ...bs.setFont(28), ...bs.setMarginLeft(16), color: color.text_importantAmount },
  cards: { flexDirection: 'row', ...bs.setMarginHorizontal(24), ...bs.setMarginTop(16), gap: 8 },
});
