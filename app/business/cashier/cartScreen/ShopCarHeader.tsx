import { Image, StyleSheet, Text } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { color } from '@/common/style/color';
import { TemporaryBuyerName } from '@/core/constants';
import type { BaseBuyerModel } from '../cart/buyerModel';
import { rowStyles } from './rowStyles';

type ShownBuyer = Pick<BaseBuyerModel, 'buyerName' | 'buyerId' | 'creditAmount' | 'mainBuyerName'>;

export interface ShopCarHeaderProps {
  model?: ShownBuyer | null;
  disabled?: boolean;
  updateBuyer: () => void;
}

const noBuyer: ShownBuyer = { buyerName: TemporaryBuyerName, buyerId: 0, creditAmount: 0, mainBuyerName: '' };

/** Whose cart it is, and what the buyer still owes. */
export function ShopCarHeader({ model, disabled = false, updateBuyer }: ShopCarHeaderProps) {
  const { buyerName, mainBuyerName, creditAmount = 0 } = model ?? noBuyer;
  return (
    <DimPressArea
      accessibilityRole="button"
      disabled={disabled}
      style={rowStyles.row}
      onPress={() => updateBuyer()}
    >
      <Text style={rowStyles.label}>买家</Text>
      <Text numberOfLines={1} style={rowStyles.value}>
        {mainBuyerName ? `${buyerName}(${mainBuyerName})` : buyerName}
      </Text>
      {creditAmount > 0 && <Text style={[rowStyles.note, styles.credit]}>{`下欠 ${creditAmount}元`}</Text>}
      {!disabled && <Image source={img.iconRightArrowGray} style={rowStyles.arrow} />}
    </DimPressArea>
  );
}

const styles = StyleSheet.create({ credit: { color: color.text_importantAmount } });
