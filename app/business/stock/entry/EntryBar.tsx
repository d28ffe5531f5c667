import { StyleSheet, Text, View } from 'react-native';
import { BottomButton } from '@/common/component/button/VRNButton';
import { BottomBar } from '@/common/component/page/BottomBar';
import { FittingText } from '@/common/component/texts/FittingText';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface EntryBarProps {
  /** What the total is called; without it the button has the bar for itself. */
  label?: string;
  total: string;
  disable?: boolean;
  onPress: () => void;
}

/** The foot of a form for goods that come in. */
export const EntryBar = ({ label, total, disable, onPress }: EntryBarProps) => (
  <BottomBar>
    {label && (
      <View style={styles.total}>
        <Text style={styles.label}>{label}</Text>
        <FittingText style={styles.amount}>{total}</FittingText>
      </View>
    )}
    <BottomButton
      title="确定"
      disable={disable}
      clickInterval={2000}
      viewStyle={!label && styles.wide}
      style={label && styles.narrow}
      onPress={onPress}
    />
  </BottomBar>
);

const styles = StyleSheet.create({
  total: { flex: 1, ...bs.setMarginRight(24) },
  label: { ...bs.setFont(26), color: color.text_subtitle },
  amount: { ...bs.setFont(44), fontWeight: 'bold', color: color.text_importantAmount },
  narrow: bs.setWidth(280),
  wide: { flex: 1 },
});
