/*
 * Builds the header item that flips order lists between the two show models. The caller passes in
 * the current model and the dispatch function, so no hook is called here. A press dispatches the
 * other model and then logs it.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { HeaderItem } from '../../../common/component/page/HeaderItem';
import { img } from '../../../common/resources/images';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import { analyticEvent, reportLog } from '../../../core/api/serviceAnalytics';
import type { AppDispatch } from '../../../core/store/types';
import { configManager } from '../../../login/config/configManager';
import type { OrderShowModel } from '../state';
import { orderModeSwitch } from './orderModeSwitch';

/** The button at the right of a header that switches between overview and goods lines. */
export function getOrderModeItem(showModel: OrderShowModel, dispatch: AppDispatch): HeaderItem | undefined {
  // With this setting on the caller gets no item at all.
  if (configManager.getIsShouJiJiJianBan()) return undefined;
  const isOverview = showModel === '1';
  // The title names the model now in use, not the one a press leads to: with "1" it reads 概览 and a
  // press sends "2".
  const title = isOverview ? '概览' : '明细';
  return {
    title,
    customContent: (
      <View style={styles.button}>
        <Image source={img.iconChangeModel} resizeMode="contain" style={styles.icon} />
        <Text style={styles.label}>{title}</Text>
      </View>
    ),
    onPress: () => {
      const next = isOverview ? '2' : '1';
      dispatch(orderModeSwitch(next));
      // The log is not awaited, so the switch does not depend on it.
      void reportLog(analyticEvent.ORDER_MODE_SWITCH, { orderMode: next });
    },
  };
}

const styles = StyleSheet.create({
  button: { ...bs.rowCenterC, ...bs.setHeight(88), ...bs.setPaddingHorizontal(16) },
  icon: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(8) },
  label: { ...bs.setFont(28), color: color.text_normal_black },
});
