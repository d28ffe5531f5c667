/*
 * Lays out a white card with a heading and one text input for a sum of money in 元. It holds no
 * state itself: the starting value goes into the input, and what the input reports goes straight
 * to the caller's callback.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { VRNTextInput } from '@/common/component/form/VRNTextInput';
import { Text } from '@/common/component/typography/Text';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import type { Maybe } from '@/core/api/types';
import { FormValidateType } from '@/core/form/FormManager';
import type { Operand } from '@/core/num';

interface AmountCardProps {
  /** What to start with. */
  value?: Maybe<Operand>;
  autoFocus?: boolean;
  /** What becomes of the amount. */
  hint?: string;
  leftView?: ReactNode;
  /**
   * The amount comes as text, and the caller has to look at `isValid` itself: the card passes both
   * on without holding anything back.
   */
  onChangeText: (amount: string, isValid: boolean) => void;
}

/** Takes the amount of a fee, an expense or an income. */
export const AmountCard = ({ value, autoFocus, hint, leftView, onChangeText }: AmountCardProps) => (
  <View style={styles.card}>
    <View style={styles.heading}>
      <Text style={styles.title}>金额</Text>
      <Text style={styles.hint}>{hint}</Text>
    </View>
    <VRNTextInput
      size="large"
      align="left"
      value={value}
      placeholder="请输入金额"
      keyboardType="decimal-pad"
      selectTextOnFocus
      autoFocus={autoFocus}
      validType={FormValidateType.spendMoney}
      leftView={leftView}
      extraButton={<Text style={styles.unit}>元</Text>}
      onChangeText={onChangeText}
    />
  </View>
);

/**
 * `flexShrink` on the hint makes a long one give way inside the row, while the title keeps its
 * width.
 */
const styles = StyleSheet.create({
  card: { ...bs.setPadding(32), backgroundColor: color.background_white_common },
  heading: { flexDirection: 'row', alignItems: 'center', ...bs.setMarginBottom(24) },
  title: { ...f.hb3, color: color.text_main_color },
  hint: { ...f.h1, flexShrink: 1, ...bs.setMarginLeft(16), color: color.text_placeholder },
  unit: { ...f.h3, ...bs.setMarginRight(24), color: color.text_main_color },
});
