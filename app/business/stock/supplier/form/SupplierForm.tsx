/*
 * Lets the user enter a new supplier or change a stored one, depending on whether stored is given.
 * The entries are kept under the form's name, while the state holds the sale type of a new
 * supplier and whether a phone is required. Saving starts in _submitOnPress, which validates, and
 * goes on in save, either to addSupplier or through saveChanges to updateSupplierInfo. Success
 * ends in leave, which cleans the entries, tells the picker if there is one, and closes the page.
 */
import { createRef, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { SaleTypeSwitch } from '@/business/goods/manage/SaleTypeSwitch';
import { getSaleTypeList } from '@/business/goods/manage/saleTypes';
import { BaseFormPage, type FormPageState } from '@/common/component/form/BaseFormPage';
import { Form, type FormRecord } from '@/common/component/form/Form';
import { FormRadio } from '@/common/component/form/FormRadio';
import { FormTextInputItem } from '@/common/component/form/FormTextInputItem';
import type { SaveChanges } from '@/common/component/form/saveChanges';
import { createSending } from '@/common/component/loading.screen/useSending';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import type { SupplierAccount } from '@/core/api/supplierApi';
import { STALL_SALE_METHOD, type StallSaleMethod } from '@/core/enums';
import { executeOnceDecorator } from '@/core/executeOnce';
import { FormManager, type FormState, FormValidateType as Kind } from '@/core/form/FormManager';
import { navigatorTool, type PlacedPage } from '@/core/navigation/navigatorTool';
import { isStallSaleMethodMixed } from '@/core/saleType';
import type { AppDispatch } from '@/core/store/types';
import { UserInfoManager } from '@/login/UserInfoManager';
import { addSupplier, updateSupplierInfo } from '../actions/supplierActions';
import type { SupplierFormParams } from './SupplierFormParams';
import {
  getFirstSaleType,
  getTitle,
  readSupplierValues,
  type SupplierFormValues,
  tellSupplierChange,
} from './supplierFormRules';

interface SupplierFormProps extends PlacedPage {
  params: SupplierFormParams;
  /** The supplier to change; a new one when there is none. */
  stored?: SupplierAccount;
  /**
   * Belongs with stored: if either is missing, save adds a new supplier.
   */
  saveChanges?: SaveChanges<SupplierAccount>;
  dispatch: AppDispatch;
}

interface SupplierFormState extends FormPageState<SupplierFormValues> {
  /** Of a new supplier. */
  selectedSaleType: StallSaleMethod;
  /** The mini program is on: its login is the phone. */
  isPhoneRequired: boolean;
}

const white = color.background_white_common;

export class SupplierForm extends BaseFormPage<SupplierFormProps, SupplierFormValues, SupplierFormState> {
  /**
   * A stored supplier starts as loading. While that lasts, handleChange leaves isPhoneRequired as
   * it was set here from the record.
   */
  override state: SupplierFormState = {
    loading: this.props.stored !== undefined,
    isValidate: true,
    isChanged: false,
    selectedSaleType: getFirstSaleType(this.props.params),
    isPhoneRequired: this.props.stored?.showSupplier === true,
  };

  private readonly phoneField = createRef<FormTextInputItem>();
  /**
   * Both ways of saving send through this one object, so modalCheck can ask it whether a save is
   * under way.
   */
  private readonly sending = createSending();
  /**
   * Set by leave or by unmounting, whichever comes first, so that a late answer neither tells the
   * caller nor closes a page.
   */
  private hasLeft = false;

  /** Whose goods the supplier brings: the caller knows, or the user chooses. */
  private get saleType(): number {
    const { params } = this.props;
    // Of the kinds of params only AddSupplier lacks routeSaleType, so only there does the choice
    // in the state count.
    return 'routeSaleType' in params ? params.routeSaleType : this.state.selectedSaleType;
  }

  private get isConsignment(): boolean {
    return this.saleType === STALL_SALE_METHOD.consignment_sale;
  }

  /**
   * The order matters: old entries go first, then the base class mounts, and the stored record is
   * shown last, because a later reset could wipe what it has put in.
   */
  override componentDidMount(): void {
    // An app that was closed has left its entries.
    FormManager.reset(this.formName);
    super.componentDidMount();
    const { stored } = this.props;
    if (stored) this._showRecord(readSupplierValues(stored));
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    this.hasLeft = true;
  }

  /**
   * The name keeps changes apart from additions, and additions apart by user: for person 801 it is
   * addSupplier801.
   */
  protected override _pageConfig() {
    const isEdit = this.props.stored !== undefined;
    return {
      title: getTitle(this.props.params),
      fromName: isEdit ? 'modifySupplier' : `addSupplier${UserInfoManager.getInstance().getPersonId()}`,
      isNetEdit: isEdit,
      isNetSave: true,
      confirmTitle: '保存',
    };
  }

  /** Whoever left now would never learn what came of the supplier. */
  protected override modalCheck(): boolean {
    return !this.sending.isSending();
  }

  /**
   * Returning null when nothing changes spares a render. React runs the callback in either case,
   * so askForPhone can rely on it even if the requirement was set already.
   */
  private requirePhone(isPhoneRequired: boolean, then?: () => void): void {
    this.setState((state) => (state.isPhoneRequired === isPhoneRequired ? null : { isPhoneRequired }), then);
  }

  /**
   * Keeps the phone requirement in step with the switch on each change of the entries, whichever
   * field it came from.
   */
  private readonly handleChange = (record: FormRecord): void => {
    this._onValueChange(record);
    if (!this.state.loading) this.requirePhone(record.values.showSupplier === true);
  };

  /** A missing phone is asked for at once, and no longer once the switch is off. */
  private readonly askForPhone = (isRequired: boolean): void => {
    // With a phone entered there is nothing to ask for; the requirement itself still follows the
    // switch through handleChange.
    if (this._fetchLocalValue('supplierPhone')) return;
    // Validation waits for the callback, when the new state has been rendered: the phone field
    // learns from its requisite prop whether it may be empty. When the switch goes off, validating
    // again takes the complaint away.
    this.requirePhone(isRequired, () => {
      this.phoneField.current?._validate();
      if (isRequired) this.phoneField.current?._focus();
    });
  };

  /**
   * Returns the result of the validation without waiting for save, so what comes of the request
   * shows only later, when leave closes the page.
   */
  protected override _submitOnPress(): FormState<SupplierFormValues> {
    const result = super._submitOnPress();
    const { showSupplier, supplierPhone } = result.values;
    // The missing phone is looked at first, so this toast appears even when other fields are wrong
    // too, and nothing is sent.
    if (showSupplier && !supplierPhone) Toast.show('请先填写货主登录手机号');
    else if (result.isValidate) void this.save(result.values);
    return result;
  }

  /**
   * Sends a new supplier straight away. A change goes to saveChanges together with the entries, a
   * function that puts a clash into words, and the request to run at the end.
   */
  @executeOnceDecorator()
  private async save(values: SupplierFormValues): Promise<void> {
    const { params, stored, saveChanges, dispatch } = this.props;
    const { send } = this.sending;
    // A field may have no value yet; it then counts as empty text, and a switch as off.
    const { supplierPhone: phone = '', supplierAddress: address = '', supplierRemark: remark = '' } = values;
    const name = values.supplierName ?? '';
    const showSupplier = values.showSupplier === true;
    const transferGoods = values.transferGoods === true;
    if (!stored || !saveChanges) {
      // The picker gets the name as it was typed and the id from the reply. For AddSupplier nobody
      // is told and the form just closes.
      const onAdded = (personId: number) =>
        this.leave(() => {
          if (params.tag === 'NewBatchAddSupplier') params.onAdded({ name, personId });
        });
      return send(() =>
        dispatch(
          addSupplier(name, phone, address, remark, this.saleType, onAdded, showSupplier, transferGoods),
        ),
      );
    }
    // The whole account goes in, not only the fields of the form, so that it can be compared with
    // what is stored by now. A colleague's new address survives a change of the name here, while a
    // name changed on both sides leads to a question.
    return saveChanges({
      // What the form doesn't know of him stays as it is.
      entered: { ...stored, supplierName: name, phone, address, remark, showSupplier, transferGoods },
      describe: tellSupplierChange,
      send,
      // The account that arrives here can hold values from a fresh read besides the entries, so
      // nulls are replaced at this point, just before sending.
      save: (account) => {
        // Backends may send null for what is empty or off, but don't take it.
        const told = {
          phone: account.phone ?? '',
          address: account.address ?? '',
          remark: account.remark ?? '',
          showSupplier: account.showSupplier === true,
          transferGoods: this.isConsignment ? undefined : account.transferGoods === true,
        };
        // told is spread last so that its values win over those in account. For a consignment
        // supplier transferGoods is overwritten with undefined, as the form has that switch only
        // for the other kind.
        return dispatch(updateSupplierInfo({ ...account, ...told }, () => this.leave()));
      },
    });
  }

  /** After the form has gone, nobody is told. */
  private leave(tell?: () => void): void {
    if (this.hasLeft) return;
    // Set before the caller is told and the page closes, so that a second call ends at the check
    // above.
    this.hasLeft = true;
    this.clean();
    // The caller hears of the new supplier before the form closes, so he is known by the time the
    // page below shows again.
    tell?.();
    navigatorTool.close(this.props);
  }

  protected override _renderForm(): ReactNode {
    const { selectedSaleType, isPhoneRequired } = this.state;
    const field = { backgroundColor: white };
    // Shared by the address and the remark, which are both checked by the rule for addresses.
    const lines = { ...field, multiline: true, numberOfLines: 3, validateType: Kind.address };
    // The choice of a kind appears only when neither a record nor the caller has settled it and
    // the stall has both kinds.
    const canChoose =
      !this.props.stored && !('routeSaleType' in this.props.params) && isStallSaleMethodMixed();
    // The name of each field is its key in the values that _submitOnPress and save read, so it
    // must match SupplierFormValues. For a stored supplier the fields take their values from
    // _getNetEditStateValue, which is spread into each of them.
    return (
      <Form
        formName={this.formName}
        backgroundColor={color.background_page_common}
        onValueChange={this.handleChange}
      >
        {canChoose && (
          <KindChoice
            selected={selectedSaleType}
            choose={(chosen) => this.setState({ selectedSaleType: chosen })}
          />
        )}
        <FormTextInputItem
          {...field}
          {...this._getNetEditStateValue('supplierName')}
          name="supplierName"
          title="姓名"
          placeholder="请输入货主姓名"
          validateType={Kind.supplierName}
          requisite
          isAutoFocus
        />
        <FormTextInputItem
          {...field}
          {...this._getNetEditStateValue('supplierPhone')}
          ref={this.phoneField}
          name="supplierPhone"
          title="电话"
          placeholder="请输入货主电话"
          validateType={Kind.phone}
          requisite={isPhoneRequired}
        />
        <FormRadio
          {...this._getNetEditStateValue('showSupplier')}
          {...field}
          backStyle={styles.switch}
          name="showSupplier"
          title={
            <SwitchTitle
              title="Oskel小程序"
              hint={
                this.isConsignment
                  ? '货主可通过微信查看全部批次销售、结算数据'
                  : '合伙人可通过微信查看全部批次销售、利润数据'
              }
            />
          }
          onRadioChange={this.askForPhone}
        />
        <FormTextInputItem
          {...lines}
          {...this._getNetEditStateValue('supplierAddress')}
          name="supplierAddress"
          title="地址"
          placeholder="请输入货主地址"
        />
        <FormTextInputItem
          {...lines}
          {...this._getNetEditStateValue('supplierRemark')}
          backStyle={styles.last}
          name="supplierRemark"
          title="备注"
          placeholder="请输入备注"
        />
        {!this.isConsignment && (
          <FormRadio
            {...this._getNetEditStateValue('transferGoods')}
            {...field}
            backStyle={styles.switch}
            name="transferGoods"
            title={<SwitchTitle title="调货货主" hint="给该货主的所有付款，计入当班支出" />}
          />
        )}
      </Form>
    );
  }
}

interface KindChoiceProps {
  selected: StallSaleMethod;
  choose: (saleType: StallSaleMethod) => void;
}

/**
 * Made once, when the module loads, and not on each render.
 */
const kinds = getSaleTypeList(true, '货主');

/**
 * Keeps no state of its own: the choice goes to the form's state and comes back as selected. The
 * hint of the mini program and the presence of the transfer switch follow it.
 */
const KindChoice = ({ selected, choose }: KindChoiceProps) => (
  <View style={styles.kinds}>
    <SaleTypeSwitch typeList={kinds} selectedType={selected} onChange={choose} />
  </View>
);

const SwitchTitle = ({ title, hint }: { title: string; hint: string }) => (
  <View style={styles.switchTitle}>
    <Text style={styles.switchName}>{title}</Text>
    <Text style={styles.hint}>{hint}</Text>
  </View>
);

const styles = StyleSheet.create({
  kinds: { alignItems: 'center', ...bs.setPaddingTop(32), backgroundColor: white },
  switch: bs.setPaddingVertical(20),
  switchTitle: { flex: 1 },
  switchName: { ...f.h3, fontWeight: 'bold', color: color.text_main_color },
  hint: { ...f.h1, ...bs.setMarginTop(4), color: color.text_placeholder },
  last: bs.setPaddingBottom(32),
});
