import dayjs from 'dayjs';
import { useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { Modal } from '../../base/common/components/VRNDialog/Modal';
import { Toast } from '../../base/common/components/VRNToast/Toast';
import { bookSlip, changeSlip } from '../../business/buyer/creditSlip/bookSlip';
import { showToastOrPicShare } from '../../common/component/business/share/showToastOrPicShare';
import { BottomButton } from '../../common/component/button/VRNButton';
import { KeyboardAwareScroll } from '../../common/component/form/KeyboardAwareScroll';
import { ImageUploadCell } from '../../common/component/form/pictures/ImageUploadCell';
import { addTile } from '../../common/component/form/pictures/PictureItem';
import { RemarkModal } from '../../common/component/form/remark/RemarkModal';
import { VRNTextInput } from '../../common/component/form/VRNTextInput';
import { BottomBar } from '../../common/component/page/BottomBar';
import { bs } from '../../common/style/bs';
import { color } from '../../common/style/color';
import { apiService } from '../../core/api/apiService';
import type { CreditSlip } from '../../core/api/orderApi';
import type { Id, Maybe } from '../../core/api/types';
import { TimeHourFormat } from '../../core/constants';
import { FormValidateType } from '../../core/form/FormValidateType';
import { navigatorTool } from '../../core/navigation/navigatorTool';
import type { PageNavigation } from '../../core/navigation/pageProps';
import { readTimeHour } from '../../core/readTime';
import { useAppDispatch } from '../../core/store/hooks';
import { ToastType } from '../../core/ToastType';
import type { ChosenBuyer } from '../MiniBuyerInfo';
import { CreditTimePicker } from '../rows/CreditTimePicker';
import { MiniBuyerRow } from '../rows/MiniBuyerRow';
import { findAmountFault } from './findAmountFault';
import type { WhiteOrderData } from './state';
import { useWhiteOrder } from './useWhiteOrder';

const PAID_BEFORE = 2;
const LONGEST_AMOUNT = 11;
const LONGEST_REMARK = 200;
/** Under which the app notes for whom slips went out that nobody has answered. */
const SENT_SLIPS = 'MiniChangeWhiteOrder';

interface MiniWhiteOrderEditorProps {
  isChange: boolean;
  navigation: PageNavigation;
  send: (request: () => Promise<unknown>) => Promise<void>;
  /** Closes the page, if it is still open. */
  leave: () => void;
}

/** Credit without goods: who owes how much since when, with photos of the paper record. */
export function MiniWhiteOrderEditor({ isChange, navigation, send, leave }: MiniWhiteOrderEditorProps) {
  const dispatch = useAppDispatch();
  const { slip: current, read, update, clean, photos } = useWhiteOrder(isChange);
  // While the page slides out it shows what was booked, and the store is ready for the next slip.
  const [booked, setBooked] = useState<Partial<WhiteOrderData>>();
  const { buyerInfo, creditTime = null, creditAmount = '', imgs = [], remark = '' } = booked ?? current;

  const selectBuyerItem = async (buyer: ChosenBuyer) => {
    update({ buyerInfo: buyer });
    const account = await apiService.fetchBuyerCreditAmount(buyer.personId);
    if (account.code !== 200 || read().buyerInfo?.personId !== buyer.personId) return;
    update({ buyerInfo: { ...buyer, creditAmount: Number(account.data?.creditAmount ?? 0) } });
  };
  const goSelectBuyer = () => {
    const { orderNo, btModifyFlag } = read();
    if (orderNo && Number(btModifyFlag) === PAID_BEFORE) Toast.show('订单存在付款记录，无法修改买家');
    else navigatorTool.setProps({ navigation }).push('MiniSelectBuyer', { selectBuyerItem });
  };

  const finish = (slip: Partial<WhiteOrderData>, body: CreditSlip, orderNo?: Maybe<Id>) => {
    setBooked(slip);
    clean();
    // The number may be another one from now on.
    if (isChange) navigatorTool.setHighestPageNeedRefresh('OrderDetail', { orderNo: orderNo ?? undefined });
    leave();
    showToastOrPicShare(ToastType.importHistortCredit, {
      amount: body.creditAmount,
      buyerName: slip.buyerInfo?.name,
      buyerUid: slip.buyerInfo?.personId,
      orderNo: orderNo ?? undefined,
      orderCreateTime: body.creditTime || Date.now(),
      dispatch,
    });
  };

  const submit = () => {
    Keyboard.dismiss();
    if (booked) return;
    const slip = read();
    const { personId, name = '' } = slip.buyerInfo ?? {};
    if (!personId) {
      Modal.showConfirmModal({
        message: '请选择买家',
        confirmTitle: '选择买家',
        pressConfirm: goSelectBuyer,
      });
      return;
    }
    const fault =
      findAmountFault(slip.creditAmount) ?? (photos.isUploading ? '图片上传中，请等待' : undefined);
    if (fault !== undefined) {
      if (fault) Toast.show(fault);
      return;
    }
    const body = {
      buyerUid: personId,
      creditAmount: slip.creditAmount ?? '',
      remark: slip.remark ?? '',
      imgs: photos.paths,
      creditTime: readTimeHour(slip.creditTime ?? '')?.getTime() ?? 0,
    };
    const { orderNo, slipId = Date.now() } = slip;
    if (orderNo) {
      const change = { ...body, orderNo };
      void send(() => changeSlip(change, (changedNo) => finish(slip, change, changedNo ?? orderNo)));
      return;
    }
    update({ slipId });
    const buyer = { buyerUid: personId, buyerName: name, slipId };
    void send(() => bookSlip(SENT_SLIPS, buyer, body, (made) => finish(slip, body, made?.orderNo)));
  };

  return (
    <View style={styles.body}>
      <KeyboardAwareScroll style={styles.page}>
        <MiniBuyerRow
          buyerName={buyerInfo?.name}
          creditAmount={buyerInfo?.creditAmount}
          goSelectBuyer={goSelectBuyer}
        />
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
            keyboardType="numeric"
            validType={FormValidateType.money}
            maxLength={Math.max(LONGEST_AMOUNT, creditAmount.length)}
            placeholder="请输入赊欠金额"
            selectTextOnFocus
            borderWidth={0}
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
    ...bs.setPaddingLeft(28),
    ...bs.setPaddingRight(12),
    ...bs.setPaddingVertical(12),
    backgroundColor: color.background_white_common,
  },
  unit: { ...bs.setFont(32), ...bs.setMarginRight(16), color: color.text_main_color },
  remark: { ...bs.setPaddingHorizontal(28), backgroundColor: color.background_white_common },
});
