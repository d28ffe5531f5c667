import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { debtText } from '@/common/component/business/buyerDebt/debtText';
import { ReloadButton } from '@/common/component/business/buyerDebt/ReloadButton';
import { BaseInputItem, type InputItemProps } from '@/common/component/form/BaseInputItem';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { SlipBuyer } from './slipBuyer';

interface BuyerSelectCellProps extends InputItemProps<SlipBuyer> {
  cellTitle: string;
  /** Shown until a buyer is chosen. */
  cellDetailTitle: string;
  onClick: () => void;
  /** Another try, once what he owes was asked for in vain. */
  reload?: () => void;
}

/** The buyer of a slip, with what he owes already. */
export class BuyerSelectCell extends BaseInputItem<SlipBuyer, BuyerSelectCellProps> {
  private renderBuyer({ buyerName, mainBuyerName, creditAmount: amount }: SlipBuyer): ReactNode {
    const debt = debtText('下欠', { amount, isOld: this.props.reload !== undefined, unit: '元' });
    return (
      <>
        <Text numberOfLines={2} style={styles.name}>
          {mainBuyerName ? `${buyerName}(${mainBuyerName})` : buyerName}
        </Text>
        {debt && <Text style={styles.owed}>{debt}</Text>}
      </>
    );
  }

  override render(): ReactNode {
    const { cellTitle, cellDetailTitle, onClick, reload } = this.props;
    const buyer = this.props.value || this.state.value;
    return (
      <View style={styles.cell}>
        <DimPressArea accessibilityRole="button" style={styles.row} onPress={onClick}>
          <Text style={styles.title}>{cellTitle}</Text>
          <View style={styles.buyer}>
            {buyer ? this.renderBuyer(buyer) : <Text style={styles.hint}>{cellDetailTitle}</Text>}
          </View>
          <Arrow style={styles.arrow} />
        </DimPressArea>
        {reload && <ReloadButton load={reload} />}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  cell: { ...bs.rowStartC, backgroundColor: color.background_white_common },
  row: { ...bs.rowStartC, flex: 1, ...bs.setHeight(120), ...bs.setPaddingHorizontal(32) },
  title: { flexShrink: 0, ...bs.setFont(32), color: color.text_main_color },
  buyer: { flex: 1, ...bs.rowEndC, ...bs.setMarginLeft(32) },
  name: {
    flexShrink: 1,
    ...bs.setFont(32),
    fontWeight: 'bold',
    color: color.text_main_color,
    textAlign: 'right',
  },
  owed: { flexShrink: 0, ...bs.setFont(28), ...bs.setMarginLeft(16), color: color.tipTextOrangeColor },
  hint: { ...bs.setFont(32), color: color.text_placeholder },
  arrow: { ...bs.setSquareImageStyle(36), ...bs.setMarginLeft(12) },
});
