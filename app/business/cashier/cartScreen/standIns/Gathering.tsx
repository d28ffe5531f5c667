/*
 * Shows the number and amount of the submitted order and says that no payment has been taken. Both
 * figures are read from the cash state, so they follow it while the page is open. The page
 * dispatches nothing; its two ways back merely pop it, which leaves cart and order untouched.
 */
import { StyleSheet, Text, View } from 'react-native';
import { BottomButton } from '../../../../common/component/button/VRNButton';
import { PageContainer } from '../../../../common/component/page/PageContainer';
import { bs } from '../../../../common/style/bs';
import { color } from '../../../../common/style/color';
import { navigatorTool } from '../../../../core/navigation/navigatorTool';
import type { PageProps } from '../../../../core/navigation/pageProps';
import { useAppSelector } from '../../../../core/store/hooks';

/**
 * The value of cash.operatorType that makes the page read orderNo instead of the first entry of
 * orderNoList.
 */
const RETURN = 3;

/** Holds the place of the pay screen: shows the order that is there now. The cart stays as it is. */
export function Gathering(props: PageProps) {
  // A return leaves the list of the sale before it as it was.
  const orderNo = useAppSelector(({ cash }) =>
    cash.operatorType === RETURN ? cash.orderNo : cash.orderNoList?.[0],
  );
  // An amount that isn't there yet shows as 0元, whereas a missing order number leaves its row
  // blank.
  const amount = useAppSelector(({ cash }) => cash.orderDynamicShowAmount ?? 0);
  // Serves both the header's arrow and the button at the bottom.
  const back = () => navigatorTool.setProps(props).pop();
  return (
    <PageContainer title="收银台" showBottomLine leftItem={{ layout: 'back', onPress: back }}>
      <View style={styles.page}>
        <Text style={styles.heading}>收款功能暂未开放</Text>
        <Text style={styles.note}>订单已提交，尚未收款；购物车已保留</Text>
        <View style={styles.card}>
          <Fact label="订单号" value={String(orderNo ?? '')} />
          <Fact label="订单金额" value={`${amount}元`} />
        </View>
        <BottomButton title="返回购物车" onPress={back} />
      </View>
    </PageContainer>
  );
}

/**
 * The value is selectable, so that the cashier can copy an order number.
 */
function Fact({ label, value }: { label: string; value: string }) {
  return (
    <View style={styles.fact}>
      <Text style={styles.label}>{label}</Text>
      <Text selectable style={styles.value}>
        {value}
      </Text>
    </View>
  );
}

/**
 * Facts have a minimum height rather than a fixed one, and the value may shrink, so a long number
 * wraps instead of being cut off.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingTop(120),
    backgroundColor: color.background_page_common,
  },
  heading: { ...bs.setFont(40), fontWeight: '700', color: color.text_main_color, textAlign: 'center' },
  note: { ...bs.setFont(28), ...bs.setMarginTop(16), color: color.text_subtitle, textAlign: 'center' },
  card: {
    ...bs.setMarginVertical(64),
    ...bs.setPaddingHorizontal(32),
    ...bs.setBorderRadius(16),
    backgroundColor: color.background_white_common,
  },
  fact: { ...bs.setMinHeight(102), ...bs.rowSbC },
  label: { ...bs.setFont(32), color: color.text_subtitle },
  value: {
    flexShrink: 1,
    ...bs.setFont(36),
    fontWeight: '700',
    color: color.text_main_color,
    textAlign: 'right',
  },
});
