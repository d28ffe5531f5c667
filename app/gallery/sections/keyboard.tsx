/*
 * Shows one number keyboard below a group of input fields, with a strip of names above that swaps
 * the keyboard variant. The chosen name is the state of Component: it selects a set of props from
 * a table, and those are spread into VRNKeyboard. Fields and keyboard hold no state in common
 * here; what ties them together is the same tag and the level names handed to both. A press of the
 * accumulation key comes back through the key listener and opens the accumulator, whose result
 * goes to a toast and not into a field.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { KeyboardInputText } from '@/base/common/components/VRNKeyboard2.0/KeyboardInputText';
import type { KeyboardType } from '@/base/common/components/VRNKeyboard2.0/keyboardTypes';
import { addToRemark, openAccumulator } from '@/base/common/components/VRNKeyboard2.0/openAccumulator';
import { KeyType, VRNKeyboard } from '@/base/common/components/VRNKeyboard2.0/VRNKeyboard';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { CashType } from '@/core/CashType';

export const title = 'Number keyboard';

/**
 * The inputs, the keyboard and the accumulator call all pass this one tag, so they have to change
 * together.
 */
const TAG = 'gallery';
/**
 * The first level has a special part: its field takes the default focus, the keyboard starts on it
 * and the accumulator is opened for it. The levels "warning", "disabled" and "narrow" used further
 * down are not in this list.
 */
const levels = ['quantity', 'weight', 'price'];

/**
 * The key is both the label on the strip and the lookup name. The intersection type makes
 * keyboardType compulsory while the other props stay optional. Two entries can share a type and
 * differ in one prop, as cash and repayment do through cashType.
 */
const keyboards: Record<string, Partial<Parameters<typeof VRNKeyboard>[0]> & { keyboardType: KeyboardType }> =
  {
    goodsInputAccumulation: { keyboardType: 'goodsInputAccumulation' },
    goodsInput: { keyboardType: 'goodsInput' },
    cash: { keyboardType: 'cash' },
    repayment: { keyboardType: 'cash', cashType: CashType.repayment },
    orderChange: { keyboardType: 'orderChange' },
    basketOverCollect: { keyboardType: 'basketOverCollect' },
    collectBasketInput: { keyboardType: 'collectBasketInput' },
    normal: { keyboardType: 'normal' },
    goodsStockInput: { keyboardType: 'goodsStockInput' },
    audioOrder: { keyboardType: 'AUDIO_ORDER_KEYBOARD_TYPE' },
    miniOrder: { keyboardType: 'MINI_ORDER_KEYBOARD_TYPE' },
    calculator: { keyboardType: 'CALUTOR_KEYBOARD_TYPE' },
    changeChargeOrderFree: { keyboardType: 'changeChargeOrderFree' },
    'with a scale': {
      keyboardType: 'goodsInputAccumulation',
      disenableAction: [KeyType.VAL, KeyType.DEFAULT_DOT, KeyType.DEFAULT_BACK, KeyType.DEFAULT_ACCUMULATION],
    },
    'nothing to pay': {
      keyboardType: 'cash',
      disenableAction: [KeyType.DEFAULT_CASH, KeyType.DEFAULT_CREDIT],
    },
  };

interface FieldProps {
  level: string;
  name?: string;
  unit: string;
  mark?: ReactNode;
  /**
   * Selects the 28% style, which also lacks the bottom margin of the full-width one.
   */
  isNarrow?: boolean;
}

/**
 * Each field keeps its own text, outside Component, so swapping the keyboard variant does not
 * reset what was typed.
 */
function Field({ level, name, unit, mark, isNarrow }: FieldProps) {
  const [value, setValue] = useState('0');
  return (
    <View testID={`field-${level}`} style={isNarrow ? styles.narrow : styles.field}>
      <KeyboardInputText
        keyboradTag={TAG}
        touchLevel={level}
        defaultFocus={level === levels[0]}
        defaultValue={value}
        onValueChange={setValue}
        customStyle={styles.wide}
        leftDesc={name}
        rightDesc={unit}
        textMark={mark}
        maxLength={12}
      />
    </View>
  );
}

/**
 * Starts from the fixed text 12.5 and the first level, whichever field has the focus when the key
 * is pressed.
 */
const addUp = () =>
  openAccumulator({
    input: { value: '12.5' },
    field: { tag: TAG, level: levels[0] },
    highest: 9_999_999,
    // The text is passed to addToRemark with a fixed remark, and the outcome is shown without
    // being stored.
    onPutRemark: (text) => Toast.show(addToRemark('早市', text)),
    onChange: (result, expression) => Toast.show(`${expression} = ${result}`),
  });

/**
 * The name of the variant doubles as the React key of the keyboard, so a new choice unmounts the
 * old keyboard with its inner state and mounts a fresh one. The props written after the spread win
 * over entries of the same name in the table.
 */
export function Component() {
  // Has to be a key of the table. The Record type accepts any string, and spreading the undefined
  // of a failed lookup would leave the keyboard without a keyboardType.
  const [shown, setShown] = useState('goodsInputAccumulation');
  return (
    <View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.names}>
        {Object.keys(keyboards).map((name) => (
          <DimPressArea
            key={name}
            style={[styles.name, name === shown && styles.chosen]}
            onPress={() => setShown(name)}
          >
            <Text style={[styles.nameText, name === shown && styles.chosenText]}>{name}</Text>
          </DimPressArea>
        ))}
      </ScrollView>
      <View style={styles.fields}>
        <Field level="quantity" name="数量" unit="件" />
        <Field level="weight" name="重量" unit="斤" />
        <Field level="price" name="单价" unit="元/斤" mark="¥ " />
        <View style={styles.pair}>
          <KeyboardInputText
            keyboradTag={TAG}
            touchLevel="warning"
            defaultValue="1200"
            warning
            customStyle={styles.part}
            leftDesc="优惠"
            textMark="- "
          />
          <KeyboardInputText
            keyboradTag={TAG}
            touchLevel="disabled"
            defaultValue="36.5"
            disable
            disableFunc={() => Toast.show('不可修改')}
            customStyle={styles.part}
            leftDesc="均重"
          />
          <Field level="narrow" unit="公斤" isNarrow />
        </View>
      </View>
      <View testID="keyboard">
        <VRNKeyboard
          key={shown}
          {...keyboards[shown]}
          keyboradTag={TAG}
          defaultTouchLevel={levels[0]}
          touchLevelList={levels}
          paddingTop={16}
          paddingBottom={32}
          marginBottom={0}
          onKeyClickListener={({ keyType }) => {
            // Other keys pass through here without effect.
            if (keyType === KeyType.DEFAULT_ACCUMULATION) addUp();
          }}
        />
      </View>
    </View>
  );
}

/**
 * The widths in the pair row add up to 34 + 34 + 28 = 96%, and space-between splits the remaining
 * 4% into two gaps of 2%. A wider part would use up the gaps.
 */
const styles = StyleSheet.create({
  names: {
    flexDirection: 'row',
    ...bs.setPaddingHorizontal(20),
    ...bs.setPaddingVertical(12),
  },
  name: { ...bs.setPaddingHorizontal(14), ...bs.setPaddingVertical(10), ...bs.setBorderRadius(8) },
  chosen: { backgroundColor: color.background_green_light },
  nameText: { ...bs.setFont(24), color: color.text_subtitle },
  chosenText: { color: color.text_green },
  fields: {
    backgroundColor: color.background_white_common,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
  },
  field: bs.setMarginBottom(16),
  wide: { width: '100%' },
  pair: { flexDirection: 'row', justifyContent: 'space-between' },
  part: { width: '34%' },
  narrow: { width: '28%' },
});
