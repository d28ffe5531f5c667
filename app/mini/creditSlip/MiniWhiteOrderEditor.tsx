import dayjs from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BottomButton } from '@/common/component/button/VRNButton';
import { KeyboardAwareScroll } from '@/common/component/form/KeyboardAwareScroll';
import { ImageUploadCell } from '@/common/component/form/pictures/ImageUploadCell';
import { addTile } from '@/common/component/form/pictures/PictureItem';
import { RemarkModal } from '@/common/component/form/remark/RemarkModal';
import { VRNTextInput } from '@/common/component/form/VRNTextInput';
import { BottomBar } from '@/common/component/page/BottomBar';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { TimeHourFormat } from '@/core/constants';
import { FormValidateType } from '@/core/form/FormValidateType';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ChosenBuyer } from '../MiniBuyerInfo';
import { CreditTimePicker } from '../rows/CreditTimePicker';
import { MiniBuyerRow } from '../rows/MiniBuyerRow';
import { useBuyerDebt } from '../rows/useBuyerDebt';
import { type SlipPage, useSlipSubmission } from './useSlipSubmission';
import { useWhiteOrder } from './useWhiteOrder';

const PAID_BEFORE = 2;
const LONGEST_AMOUNT = 11;
const LONGEST_REMARK = 200;

/** Credit without goods: who owes how much since when, with photos of the paper record. */
export function MiniWhiteOrderEditor(page: SlipPage) {
  const { navigation } = page;
  const whiteOrder = useWhiteOrder(page.isChange);
  const { read, update, photos } = whiteOrder;

  const selectBuyerItem = (buyer: ChosenBuyer) => update({ buyerInfo: buyer });
  const goSelectBuyer = () => {
    const { orderNo, btModifyFlag } = read();
    if (orderNo && Number(btModifyFlag) === PAID_BEFORE) Toast.show('订单存在付款记录，无法修改买家');
    else navigatorTool.setProps({ navigation }).push('MiniSelectBuyer', { selectBuyerItem });
  };

  const { booked, submit } = useSlipSubmission({ ...whiteOrder, ...page, goSelectBuyer });
  const {
    buyerInfo,
    creditTime = null,
    creditAmount = '',
    imgs = [],
    remark = '',
  } = booked ?? whiteOrder.slip;
  const debt = useBuyerDebt(buyerInfo?.personId);

  return (
    <View style={styles.body}>
      <KeyboardAwareScroll style={styles.page}>
        <MiniBuyerRow buyerName={buyerInfo?.name} debt={debt} goSelectBuyer={goSelectBuyer} />
        <View style={styles.gap}>
          <CreditTimePicker
            time={creditTime}
            onChange={(time) => update({ creditTime: time && dayjs(time).format(TimeHourFormat) })}
          />
        </View>
        <View style={[styles.gap, styles.amount]}>
          <VRNTextInput
            size="large"
            nativeId="creditAmount"
            title="赊欠金额"
            titleWidth={160}
            value={creditAmount}
            keyboardType="decimal-pad"
            validType={FormValidateType.money}
            maxLength={Math.max(LONGEST_AMOUNT, creditAmount.length)}
            placeholder="请输入赊欠金额"
            selectTextOnFocus
            borderColor={color.background_white_common}
            extraButton={<Text style={styles.unit}>元</Text>}
            onChangeText={(text) => update({ creditAmount: text })}
          />
        </View>
        <ImageUploadCell
          name="imgs"
          cellTitle="上传赊欠记录"
          value={imgs.length > 0 ? imgs : [addTile]}
          backStyle={styles.gap}
          uploadFile={photos.uploadFile}
          deleteFile={photos.deleteFile}
        />
        <View style={[styles.gap, styles.remark]}>
          <RemarkModal
            itemStyle={1}
            hideImg
            remarkMaxLength={LONGEST_REMARK}
            batchRemark={remark}
            onChange={(text) => update({ remark: text })}
          />
        </View>
      </KeyboardAwareScroll>
      <BottomBar>
        <BottomButton title="确定" viewStyle={styles.page} onPress={submit} />
      </BottomBar>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, backgroundColor: color.background_page_common },
  page: { flex: 1 },
  gap: bs.setMarginTop(16),
  amount: {
    ...bs.setPaddingLeft(32),
    ...bs.setPaddingRight(14),
    ...bs.setPaddingVertical(10),
    backgroundColor: color.background_white_common,
  },
  unit: { ...bs.setFont(32), ...bs.setMarginRight(16), color: color.text_main_color },
  remark: { ...bs.setPaddingHorizontal(32), backgroundColor: color.background_white_common },
});
