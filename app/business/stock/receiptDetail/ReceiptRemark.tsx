import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import type { Maybe } from '@/core/api/types';
import { detailStyles } from './detailStyles';

export const ReceiptRemark = ({ remark }: { remark?: Maybe<string> }) =>
  remark ? (
    <View style={[detailStyles.section, styles.foot]}>
      <Text style={detailStyles.heading}>备注</Text>
      <Text style={styles.text}>{remark}</Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  foot: bs.setPaddingBottom(28),
  text: { ...f.h2, ...bs.setMarginTop(16), color: color.text_subtitle },
});
