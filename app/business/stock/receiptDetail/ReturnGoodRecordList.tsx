import { StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { TimeText } from '@/common/component/texts/ListTexts';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import type { Maybe } from '@/core/api/types';
import type { Operand } from '@/core/num';
import { readStamp } from '@/core/readTime';
import type { PurchaseReturnRecord } from '../models';
import { detailStyles } from './detailStyles';

interface ReturnGoodRecordListProps {
  data?: Maybe<readonly PurchaseReturnRecord[]>;
  totalReturnAmount?: Operand;
  onPressItem?: (record: PurchaseReturnRecord) => void;
}

/** What went back to the supplier, if anything did. */
export function ReturnGoodRecordList({ data, totalReturnAmount, onPressItem }: ReturnGoodRecordListProps) {
  if (!data?.length) return null;
  return (
    <View style={detailStyles.section}>
      <Text style={detailStyles.heading}>退货记录</Text>
      {data.map((record) => (
        <DimPressArea
          key={record.id}
          accessibilityRole="button"
          style={styles.record}
          onPress={() => onPressItem?.(record)}
        >
          <View style={styles.line}>
            <TimeText time={readStamp(record.returnTime) || null} style={styles.time} />
            <Arrow />
          </View>
          <View style={styles.line}>
            <Text style={styles.text}>
              退货量：{record.returnNumber || 0}({record.returnWeight})
            </Text>
            <Text style={styles.text}>金额：{record.returnAmount || 0}</Text>
          </View>
          <View style={styles.line}>
            <Text style={styles.text}>操作人：{record.operator}</Text>
            {record.remark ? (
              <Text numberOfLines={1} style={[styles.text, styles.remark]}>
                备注：{record.remark}
              </Text>
            ) : null}
          </View>
        </DimPressArea>
      ))}
      <View style={detailStyles.total}>
        <Text style={detailStyles.heading}>合计(元)</Text>
        <Text style={[detailStyles.heading, detailStyles.totalAmount]}>{totalReturnAmount || 0}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  record: {
    ...bs.setMarginTop(16),
    ...bs.setPadding(24),
    ...bs.setBorderRadius(20),
    gap: bs.setHeight(12).height,
    backgroundColor: color.background_page_common,
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  time: { ...f.hb2, color: color.text_main_color },
  text: { ...f.h2, flexShrink: 0, color: color.text_subtitle },
  remark: { flexShrink: 1, ...bs.setMarginLeft(32) },
});
