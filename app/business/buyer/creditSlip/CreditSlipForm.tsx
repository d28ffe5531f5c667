import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BaseFormPage } from '@/common/component/form/BaseFormPage';
import { Form, type FormRecord } from '@/common/component/form/Form';
import { ImageUploadCell } from '@/common/component/form/pictures/ImageUploadCell';
import { isPicture, type PictureItem } from '@/common/component/form/pictures/PictureItem';
import { trackedValues } from '@/common/component/form/trackedValues';
import { Loading } from '@/common/component/loading.screen/Loading';
import { bs } from '@/common/style/bs';
import { check } from '@/core/check';
import { executeOnceDecorator } from '@/core/executeOnce';
import { FormManager, type FormState, FormValidateType as Kind } from '@/core/form/FormManager';
import { navigatorTool, type PlacedPage } from '@/core/navigation/navigatorTool';
import { nameForm } from '@/core/once/openTries';
import type { AppDispatch } from '@/core/store/types';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { vrnEnv } from '@/platform/vrnEnv';
import { BuyerSelectCell } from './BuyerSelectCell';
import { deleteBTImage, oderBTAdd, uploadFile } from './CreditImportAction';
import { saveCreditInputTime } from './creditInputTime';
import { DateTimeCell } from './DateTimeCell';
import { MoneyInputCell } from './MoneyInputCell';
import { type CreditSlipParams, type SlipValues, slipFormName } from './openSlip';
import { RemarkCell } from './RemarkCell';
import type { SlipBuyer } from './slipBuyer';
import type { CreditBuyerState } from './state';

interface CreditSlipFormProps extends PlacedPage {
  params: CreditSlipParams;
  firstValues: Partial<SlipValues>;
  slip: CreditBuyerState;
  dispatch: AppDispatch;
}

/** More than a submission can take. */
const LONGEST_WAIT = 60_000;
const PAID_BEFORE = 2;
/** Stands beside the fields in the draft; its user has no hand in it. */
const FORM_ID = 'formId';

/** Remarks are kept without these characters. */
const replacements: Readonly<Record<string, string>> = { '"': '“', ',': '，', ':': '：', '\\': ' ' };
const cleanRemark = (remark: string): string =>
  remark.replace(/[",:\\]/g, (character) => replacements[character]);

export class CreditSlipForm extends BaseFormPage<CreditSlipFormProps, SlipValues> {
  private isSending = false;
  private hasGone = false;
  private readonly formId = nameForm(
    'credit slip',
    FormManager.getValue<number>(slipFormName(this.props.params), FORM_ID),
  );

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
    return !this.isSending;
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
    if (this.isSending) return;
    this.isSending = true;
    if (!this.isEdit) FormManager.updateValue(this._pageConfig().fromName, FORM_ID, this.formId);
    const endWaiting = Loading.waiting(LONGEST_WAIT);
    const booked = await this.props.dispatch(
      oderBTAdd({
        orderNo: this.props.params.orderNo,
        buyerUid: buyerId,
        buyerName,
        creditAmount: values.creditAmount,
        creditTime: values.creditTime || '',
        remark: cleanRemark(values.remark || ''),
        formId: this.formId,
      }),
    );
    endWaiting();
    this.isSending = false;
    // A logout may have closed the page.
    if (booked && !this.hasGone) this.leave();
  }

  private leave(): void {
    if (!this.props.params.back2Parent) {
      this.clean();
      navigatorTool.goHome(this.props);
      return;
    }
    this._cleanAndGoBack();
  }

  private readonly upload = (photo: PictureItem, isNew: boolean): void =>
    void this.props.dispatch(uploadFile(photo, isNew));
  private readonly deletePhoto = (timestamp: number): void => {
    this.props.dispatch(deleteBTImage(timestamp));
  };

  protected override _renderForm(): ReactNode {
    const { buyerId, buyerName, mainBuyerName, creditAmount, imageList } = this.props.slip;
    return (
      <Form formName={this.formName} onValueChange={this._onValueChange}>
        <BuyerSelectCell
          name="buyerName"
          value={buyerName ? { buyerId, buyerName, mainBuyerName, creditAmount } : undefined}
          cellTitle="买家"
          cellDetailTitle="请选择买家"
          validateType={Kind.cellCreditName}
          onClick={this.chooseBuyer}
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
