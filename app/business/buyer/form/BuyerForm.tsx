/*
 * Draws the buyer form and saves it, as a new buyer or as a change to the loaded one. Pressing
 * save leads through fixed steps: the base class validates, a new phone for a bound buyer has to
 * be confirmed, similar names are looked up, and only then does `save` send the payload through
 * `book`. The category comes from the props and not from the form's values, so it has to be added
 * wherever changes are detected or saved. `sending` and `hasLeft` guard the waits in between: the
 * one against a second press, the other against answers that arrive after the page has closed.
 */
import { createRef, type Dispatch, type ReactNode, type SetStateAction } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { BaseFormPage, type FormPageState } from '@/common/component/form/BaseFormPage';
import { Form, type FormRecord } from '@/common/component/form/Form';
import { FormLabelItem } from '@/common/component/form/FormLabelItem';
import { FormRadio } from '@/common/component/form/FormRadio';
import { FormTitleInputItem } from '@/common/component/form/FormTitleInputItem';
import type { SaveChanges } from '@/common/component/form/saveChanges';
import { Loading } from '@/common/component/loading.screen/Loading';
import { createSending } from '@/common/component/loading.screen/useSending';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { executeOnceDecorator } from '@/core/executeOnce';
import { FormManager, type FormState, FormValidateType as Kind } from '@/core/form/FormManager';
import type { ApiResult } from '@/core/http/ApiResult';
import { navigatorTool, type PlacedPage } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import type { AppDispatch } from '@/core/store/types';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { addBuyerOperation, type BuyerPayload } from '../actions/addBuyerOperation';
import type { AskingPage } from '../actions/handOverBuyer';
import type { BuyerCategory } from '../state';
import { CardGap, CardTitle, CategoryRow, SubBuyerRow } from './BuyerFormRows';
import { takeBookingContact } from './bookingContact';
import { createBuyerChange, tellBuyerChange } from './buyerChanges';
import { checkSimilarBuyerName } from './checkSimilarBuyerName';
import { createNameCheck } from './createNameCheck';
import type { BuyerFormValues, SavedBuyer } from './SavedBuyer';

export interface BuyerFormProps extends PlacedPage {
  navigation: Pick<PageNavigation, 'dispatch' | 'isFocused'>;
  fromName: string;
  /** The buyer to change; a new one when there is none. */
  saved?: SavedBuyer;
  /**
   * Belongs with `saved`: only when both are there does saving change the record.
   */
  saveChanges?: SaveChanges<SavedBuyer>;
  canEditName: boolean;
  /** The field to begin with. */
  firstField?: keyof BuyerFormValues;
  /** What a new buyer starts with. */
  newValues?: Partial<BuyerFormValues>;
  /** The page that gets the new buyer. */
  askingPage?: AskingPage;
  category?: BuyerCategory;
  setCategory: Dispatch<SetStateAction<BuyerCategory | undefined>>;
  dispatch: AppDispatch;
}

interface BuyerFormState extends FormPageState<BuyerFormValues> {
  /** 防乱传 is on: bills open only for whoever has the buyer's phone. */
  isPhoneRequired: boolean;
}

const white = color.background_white_common;

export class BuyerForm extends BaseFormPage<BuyerFormProps, BuyerFormValues, BuyerFormState> {
  /**
   * A saved buyer starts as loading, because his values are put into the form only on mount.
   */
  override state: BuyerFormState = {
    loading: Boolean(this.props.saved),
    isValidate: true,
    isChanged: false,
    isPhoneRequired: false,
  };

  private readonly phoneField = createRef<FormTitleInputItem>();
  private readonly sending = createSending();
  private readonly nameCheck = createNameCheck();
  /**
   * Set on unmount, but already in `leave` as well, so that nothing more is asked or saved while
   * the page is closing.
   */
  private hasLeft = false;

  override componentDidMount(): void {
    super.componentDidMount();
    // Fetches the names early, so that saving seldom has to wait for them. If this fails, `find`
    // asks once more.
    this.nameCheck.prepare();
    const { saved, newValues, askingPage, dispatch } = this.props;
    if (saved) {
      this._showRecord(saved.values);
    } else {
      // Only these two callers get the waiting booking contact. If there is one, it takes the
      // place of `newValues`, which are then not used at all.
      const isForCart = askingPage?.tag === 'CashBuyer' || askingPage?.tag === 'Gathering';
      const contact = isForCart ? dispatch(takeBookingContact()) : undefined;
      if (contact) {
        // What an earlier visit has left belongs to somebody else.
        FormManager.reset(this.formName);
        this.change({ values: contact });
      } else {
        // No reset on this path, so what an earlier visit has left in the form can still be there.
        this.change({ values: newValues });
      }
    }
    // Has to come after the values are filled in, as the switch is read from them. A buyer without
    // a value for it counts as switched off.
    this.requirePhone(this._fetchLocalValue('shareBillPermission') === true);
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    this.hasLeft = true;
  }

  protected override _pageConfig() {
    const { fromName, saved } = this.props;
    return {
      title: saved ? '修改买家' : '新增买家',
      fromName,
      isNetEdit: Boolean(saved),
      isNetSave: true,
    };
  }

  /** The category stands beside the form's own values. */
  protected override _selectNeedChangeCheckValues(record: Pick<FormRecord, 'values'>) {
    // Only the id is compared: choosing another category is a change, a new name for the same one
    // isn't.
    return { ...super._selectNeedChangeCheckValues(record), category: this.props.category?.id };
  }

  /** While something is sent, the back key must not ask about changes that may be saved by then. */
  protected override modalCheck(): boolean {
    return !Loading.isShown();
  }

  /** Redraws the form only when the switch has turned. */
  private requirePhone(isPhoneRequired: boolean, then?: () => void): void {
    // Returning `null` spares the redraw, but React still calls `then`. `askForPhone` relies on
    // this, because `handleChange` may have set the same value already.
    this.setState((state) => (state.isPhoneRequired === isPhoneRequired ? null : { isPhoneRequired }), then);
  }

  private readonly handleChange = (record: FormRecord): void => {
    this._onValueChange(record);
    this.requirePhone(record.values.shareBillPermission === true);
  };

  /** The missing phone is asked for at once, and no longer once the switch is off. */
  private readonly askForPhone = (isRequired: boolean): void => {
    // With a phone entered there is nothing to ask for, and `handleChange` keeps the requirement
    // up to date anyway.
    if (this._fetchLocalValue('buyerPhone')) return;
    // The check waits for the state to be applied, or the field would still judge by its old
    // `requisite`. Switching off checks again too, which clears the complaint about a missing
    // phone, but leaves the focus where it is.
    this.requirePhone(isRequired, () => {
      this.phoneField.current?._validate();
      if (isRequired) this.phoneField.current?._focus();
    });
  };

  protected override _submitOnPress(): FormState<BuyerFormValues> {
    const result = super._submitOnPress();
    const { saved } = this.props;
    // An invalid form stops here, even after the question about the phone has been confirmed.
    const proceed = () => {
      if (result.isValidate) void this.checkName(result.values);
    };
    // A missing phone and an empty one count as the same, so a bound buyer who never had one
    // brings no question while the field stays empty. Removing an existing phone does bring it.
    if (saved?.warnsOfNewPhone && (result.values.buyerPhone || '') !== (saved.values.buyerPhone ?? '')) {
      Modal.showConfirmModal({
        message: '该买家已绑定Brevan，修改手机号会影响买家获取账单推送和查询服务，是否确认要修改',
        confirmTitle: '修改',
        confirmTheme: 'danger',
        pressConfirm: proceed,
      });
    } else {
      proceed();
    }
    // Returned at once, before any question is answered or any name is looked up.
    return result;
  }

  private async checkName(values: BuyerFormValues): Promise<void> {
    // A second press while names are being fetched or a buyer is being sent is dropped.
    if (this.sending.isSending()) return;
    const { saved } = this.props;
    const { buyerName } = values;
    const savedName = saved?.values.buyerName;
    // An empty list means that no similar name is known, which also holds for a name that wasn't
    // changed. `undefined` is different: the names could not be had, and the user is asked whether
    // to go on unchecked.
    let similarNames: string[] | undefined = [];
    // An unchanged name is never looked up. For a new buyer the comparison is with an empty name,
    // so whatever is typed gets checked. The saved name goes along, so that a buyer isn't reported
    // as similar to himself.
    if (buyerName !== (savedName ?? '')) {
      await this.sending.send(async () => {
        similarNames = await this.nameCheck.find(buyerName, savedName);
      });
    }
    // The page may have closed while the names were on their way; then nothing more may be asked
    // or saved.
    if (this.hasLeft) return;
    checkSimilarBuyerName({
      buyerName,
      similarNames,
      isOnShow: this.props.navigation.isFocused,
      confirmTitle: saved ? '修改' : '新增',
      pressConfirm: () => void this.save(values),
      // Cancelling drops the entry and closes the page instead of going back to the form.
      pressCancel: () => this._cleanAndGoBack(),
    });
  }

  @executeOnceDecorator()
  private async save(values: BuyerFormValues): Promise<void> {
    // `values` date from the press on save, but the category is read only now, so one chosen
    // during the check still counts.
    const { saved, saveChanges, category } = this.props;
    const { send } = this.sending;
    if (saved && saveChanges) {
      // Hands over the loaded record with the user's values and category laid over it. A category
      // that was taken off becomes `null`. If a colleague has changed the same fields meanwhile,
      // the user is asked first, provided the page is in front.
      return saveChanges({
        entered: { ...saved, category: category ?? null, values },
        describe: tellBuyerChange,
        send,
        isOnShow: this.props.navigation.isFocused,
        // The payload is made from the record handed back here and not from `entered`, so a
        // colleague's changes to other fields aren't overwritten.
        save: (record) => this.book(createBuyerChange(record)),
      });
    }
    // A new buyer has no id yet and carries his name in two fields. What was left empty is sent as
    // '' or 0, so a blank credit limit arrives as 0.
    const buyer = {
      buyerUid: '',
      buyerName: values.buyerName,
      name: values.buyerName,
      phone: values.buyerPhone || '',
      plateNumber: values.plateNumber || '',
      shareBillPermission: values.shareBillPermission === true,
      creditAlarm: values.creditAlarm || 0,
      creditRemindTime: values.creditRemindTime || 0,
      categoryId: category?.id,
    };
    return send(() => this.book(buyer));
  }

  private async book(payload: BuyerPayload): Promise<ApiResult<unknown>> {
    const { saved, askingPage, dispatch } = this.props;
    const reply = await dispatch(
      addBuyerOperation(payload, !saved, {
        goBack: this.leave,
        // A function and not the present value, because the page may close between sending and the
        // answer.
        hasLeft: () => this.hasLeft,
        isOnShow: this.props.navigation.isFocused,
        askingPage,
        keepName: true,
      }),
    );
    // The answer may have been lost, but not the buyer: the next try has to find him.
    if (reply.code !== 200 && !this.hasLeft) this.nameCheck.renew();
    // The caller needs the reply to tell a saved change from a refused one: a refused limit must
    // not count as saved in the next comparison.
    return reply;
  }

  private readonly leave = (withPicker: boolean): void => {
    // Set before closing, since unmounting may come later. The form's values are dropped too, so
    // the next visit doesn't find them.
    this.hasLeft = true;
    this.clean();
    // Closes the picker beneath along with the form, so the user lands on the page that asked for
    // the buyer.
    if (withPicker) navigatorTool.closeThrough(this.props, 'AddBuyer');
    else navigatorTool.close(this.props);
  };

  private readonly chooseCategory = (): void => {
    const { category, setCategory } = this.props;
    // Decides by the category chosen at the time of the call. If none was chosen on opening, a
    // newly created one is taken, unless the user has picked another in the meantime. If one was
    // chosen already, `adopt` isn't passed at all.
    const adopt = (added: BuyerCategory) => setCategory((chosen) => chosen ?? added);
    const params = { update: setCategory, adopt: category ? undefined : adopt };
    navigatorTool.setProps(this.props).push('BuyerClass', params);
  };

  private readonly openSubBuyers = (): void => {
    const { saved } = this.props;
    // The row that calls this is drawn only for a saved buyer; a new one has no id to open the
    // page with.
    if (!saved) return;
    const { buyerId, values } = saved;
    navigatorTool.setProps(this.props).push('RelevancyBuyer', { buyerName: values.buyerName ?? '', buyerId });
  };

  protected override _renderForm(): ReactNode {
    const { saved, canEditName, firstField, category, setCategory } = this.props;
    // Only an existing buyer can be disabled, and only by a user with the permission. Otherwise
    // the switch isn't drawn.
    const canDisable = saved && checkPermission(Permission.PERMISSION_BUYER_ENABLE);
    // Shared by the fields of a single line. The remark and the switches set their own colours and
    // padding, as their content isn't aligned to the right.
    const field = { backgroundColor: white, backStyle: styles.field, textRightAlign: true };
    return (
      <Form formName={this.formName} onValueChange={this.handleChange}>
        <CardGap />
        <CardTitle title="基本信息" />
        {canEditName ? (
          <FormTitleInputItem
            {...field}
            {...this._getNetEditStateValue('buyerName')}
            name="buyerName"
            title="买家姓名"
            placeholder="请输入买家姓名（必填）"
            validateType={Kind.buyerName}
            requisite
            maxLength={24}
            isAutoFocus={firstField === 'buyerName'}
          />
        ) : (
          // Not checked: whoever can't change the name can't mend it either.
          <FormLabelItem
            {...field}
            {...this._getNetEditStateValue('buyerName')}
            backStyle={styles.label}
            name="buyerName"
            label="买家姓名"
          />
        )}
        <FormTitleInputItem
          {...field}
          {...this._getNetEditStateValue('buyerPhone')}
          ref={this.phoneField}
          name="buyerPhone"
          title="电话"
          placeholder="录入手机号买家可获取账单推送"
          validateType={Kind.phone}
          requisite={this.state.isPhoneRequired}
        />
        <CategoryRow category={category} choose={this.chooseCategory} clear={() => setCategory(undefined)} />
        <CardGap />
        <FormTitleInputItem
          {...this._getNetEditStateValue('plateNumber')}
          backgroundColor={white}
          backStyle={styles.field}
          name="plateNumber"
          title="备注"
          placeholder="请输入车牌号等备注信息"
          validateType={Kind.carNumber}
          multiline
          numberOfLines={2}
        />
        <CardGap />
        <CardTitle title="赊欠设置" />
        <FormTitleInputItem
          {...field}
          {...this._getNetEditStateValue('creditAlarm')}
          name="creditAlarm"
          title="赊欠限额"
          placeholder="请输入赊欠限额"
          afterText="元"
          validateType={Kind.money}
          isAutoFocus={firstField === 'creditAlarm'}
        />
        <FormTitleInputItem
          {...field}
          {...this._getNetEditStateValue('creditRemindTime')}
          name="creditRemindTime"
          title="赊欠账期"
          placeholder="请输入赊欠账期"
          afterText="天"
          validateType={Kind.day}
          isAutoFocus={firstField === 'creditRemindTime'}
        />
        <CardGap />
        <CardTitle title="其他设置" />
        <FormRadio
          {...this._getNetEditStateValue('shareBillPermission')}
          backgroundColor={white}
          backStyle={styles.field}
          name="shareBillPermission"
          title={<SwitchTitle title="防乱传" hint="开启后电话号码匹配才可以查看账单" />}
          onRadioChange={this.askForPhone}
        />
        {canDisable && (
          <FormRadio
            {...this._getNetEditStateValue('enable')}
            backgroundColor={white}
            backStyle={styles.field}
            name="enable"
            title={<SwitchTitle title="停用买家" />}
          />
        )}
        {saved && <SubBuyerRow buyerId={saved.buyerId} open={this.openSubBuyers} />}
        <CardGap />
      </Form>
    );
  }
}

const SwitchTitle = ({ title, hint }: { title: string; hint?: string }) => (
  <View style={styles.switchTitle}>
    <Text style={styles.switchName}>{title}</Text>
    {hint && <Text style={styles.hint}>{hint}</Text>}
  </View>
);

/**
 * `label` replaces `field` for a name that is only shown. It works because its `backStyle` is
 * written after the spread props; in the reverse order the padding would win.
 */
const styles = StyleSheet.create({
  field: bs.setPaddingVertical(12),
  label: bs.setMinHeight(104),
  switchTitle: { flex: 1 },
  switchName: { ...f.h3, color: color.text_main_color },
  hint: { ...f.h1, ...bs.setMarginTop(4), color: color.text_placeholder },
});
