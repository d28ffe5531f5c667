/*
 * Draws a checkbox row for one stall-wide flag and saves a change to the backend before showing
 * it. The local config gives the state its first value. After a reply with code 200 that config
 * and the state change together, so the tick never runs ahead of what was saved.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { SquareCheckBox } from '@/common/component/display/SquareCheckBox';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import { configManager } from '@/login/config/configManager';

/** Whether the shared bill asks the buyer for his phone number. The stall has one setting for all. */
export function CreditShareSetting() {
  const [isOn, setIsOn] = useState(() => configManager.getBackFillBuyerPhone());
  const isWriting = useRef(false);
  const toggle = async () => {
    // A ref changes at once, unlike state, so a second tap is dropped even before the next render.
    if (isWriting.current) return;
    isWriting.current = true;
    const checked = !isOn;
    const reply = await apiService.updateStallConfig({ config: 'BACK_FILL_BUYER_PHONE', checked });
    isWriting.current = false;
    // On another code the tick and the config keep their old value, and the next tap can try
    // again.
    if (reply.code !== 200) return;
    configManager.setConfigWithKey('backFillBuyerPhone', checked);
    setIsOn(checked);
  };
  return (
    <DimPressArea style={styles.row} onPress={toggle}>
      <SquareCheckBox isCheck={isOn} style={styles.box} onPress={toggle} />
      <Text style={styles.text}>获取买家手机号，降低坏账风险</Text>
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  row: { ...bs.setHeight(104), ...bs.rowCenterC },
  box: bs.setBorderRadius(20),
  text: { ...bs.setFont(28), ...bs.setMarginLeft(16), color: color.text_main_color },
});
