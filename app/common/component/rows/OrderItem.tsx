import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { cs } from '@/common/style/cs';
import { ORDER_TYPE, STATUS_WATER_MARK } from '@/core/constants';
import { fixedZeroTo4Bit } from '@/core/math';
import { DimPressArea } from '../press/DimPressArea';
import { SubTitleText, TimeText, TitleText } from '../texts/ListTexts';
import { SelectCheckBox } from './SelectCheckBox';

/** What the row shows of an order. */
export interface OrderItemModel {
  orderType?: number;
  todayNo?: number | string;
  createTime?: number | string;
  buyerName?: string;
  orderSaleAmount?: number | string;
  creditAmount?: number | string;
  statusWatermark?: number;
  attrNameList?: readonly string[] | null;
  checked?: boolean;
}

export interface OrderItemProps {
  model?: OrderItemModel;
  showOrderStatus?: boolean;
  showCheckBox?: boolean;
  onItemClick?: () => void;
  onCheckBoxClick?: () => void;
}

const LONGEST_GOODS = 14;

const stamps: Record<number, ImageSourcePropType | undefined> = {
  [STATUS_WATER_MARK.ORDER_PAY_COMPLETED]: img.iconOrderCash,
  [STATUS_WATER_MARK.ORDER_CREDIT]: img.iconCreditOrder,
  [STATUS_WATER_MARK.ORDER_REFUND]: img.iconOrderRefound,
  [STATUS_WATER_MARK.ORDER_CANCEL]: img.iconOrderCancel,
};

const shorten = (text: string) => (text.length > LONGEST_GOODS ? `${text.slice(0, LONGEST_GOODS)}...` : text);

/** An order in a list: ticket and time, buyer and amount, goods and what is still owed. */
export function OrderItem({
  model = {},
  showOrderStatus = true,
  showCheckBox = true,
  onItemClick,
  onCheckBoxClick,
}: OrderItemProps) {
  const { orderType, todayNo, createTime, buyerName = '', orderSaleAmount = 0, creditAmount = 0 } = model;
  const { statusWatermark = 0, attrNameList, checked = false } = model;
  const isCreditNote = orderType === ORDER_TYPE.whiteOrder;
  const stamp = showOrderStatus && stamps[statusWatermark];
  const goods = isCreditNote ? '' : shorten((attrNameList ?? []).join('、'));
  const isOwed = Number(creditAmount) !== 0;
  const hasLine = !(isCreditNote && statusWatermark === STATUS_WATER_MARK.ORDER_PAY_COMPLETED);

  return (
    <DimPressArea activeOpacity={1} style={styles.row} onPress={() => onItemClick?.()}>
      <View style={styles.line}>
        <Text style={styles.ticket}>
          {isCreditNote ? '赊欠白条' : `票号：${todayNo ? fixedZeroTo4Bit(todayNo, 4) : ''}`}
        </Text>
        <TimeText time={createTime} style={styles.time} />
        {stamp && <Image source={stamp} resizeMode="contain" style={styles.stamp} />}
      </View>
      <View testID="order-buyer" style={[styles.line, hasLine && styles.border]}>
        <TitleText numberOfLines={1} style={styles.buyer}>
          {buyerName}
        </TitleText>
        <TitleText>{orderSaleAmount}</TitleText>
        {showCheckBox && <SelectCheckBox isCheck={checked} style={styles.box} onClick={onCheckBoxClick} />}
      </View>
      {(goods !== '' || isOwed) && (
        <View style={styles.line}>
          <SubTitleText style={styles.goods}>{goods}</SubTitleText>
          {isOwed && (
            <SubTitleText>
              下欠：<Text style={styles.owed}>{creditAmount}</Text>元
            </SubTitleText>
          )}
        </View>
      )}
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  row: { ...bs.setPaddingHorizontal(32), backgroundColor: color.background_white_common },
  line: { ...bs.rowStartC, ...bs.setMinHeight(80) },
  border: cs.borderBottomStyle,
  ticket: { ...bs.setFont(28), color: color.text_green },
  time: { flex: 1, ...bs.setMarginLeft(16) },
  stamp: bs.setRectangleImageStyle(138, 48),
  buyer: { flex: 1, ...bs.setMarginRight(16) },
  box: bs.setMarginLeft(16),
  goods: { flex: 1 },
  owed: { color: color.text_importantAmount, fontWeight: '700' },
});
