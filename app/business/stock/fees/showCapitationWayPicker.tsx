import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BottomButton } from '@/common/component/button/VRNButton';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import type { Id, Maybe } from '@/core/api/types';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { CAPITATION_WAY, type CapitationWay } from '../models';

const names: Record<CapitationWay, string> = {
  [CAPITATION_WAY.byAmount]: '按采购金额',
  [CAPITATION_WAY.byNumber]: '按数量',
  [CAPITATION_WAY.byWeight]: '按重量',
  [CAPITATION_WAY.none]: '不均摊',
};
const ways = Object.values(CAPITATION_WAY);

const findWay = (way: Maybe<Id>) => ways.find((known) => known === Number(way));

export const capitationWayName = (way: Maybe<Id>): string => names[findWay(way) ?? CAPITATION_WAY.none];

interface WayDialogProps {
  way?: CapitationWay;
  onSubmit: (way: CapitationWay) => void;
}

function WayDialog({ way, onSubmit }: WayDialogProps) {
  const [chosen, setChosen] = useState(way);
  const confirm = () => {
    if (chosen) {
      Modal.hidden();
      onSubmit(chosen);
    } else Toast.show('请选择均摊方式');
  };
  return (
    <View style={styles.dialog}>
      <Text accessibilityRole="header" style={styles.title}>
        均摊方式
      </Text>
      <View>
        {ways.map((one) => {
          const isChosen = one === chosen;
          return (
            <DimPressArea
              key={one}
              accessibilityRole="radio"
              aria-checked={isChosen}
              style={[styles.row, isChosen && styles.chosenRow]}
              onPress={() => setChosen(one)}
            >
              <Text style={[styles.name, isChosen && styles.green]}>
                {names[one]}
                {one === CAPITATION_WAY.none ? '成本' : '均摊成本'}
              </Text>
              {isChosen ? (
                <Image source={img.greenConfirmImg} style={styles.tick} />
              ) : (
                <Text style={[styles.name, styles.green]}>选择</Text>
              )}
            </DimPressArea>
          );
        })}
      </View>
      <View style={styles.buttons}>
        <BottomButton
          title="取消"
          theme="borderGray"
          borderWidth={2}
          style={styles.button}
          onPress={Modal.hidden}
        />
        <BottomButton title="确定" theme="green" borderWidth={2} style={styles.button} onPress={confirm} />
      </View>
    </View>
  );
}

/** Asks how the fees of a stock-in are spread over its goods. */
export function showCapitationWayPicker(way: Maybe<Id>, onSubmit: (way: CapitationWay) => void): void {
  if (!checkPermission(Permission.PERMISSION_EDIT_SETTLEMENT_FEE)) {
    Toast.show('无权限操作');
    return;
  }
  Modal.showContent(<WayDialog way={findWay(way)} onSubmit={onSubmit} />);
}

/** The same for a stock-in that is saved while nobody knows the stall's way: whoever may save it has to answer. */
export const askForCapitationWay = (onSubmit: (way: CapitationWay) => void): void =>
  Modal.showContent(<WayDialog onSubmit={onSubmit} />);

const styles = StyleSheet.create({
  dialog: {
    ...bs.setWidth(634),
    ...bs.setHeight(728),
    ...bs.setBorderRadius(24),
    overflow: 'hidden',
    backgroundColor: color.background_white_common,
  },
  title: { ...f.hb4, margin: 'auto', color: color.text_main_color },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    ...bs.setHeight(112),
    ...bs.setPaddingHorizontal(32),
    borderTopWidth: 1,
    borderTopColor: color.border_common,
  },
  chosenRow: { backgroundColor: color.lightGreenEDFAF3 },
  name: { ...f.h3, color: color.text_main_color },
  green: { color: color.text_green },
  tick: bs.setSquareImageStyle(40),
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    ...bs.setHeight(144),
    borderTopWidth: 1,
    borderTopColor: color.border_common,
  },
  button: { ...bs.setWidth(268), ...bs.setHeight(80) },
});
