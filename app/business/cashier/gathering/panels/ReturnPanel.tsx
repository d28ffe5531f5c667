import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { AmountRow } from './AmountRow';
import { panelStyles } from './panelStyles';
import type { ReturnPanelProps } from './types';

/** What returned goods are worth, and how it is settled. */
export const ReturnPanel = ({ model: { amount, dikou, shitui } }: ReturnPanelProps) => (
  <View style={panelStyles.card}>
    <AmountRow caption="应退">{amount}</AmountRow>
    {dikou !== 0 && <AmountRow caption="抵扣赊欠">{dikou}</AmountRow>}
    {shitui !== 0 && (
      <AmountRow caption="实退">
        <Text style={[panelStyles.amount, styles.paidOut]}>{shitui}</Text>
      </AmountRow>
    )}
  </View>
);

const styles = StyleSheet.create({ paidOut: bs.setFont(60) });
