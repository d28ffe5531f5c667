import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { PressBarrier } from '@/common/component/press/PressBarrier';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';
import { sz } from '@/common/style/sz';
import { calculateWithCustomOperators, OPERATOR, splitWithOperators } from '@/core/calculator';
import { num } from '@/core/num';
import { Toast } from '../VRNToast/Toast';
import { KeyboardInputText } from './KeyboardInputText';
import { keyboardMetrics } from './keyLists';
import { CALUTOR_KEYBOARD_TYPE, KeyType, VRNKeyboard } from './VRNKeyboard';

export interface AccumulateCalculatorProps {
  /** The selected input; `expression` is the sum of an earlier accumulation. */
  currentInputItem: { value?: string | number | null; expression?: string | null };
  /** Called by 确定. The popup stays open: the owner may refuse the result. */
  onChange: (result: number, expression: string) => void;
  onPutRemark?: (text: string) => void;
  hideCopy?: boolean;
}

const LEVEL = 'touchLevel-0';
const levels = [LEVEL];
const operators = Object.values(OPERATOR);

/** To two decimals. The first rounding takes away the dust of binary fractions, which could tip a half. */
const resultOf = (expression: string): number =>
  num.round(num.round(calculateWithCustomOperators(expression) ?? 0, 8), 2);

/** The popup of 累加: adds up what was weighed or counted in several parts. */
export function AccumulateCalculator({
  currentInputItem,
  onChange,
  onPutRemark,
  hideCopy,
}: AccumulateCalculatorProps) {
  const [expression, setExpression] = useState(
    () => currentInputItem.expression || String(currentInputItem.value ?? ''),
  );
  // 确定 may follow a digit before the popup is drawn again.
  const latest = useRef(expression);
  const area = useRef<ScrollView>(null);
  const result = resultOf(expression);

  const change = (text: string) => {
    latest.current = text;
    setExpression(text);
  };

  const putRemark = () => {
    onPutRemark?.(`${expression}=${result}`);
    Toast.show('填入成功');
  };

  return (
    <>
      <PopupContainer title="累加" headViewStyle={styles.head} autoScroll={false}>
        <View style={styles.body}>
          <View style={styles.box}>
            <ScrollView
              ref={area}
              persistentScrollbar
              style={styles.area}
              contentContainerStyle={styles.expression}
              onContentSizeChange={() => area.current?.scrollToEnd({ animated: true })}
            >
              {splitWithOperators(expression, operators).map((piece, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: a piece is its place in the sum
                <Text key={index} style={styles.piece}>
                  {piece}
                </Text>
              ))}
            </ScrollView>
            <View style={isLow && styles.lowFoot}>
              <Text numberOfLines={1} style={[styles.result, isLow && styles.lowResult]}>
                {expression ? `= ${result}` : result}
              </Text>
              <View style={[styles.buttons, isLow && styles.lowButtons]}>
                <DimPressArea accessibilityRole="button" style={styles.clear} onPress={() => change('0')}>
                  <Text style={styles.buttonText}>清空</Text>
                </DimPressArea>
                {!hideCopy && (
                  <>
                    <View style={styles.divider} />
                    <DimPressArea accessibilityRole="button" clickInterval={1000} onPress={putRemark}>
                      <Text style={styles.buttonText}>填入备注</Text>
                    </DimPressArea>
                  </>
                )}
              </View>
            </View>
          </View>
          <View style={styles.hidden}>
            <KeyboardInputText
              keyboradTag={CALUTOR_KEYBOARD_TYPE}
              touchLevel={LEVEL}
              defaultFocus
              hideCursor
              maxLength={9999}
              defaultValue={expression}
              onValueChange={change}
            />
          </View>
        </View>
        <View style={styles.keyboardSpace} />
      </PopupContainer>
      {/* In its place from the start: on the rising sheet, quick fingers would hit other keys, or none. */}
      <PressBarrier style={styles.keyboard}>
        <VRNKeyboard
          keyboardType={CALUTOR_KEYBOARD_TYPE}
          keyboradTag={CALUTOR_KEYBOARD_TYPE}
          defaultTouchLevel={LEVEL}
          touchLevelList={levels}
          paddingTop={0}
          onKeyClickListener={({ keyType }) => {
            if (keyType === KeyType.DEFAULT_SURE) onChange(resultOf(latest.current), latest.current);
          }}
        />
      </PressBarrier>
    </>
  );
}

const lineHeight = bs.setHeight(50).height;

/** What a sheet, nine tenths of the screen at most, leaves for the sum beside the keys and so many design units. */
const roomBeside = (units: number) =>
  0.9 * sz.screenHeight - keyboardMetrics.boardHeight - safeArea.bottom - bs.setHeight(units).height;
/** On a pad the large keys leave one line. The result and the buttons then share theirs. */
const isLow = roomBeside(452) < 3 * lineHeight;
const roomForSum = roomBeside(isLow ? 342 : 452);

const styles = StyleSheet.create({
  head: bs.setHeight(112),
  body: { backgroundColor: color.background_white_common, ...bs.setPaddingHorizontal(32) },
  box: {
    ...bs.setBorderWidth(4),
    borderColor: color.lightGreen01B755,
    ...bs.setBorderRadius(16),
    ...bs.setPaddingVertical(24),
    ...bs.setMarginTop(isLow ? 16 : 24),
    ...bs.setMarginBottom(isLow ? 24 : 32),
    ...bs.setMinHeight(280),
    justifyContent: 'space-between',
  },
  area: {
    flexGrow: 0,
    minHeight: lineHeight,
    maxHeight: Math.max(lineHeight, Math.min(bs.setHeight(240).height, roomForSum)),
  },
  expression: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    ...bs.setPaddingHorizontal(32),
  },
  piece: { ...bs.setFont(40), color: color.text_normal_black, fontVariant: ['tabular-nums'] },
  result: {
    ...bs.setHeight(64),
    ...bs.setMarginTop(46),
    ...bs.setPaddingHorizontal(32),
    lineHeight: bs.setHeight(64).height,
    ...bs.setFont(48),
    fontWeight: '700',
    color: color.text_main_color,
    textAlign: 'right',
    fontVariant: ['tabular-nums'],
  },
  buttons: { ...bs.setHeight(44), ...bs.setMarginTop(20), ...bs.setPaddingHorizontal(32), ...bs.rowEndC },
  clear: { ...bs.setWidth(100), alignItems: 'flex-end' },
  buttonText: { ...bs.setFont(32), color: color.text_green },
  divider: {
    ...bs.setWidth(2),
    ...bs.setHeight(28),
    ...bs.setMarginHorizontal(32),
    backgroundColor: '#C5C5C5',
  },
  lowFoot: { ...bs.setMarginTop(16), flexDirection: 'row-reverse', alignItems: 'center' },
  lowResult: { marginTop: 0, flex: 1 },
  lowButtons: { marginTop: 0 },
  hidden: { width: 0, height: 0, overflow: 'hidden' },
  keyboardSpace: { height: keyboardMetrics.boardHeight + bs.setHeight(54).height },
  keyboard: {
    position: 'absolute',
    right: 0,
    bottom: safeArea.bottom,
    left: 0,
    backgroundColor: '#E5E8EF',
    ...bs.setPaddingTop(32),
  },
});
