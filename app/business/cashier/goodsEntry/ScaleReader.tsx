/*
 * Shows the live weight of a Bluetooth scale and, at a press, enters it into the selected cell.
 * useScale supplies the connection state and the latest reading; read checks that reading,
 * converts it to the unit of the cell and sends it through useGoodsInput. Until the state is known
 * nothing is drawn, and without a scale a hint takes the place of the weight.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { analyticEvent, reportLog } from '@/core/api/serviceAnalytics';
import { num } from '@/core/num';
import { getWeightUnitExChange4BtScale, isEnableScaleKey } from '../cart/goodsPackUtil';
import type { GoodsEditItemModel } from '../cart/state';
import { useGoodsInput } from './goodsInputEvents';
import { useScale } from './useScale';

export interface ScaleReaderProps {
  currentInputItem: GoodsEditItemModel;
  onScaleStatusChange?: (isConnected: boolean) => void;
  /** The weight has gone into the selected cell. */
  onRead?: () => void;
}

/** The bar with the weight on the scale. 读磅 puts it into the selected cell. */
export function ScaleReader({ currentInputItem, onScaleStatusChange, onRead }: ScaleReaderProps) {
  const { sendValue } = useGoodsInput();
  // Decides twice: useScale is told whether the selected cell takes weights, and read refuses to
  // fill one that does not.
  const isScaleCell = isEnableScaleKey(currentInputItem.key);
  const { isConnected, reading } = useScale(isScaleCell, onScaleStatusChange);

  const read = () => {
    // Comes before the checks, so that refused presses are counted too. Nobody waits for the
    // report.
    void reportLog(analyticEvent.BLUETOOTH_SCALE);
    const { value, unit } = reading;
    // Adding 0 turns the reading into a number for the comparison. The check stands before the one
    // on the cell, so a weight below 0 is announced whichever cell is selected.
    if (num.plus(value, 0) < 0) {
      Toast.show('不可小于0');
      return;
    }
    // Without a reading there is nothing to enter, and the cell keeps what it has.
    if (!value || !isScaleCell) return;
    // The factor leads from the unit of the scale to that of the cell: 1.25 kg for a cell in 斤 is
    // multiplied by 2 and entered as 2.5. Rounding to two places makes 0.015 kg 0.02 in a 公斤 cell.
    const factor = getWeightUnitExChange4BtScale(unit, currentInputItem.unit ?? '');
    sendValue({ value: num.round(num.times(value, factor), 2) });
    onRead?.();
  };

  // Undefined means that the state is not known yet. Treating it as false would flash the hint at
  // users whose scale is connected.
  if (isConnected === undefined) return null;
  if (!isConnected) {
    return (
      <View style={[styles.bar, styles.missing]}>
        <Text style={[styles.tag, styles.missingTag]}>秤</Text>
        <Text style={styles.hint}>请到设置中连接蓝牙秤</Text>
      </View>
    );
  }
  return (
    <View testID="scale" style={styles.bar}>
      <Text style={styles.tag}>秤</Text>
      <Text numberOfLines={1} style={styles.value}>
        {reading.value}
      </Text>
      <Text style={styles.unit}>{reading.unit}</Text>
      <DimPressArea accessibilityRole="button" style={styles.button} onPress={read}>
        <Text style={styles.buttonText}>读磅</Text>
      </DimPressArea>
    </View>
  );
}

const blue = '#2170FF';

/**
 * The weight uses digits of equal width, so the number does not jitter as readings change. The
 * line height of the tag equals its scaled height of 44, which centres its one character
 * vertically.
 */
const styles = StyleSheet.create({
  bar: {
    ...bs.rowStartC,
    ...bs.setHeight(104),
    ...bs.setPaddingHorizontal(32),
    backgroundColor: '#E3EEFF',
  },
  missing: { backgroundColor: '#FFF1E6' },
  tag: {
    ...bs.setWidth(44),
    ...bs.setFont(26),
    lineHeight: bs.setHeight(44).height,
    ...bs.setBorderRadius(8),
    ...bs.setMarginRight(20),
    overflow: 'hidden',
    textAlign: 'center',
    color: color.text_white,
    backgroundColor: blue,
  },
  missingTag: { backgroundColor: color.text_important },
  hint: { ...bs.setFont(30), color: color.text_normal_black },
  value: {
    flexShrink: 1,
    ...bs.setFont(64),
    fontWeight: '700',
    color: color.text_main_color,
    fontVariant: ['tabular-nums'],
  },
  unit: { ...bs.setFont(30), ...bs.setMarginLeft(10), ...bs.setMarginTop(18), color: color.text_auxiliary },
  button: {
    ...bs.setWidth(160),
    ...bs.setHeight(80),
    ...bs.setBorderRadius(12),
    ...bs.columnCenterC,
    marginLeft: 'auto',
    backgroundColor: blue,
  },
  buttonText: { ...bs.setFont(36), fontWeight: '700', color: color.text_white },
});
