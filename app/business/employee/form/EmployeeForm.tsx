/*
 * Collects the name, phone number and roles of one employee, then adds a new one or changes the
 * `stored` one. Name and phone go through the inherited form, while the chosen roles live in this
 * component's state and join the values only for the change check and on saving. Pressing save
 * validates the fields first, then checks the roles, then sends: a new employee straight through
 * dispatch, a stored one through saveChanges. Both ways end in succeed, which leaves the page at
 * most once, and not after it has been unmounted.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BaseFormPage, type FormPageState } from '@/common/component/form/BaseFormPage';
import { Form, type FormRecord } from '@/common/component/form/Form';
import { FormTextInputItem } from '@/common/component/form/FormTextInputItem';
import type { SaveChanges } from '@/common/component/form/saveChanges';
import { tellField } from '@/common/component/form/tellField';
import { hasNoValue } from '@/common/component/form/trackedValues';
import { createSending } from '@/common/component/loading.screen/useSending';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { executeOnceDecorator } from '@/core/executeOnce';
import { type FormState, FormValidateType as Kind } from '@/core/form/FormManager';
import type { Clash } from '@/core/mergeChanges';
import type { CallerProps } from '@/core/navigation/navigatorTool';
import type { AppDispatch } from '@/core/store/types';
import { UserInfoManager } from '@/login/UserInfoManager';
import { type EmployeeEntry, employeeAddV640, employUpdateV640 } from '../employeeActions';
import type { EmployeeRole } from '../state';
import { RoleRows } from './RoleRows';
import { areSameRoles, firstRoles, toggleRole } from './roleChoice';

export type StoredEmployee = EmployeeEntry & { id: number };

interface EmployeeFormProps extends CallerProps {
  /** The employee to change; a new one when there is none. */
  stored?: StoredEmployee;
  /**
   * Save takes the adding path unless this and `stored` are both there, so an edit needs both.
   */
  saveChanges?: SaveChanges<StoredEmployee>;
  /**
   * May be empty at first and filled by a later render, which componentDidUpdate waits for.
   */
  employeeRoles: readonly EmployeeRole[];
  /** Stands in the place of roles that didn't come. */
  missingRoles?: ReactNode;
  dispatch: AppDispatch;
}

interface EmployeeValues {
  employeeName: string;
  employeePhone: string;
}

interface EmployeeFormState extends FormPageState<EmployeeValues> {
  /** Ids, also of roles that the stall doesn't offer any more. */
  chosenRoles: readonly number[];
}

export class EmployeeForm extends BaseFormPage<EmployeeFormProps, EmployeeValues, EmployeeFormState> {
  /**
   * An edit starts as loading, since its values are handed over only in componentDidMount. The
   * roles come from the record or else from firstRoles: [] while no roles are known, [0] when none
   * of them is enabled.
   */
  override state: EmployeeFormState = {
    loading: this.props.stored !== undefined,
    isValidate: true,
    isChanged: false,
    chosenRoles: this.props.stored?.roleIdList ?? firstRoles(this.props.employeeRoles),
  };

  /**
   * One for each form: save sends through it and modalCheck asks it, so both speak of the same
   * request.
   */
  private readonly sending = createSending();
  /**
   * Set by leaving after success or by unmounting, whichever comes first.
   */
  private hasLeft = false;

  private get isEdit(): boolean {
    return this.props.stored !== undefined;
  }

  override componentDidMount(): void {
    super.componentDidMount();
    const { stored } = this.props;
    if (stored) this._showRecord({ employeeName: stored.name, employeePhone: stored.phone });
  }

  /**
   * Acts only for a new employee, on the step from no roles to some. The state set here causes
   * another update, but `before` is filled by then, so it doesn't loop. A choice that is already
   * there stays.
   */
  override componentDidUpdate({ employeeRoles: before }: EmployeeFormProps): void {
    const { employeeRoles } = this.props;
    if (this.isEdit || before.length > 0 || employeeRoles.length === 0) return;
    // On a slow line the form was opened before there were roles.
    this.setState(({ chosenRoles }) => ({
      chosenRoles: chosenRoles.length > 0 ? chosenRoles : firstRoles(employeeRoles),
    }));
  }

  /**
   * An answer may still come after this. With hasLeft set, succeed neither goes back nor shows its
   * toast.
   */
  override componentWillUnmount(): void {
    super.componentWillUnmount();
    this.hasLeft = true;
  }

  /**
   * The mode and the person both go into fromName: for person 7 it is modifyEmployee7 or
   * AddEmployee7.
   */
  protected override _pageConfig() {
    const personId = UserInfoManager.getInstance().getPersonId();
    return {
      title: this.isEdit ? '修改人员' : '添加人员',
      fromName: `${this.isEdit ? 'modifyEmployee' : 'AddEmployee'}${personId}`,
      isNetEdit: this.isEdit,
      isNetSave: true,
      confirmTitle: '保存',
    };
  }

  /** Whoever left now would never learn what came of the employee. */
  protected override modalCheck(): boolean {
    return !this.sending.isSending();
  }

  /** Other roles are a change like another name. */
  protected override _selectNeedChangeCheckValues(record: Pick<FormRecord, 'values'>) {
    // Sorts a copy, because sort works in place and would change the state. Taking role 3 out of
    // [3, 12] and giving it back leaves [12, 3], which again reads "3,12" and so is no change.
    const roles = [...this.state.chosenRoles].sort((a, b) => a - b).join();
    return { ...super._selectNeedChangeCheckValues(record), roles };
  }

  /** A role alone is nothing that could be kept. */
  protected override _checkIsValueEmpty({ roles, ...values }: Record<string, unknown>): boolean {
    // `roles` is split off because a new employee has one preselected, so its text is filled
    // before anybody has typed.
    return hasNoValue(values);
  }

  /**
   * Reads state and props inside the updater, so that two quick taps build on each other.
   */
  private readonly toggle = (role: EmployeeRole): void =>
    this.setState(({ chosenRoles }, { employeeRoles }) => ({
      chosenRoles: toggleRole(chosenRoles, role, employeeRoles),
    }));

  protected override _submitOnPress(): FormState<EmployeeValues> {
    // The base class validates and returns the values. The result has to go back at once, so the
    // save isn't awaited.
    const result = super._submitOnPress();
    if (result.isValidate) void this.save(result.values);
    return result;
  }

  @executeOnceDecorator()
  private async save({ employeeName: name, employeePhone }: EmployeeValues): Promise<void> {
    const { stored, saveChanges, dispatch } = this.props;
    const { send } = this.sending;
    // Drops the 0 that stands for none: [0] becomes [] and is turned away below, while [0, 5],
    // left by a tap on role 5, becomes [5].
    const roleIdList = this.state.chosenRoles.filter(Boolean);
    if (roleIdList.length === 0) {
      Toast.show('请选择人员角色');
      return;
    }
    const phone = employeePhone || '';
    if (!stored || !saveChanges) {
      return send(() => dispatch(employeeAddV640({ name, phone, roleIdList }, this.succeed)));
    }
    // Spreading `stored` first keeps the fields that the form doesn't show. Roles given in another
    // order keep the stored array: [12, 3] against a stored [3, 12] is entered as [3, 12].
    return saveChanges({
      // Rights are given as a whole: half of what each of two people has meant would be nobody's choice.
      entered: {
        ...stored,
        name,
        phone,
        roleIdList: areSameRoles(roleIdList, stored.roleIdList) ? stored.roleIdList : roleIdList,
      },
      describe: this.tellChange,
      send,
      // The record comes from saveChanges and may hold what somebody else has saved meanwhile, so
      // it is sent instead of the form's own values.
      save: (record) => dispatch(employUpdateV640(record, this.succeed)),
    });
  }

  /** What somebody else has made of the employee. */
  private readonly tellChange = ({ path: [field] }: Clash, stored: StoredEmployee): string | undefined => {
    if (field === 'name') return tellField('姓名', stored.name);
    if (field !== 'roleIdList') return undefined;
    // Names come from the roles on offer, in their order. A stored id that isn't among them is
    // left out of the text.
    const held = this.props.employeeRoles.filter(({ id }) => stored.roleIdList.includes(id));
    return tellField('人员角色', held.map(({ remark }) => remark).join('、'));
  };

  /**
   * An arrow field, because both actions get it as a bare callback and it needs `this`.
   */
  private readonly succeed = (): void => {
    if (this.hasLeft) return;
    this.hasLeft = true;
    this._cleanAndGoBack();
    Toast.show(this.isEdit ? '修改人员成功' : '新增人员成功');
  };

  /**
   * The phone number can be typed only for a new employee. Role rows report through toggle and not
   * through _onValueChange, as their choice is no field of the form. Without roles RoleRows draws
   * nothing, and missingRoles fills the gap.
   */
  protected override _renderForm(): ReactNode {
    const { employeeRoles, missingRoles } = this.props;
    const { chosenRoles } = this.state;
    return (
      <Form
        formName={this.formName}
        backgroundColor={color.background_white_common}
        onValueChange={this._onValueChange}
      >
        <FormTextInputItem
          {...this._getNetEditStateValue('employeeName')}
          backgroundColor={color.background_white_common}
          name="employeeName"
          title="姓名"
          placeholder="请输入人员姓名"
          validateType={Kind.employeeName}
          requisite
          isAutoFocus
        />
        <FormTextInputItem
          {...this._getNetEditStateValue('employeePhone')}
          backgroundColor={color.background_white_common}
          name="employeePhone"
          title="电话号码"
          placeholder="请输入电话号码,此号码将用于人员登录"
          validateType={Kind.phone}
          requisite
          forbidEdit={this.isEdit}
        />
        <Text accessibilityRole="header" style={styles.heading}>
          人员角色
        </Text>
        {employeeRoles.length === 0 && missingRoles}
        <RoleRows roles={employeeRoles} chosen={chosenRoles} onPress={this.toggle} />
      </Form>
    );
  }
}

const styles = StyleSheet.create({
  heading: {
    ...bs.setMarginTop(32),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(18),
    backgroundColor: color.background_page_common,
    ...bs.setFont(28),
    color: color.text_auxiliary,
  },
});
