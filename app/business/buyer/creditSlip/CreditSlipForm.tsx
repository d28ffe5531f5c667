import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BaseFormPage } from '@/common/component/form/BaseFormPage';
import { Form, type FormRecord } from '@/common/component/form/Form';
import { ImageUploadCell } from '@/common/component/form/pictures/ImageUploadCell';
import { isPicture, type PictureItem } from '@/common/component/form/pictures/PictureItem';
import { trackedValues } from '@/common/component/form/trackedValues';
import { createSending } from '@/common/component/loading.screen/useSending';
import { bs } from '@/common/style/bs';
import { check } from '@/core/check';
import { executeOnceDecorator } from '@/core/executeOnce';
import { FormManager, type FormState, FormValidateType as Kind } from '@/core/form/FormManager';
import { navigatorTool, type PlacedPage } from '@/core/navigation/navigatorTool';
import { nameForm } from '@/core/once/openTries';
import { readTime } from '@/core/readTime';
import type { AppDispatch } from '@/core/store/types';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { vrnEnv } from '@/platform/vrnEnv';
import { BuyerSelectCell } from './BuyerSelectCell';
import { deleteBTImage, oderBTAdd, takePhotos, uploadFile } from './CreditImportAction';
import { saveCreditInputTime } from './creditInputTime';
import { DateTimeCell } from './DateTimeCell';
import { MoneyInputCell } from './MoneyInputCell';
import { type CreditSlipParams, type SlipValues, slipFormName } from './openSlip';
import { RemarkCell } from './RemarkCell';
import { refreshCreditBuyer, type SlipBuyer } from './slipBuyer';
import { createSlipChanges, type NamedSlip, readSlipTime } from './slipChanges';
import type { CreditBuyerState } from './state';

interface CreditSlipFormProps extends PlacedPage {
  params: CreditSlipParams;
  firstValues: Partial<SlipValues>;
  slip: CreditBuyerState;
  dispatch: AppDispatch;
}

const PAID_BEFORE = 2;
/** Stands beside the fields in the draft; its user has no hand in it. */
const FORM_ID = 'formId';

/** Remarks are kept without these characters. */
const replacements: Readonly<Record<string, string>> = { '"': '“', ',': '，', ':': '：', '\\': ' ' };
const cleanRemark = (remark: string): string =>
  remark.replace(/[",:\\]/g, (character) => replacements[character]);

const createChanges = (params: CreditSlipParams) =>
  params.orderNo
    ? createSlipChanges(params.orderNo, {
        buyerUid: params.buyerId ?? 0,
        buyerName: params.buyerName ?? '',
        creditAmount: String(params.creditAmount ?? 0),
        remark: params.remark ?? '',
        imgs: [...(params.imageList ?? [])],
        creditTime: readTime(params.createTime)?.valueOf() ?? 0,
      })
    : undefined;

export class CreditSlipForm extends BaseFormPage<CreditSlipFormProps, SlipValues> {
  private readonly sending = createSending();
  private hasGone = false;
  private readonly formId = nameForm(
    'credit slip',
    FormManager.getValue<number>(slipFormName(this.props.params), FORM_ID),
  );

  private readonly saveChanges = createChanges(this.props.params);

  private get isEdit(): boolean {
    return Boolean(this.props.params.orderNo);
  }

  override componentDidMount(): void {
    super.componentDidMount();
    vrnEnv.setSoftInputModeScroll();
    this.change({ values: this.props.firstValues });
    this._updateOriginValue(true);
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    this.hasGone = true;
    vrnEnv.setSoftInputModeGeneral();
  }

  protected override _pageConfig() {
    return {
      title: this.isEdit ? '修改订单' : '历史赊欠录入',
      fromName: slipFormName(this.props.params),
      isNetEdit: this.isEdit,
      isNetSave: false,
      confirmTitle: '提交',
    };
  }

  /** Whoever left now would never learn what came of the slip. */
  protected override modalCheck(): boolean {
    return !this.sending.isSending();
  }

  /** What a buyer owes and how far a photo has come change by themselves. */
  protected override _selectNeedChangeCheckValues({ values }: Pick<FormRecord, 'values'>) {
    const { buyerName: buyer, imageList, ...others } = values as Partial<SlipValues>;
    const photos = (imageList || []).filter(isPicture).map(({ timestamp }) => timestamp);
    return trackedValues({ ...others, buyer: buyer ? buyer.buyerId : '', photos }, [FORM_ID]);
  }

  /** The next slip often belongs to the same day. */
  protected override _goBack(): void {
    saveCreditInputTime(this._fetchLocalValue('creditTime'));
    super._goBack();
  }

  private readonly chooseBuyer = (): void => {
    if (this.isEdit && Number(this.props.params.btModifyFlag) === PAID_BEFORE) {
      Toast.show('订单存在付款记录，无法修改买家');
      return;
    }
    navigatorTool.setProps(this.props).push('AddBuyer', { tag: 'HistoryEnterContent', reCashier: false });
  };

  protected override _submitOnPress(): FormState<SlipValues> {
    const result = super._submitOnPress();
    const { buyerName: buyer, creditAmount } = result.values;
    if (!buyer || check.isEmpty(buyer.buyerName)) Toast.show('请选择买家');
    else if (check.isEmpty(creditAmount)) Toast.show('请输入赊欠金额');
    else {
      umAnalyticOnEvent('homeCreditInputButtonSubmit');
      if (result.isValidate) void this.submit(buyer, result.values);
    }
    return result;
  }

  @executeOnceDecorator(2000)
  private async submit({ buyerId, buyerName }: SlipBuyer, values: SlipValues): Promise<void> {
    const { params, dispatch } = this.props;
    const imgs = dispatch(takePhotos());
    if (!imgs) return;
    const { send } = this.sending;
    const remark = values.remark || '';
    const entered = {
      buyerUid: buyerId,
      buyerName,
      creditAmount: values.creditAmount,
      // As it comes back from the books: otherwise it would pass for what somebody else has written.
      remark: remark === params.remark ? remark : cleanRemark(remark),
      imgs,
      creditTime: readSlipTime(values.creditTime, params.createTime),
    };
    if (this.saveChanges) return this.saveChanges({ entered, send, save: this.book });
    // The draft has to come back as it was sent, also after the app has ended.
    FormManager.updateValue(this._pageConfig().fromName, FORM_ID, this.formId);
    saveCreditInputTime(values.creditTime);
    return send(() => this.book(entered));
  }

  private readonly book = (slip: NamedSlip) =>
    oderBTAdd({
      orderNo: this.props.params.orderNo,
      slip: { ...slip, remark: cleanRemark(slip.remark) },
      formId: this.formId,
      leave: this.leave,
    });

  private readonly leave = (): void => {
    // A logout may have closed the page.
    if (this.hasGone) return;
    if (!this.props.params.back2Parent) {
      this.clean();
      navigatorTool.goHome(this.props);
      return;
    }
    this._cleanAndGoBack();
  };

  private readonly upload = (photo: PictureItem, isNew: boolean): void =>
    void this.props.dispatch(uploadFile(photo, isNew));
  private readonly deletePhoto = (timestamp: number): void => {
    this.props.dispatch(deleteBTImage(timestamp));
  };

  protected override _renderForm(): ReactNode {
    const { slip, dispatch } = this.props;
    const { buyerId, buyerName, mainBuyerName, creditAmount, isDebtMissing, imageList } = slip;
    return (
      <Form formName={this.formName} onValueChange={this._onValueChange}>
        <BuyerSelectCell
          name="buyerName"
          value={buyerName ? { buyerId, buyerName, mainBuyerName, creditAmount } : undefined}
          cellTitle="买家"
          cellDetailTitle="请选择买家"
          validateType={Kind.cellCreditName}
          onClick={this.chooseBuyer}
          reload={isDebtMissing ? () => void dispatch(refreshCreditBuyer(buyerId)) : undefined}
        />
        <DateTimeCell
          {...this._getNetEditStateValue('creditTime')}
          name="creditTime"
          cellTitle="赊欠时间"
          validateType={Kind.cellTime}
          backStyle={styles.gap}
        />
        <MoneyInputCell
          {...this._getNetEditStateValue('creditAmount')}
          name="creditAmount"
          title="赊欠金额"
          placeholder="请输入金额"
          afterText="元"
          validateType={Kind.money}
          backStyle={styles.gap}
        />
        <ImageUploadCell
          name="imageList"
          value={imageList}
          cellTitle="上传赊欠记录"
          validateType={Kind.cellSelectImage}
          backStyle={styles.gap}
          uploadFile={this.upload}
          deleteFile={this.deletePhoto}
        />
        <RemarkCell
          {...this._getNetEditStateValue('remark')}
          name="remark"
          validateType={Kind.cellRemark}
          backStyle={styles.gap}
        />
      </Form>
    );
  }
}

const styles = StyleSheet.create({ gap: bs.setMarginTop(16) });
