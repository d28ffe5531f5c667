import { Image, StyleSheet, Text, View } from 'react-native';
import { debtText } from '@/common/component/business/buyerDebt/debtText';
import { ReloadButton } from '@/common/component/business/buyerDebt/ReloadButton';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { TemporaryBuyerName } from '@/core/constants';
import type { BaseBuyerModel } from '../cart/buyerModel';
import { rowStyles } from './rowStyles';

type ShownBuyer = Pick<BaseBuyerModel, 'buyerName' | 'buyerId' | 'creditAmount' | 'mainBuyerName' | 'lookUp'>;

export interface ShopCarHeaderProps {
  model?: ShownBuyer | null;
  disabled?: boolean;
  updateBuyer: () => void;
  /** Asks once more what the buyer owes. */
  reload: () => void;
}

const noBuyer: ShownBuyer = { buyerName: TemporaryBuyerName, buyerId: 0, creditAmount: 0, mainBuyerName: '' };

/** Whose cart it is, and what the buyer still owes. */
export function ShopCarHeader({ model, disabled = false, updateBuyer, reload }: ShopCarHeaderProps) {
  const { buyerId, buyerName, mainBuyerName, creditAmount: amount, lookUp } = model ?? noBuyer;
  const isOld = lookUp === 'failed';
  const debt = buyerId > 0 && debtText('下欠', { amount, isOld, unit: '元' });
  return (
    <View style={styles.row}>
      <DimPressArea
        accessibilityRole="button"
        disabled={disabled}
        style={[rowStyles.row, styles.buyer]}
        onPress={() => updateBuyer()}
      >
        <Text style={rowStyles.label}>买家</Text>
        <Text numberOfLines={1} style={rowStyles.value}>
          {mainBuyerName ? `${buyerName}(${mainBuyerName})` : buyerName}
        </Text>
        {debt && <Text style={[rowStyles.note, styles.credit]}>{debt}</Text>}
        {!disabled && <Image source={img.iconRightArrowGray} style={rowStyles.arrow} />}
      </DimPressArea>
      {isOld && <ReloadButton load={reload} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...bs.rowStartC, backgroundColor: color.background_white_common },
  buyer: { flex: 1 },
  credit: { color: color.text_importantAmount },
});
