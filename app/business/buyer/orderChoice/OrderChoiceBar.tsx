import { type ColorValue, StyleSheet, Text } from 'react-native';
import { BottomButton } from '../../../common/component/button/VRNButton';
import { SquareCheckBox } from '../../../common/component/display/SquareCheckBox';
import { BottomBar } from '../../../common/component/page/BottomBar';
import { DimPressArea } from '../../../common/component/press/DimPressArea';
import { FittingText } from '../../../common/component/texts/FittingText';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';

interface OrderChoiceBarProps {
  isAllChecked: boolean;
  isEmpty: boolean;
  onToggleAll: () => void;
  count: number;
  amount: number;
  button: { title: string; backgroundColor?: ColorValue };
  /** Why the button does nothing yet. */
  disableTip?: string;
  onPress: () => void;
}

/** How many orders are ticked, what they owe, and what is to be done with them. */
export function OrderChoiceBar(props: OrderChoiceBarProps) {
  const { isAllChecked, isEmpty, onToggleAll, count, amount, button, disableTip, onPress } = props;
  return (
    <BottomBar>
      <SquareCheckBox isCheck={isAllChecked} disabled={isEmpty} onPress={onToggleAll} />
      <DimPressArea disabled={isEmpty} style={styles.sum} onPress={onToggleAll}>
        <Text style={styles.count}>{`已选 (${count}单)`}</Text>
        <FittingText style={styles.amount}>{String(amount)}</FittingText>
      </DimPressArea>
      <BottomButton
        {...button}
        style={styles.button}
        disable={disableTip !== undefined}
        disableTip={disableTip}
        onPress={onPress}
      />
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  sum: { flex: 1, ...bs.setMarginHorizontal(16) },
  count: { ...bs.setFont(24), color: color.text_main_color },
  amount: { ...bs.setFont(40), fontWeight: 'bold', color: '#FF7E19' },
  button: bs.setWidth(388),
});
