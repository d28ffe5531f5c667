import { Component, type ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { color } from '@/common/style/color';
import { FormManager, type FormState } from '@/core/form/FormManager';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { PageContainer } from '../page/PageContainer';
import type { FormRecord } from './Form';
import { type FormPageLife, FormPageLifeContext } from './formPageLife';
import { hasNoValue, trackedValues } from './trackedValues';

export interface FormPageConfig {
  title?: string;
  /** The page edits an existing record, and says itself when the record is in place. */
  isNetEdit?: boolean;
  /** The page saves to the backend. With neither flag, the page keeps a draft. */
  isNetSave?: boolean;
  /** The name of the page's form; see `formName`. */
  fromName: string;
  confirmTitle?: string;
  /** Fields that may be lost without a question. */
  ignoreChangeKeys?: readonly string[];
  hiddenConfirm?: boolean;
}

export interface FormPageState<Values> {
  /** What the fields start with. */
  values?: Partial<Values>;
  loading: boolean;
  isValidate: boolean;
  isChanged: boolean;
}

const SNAPSHOT_DELAY = 50;

/** Names of the forms on open pages. */
const openForms = new Set<string>();
let ownNames = 0;

/** The colours of the pages' headers, also for a `LoadedForm` around one. */
export const formPageColors = {
  headerTitleColor: color.pagetTitleBalckColor,
  ItemsColor: color.text_green,
} as const;

/**
 * The base of the edit pages. A page returns its own `_pageConfig`, draws a `Form` named `formName` in `_renderForm`,
 * with `_onValueChange` as its handler, and saves in `_submitOnPress`. A page with a `componentDidMount` of its
 * own calls the base's first.
 */
export class BaseFormPage<
  P extends CallerProps = CallerProps,
  Values extends object = Record<string, unknown>,
  S extends FormPageState<Values> = FormPageState<Values>,
> extends Component<P, S> {
  override state = { loading: false, isValidate: true, isChanged: false } as S;

  /** The tracked values as they were when the page was ready, as a text. */
  protected originValue = '';
  protected isDataReady = false;
  private snapshotTimer?: ReturnType<typeof setTimeout>;
  private readonly life: FormPageLife = { hasLeft: false };
  private name?: string;

  /**
   * The name of the page's form. A new record may begin with what an earlier page has left under it. Otherwise the form
   * belongs to this page alone: another one of its kind may lie above it.
   */
  protected get formName(): string {
    const { fromName, isNetEdit } = this._pageConfig();
    const isAbove = !this.isDraft() && openForms.has(fromName);
    this.name ??= isNetEdit || isAbove ? `${fromName}/${++ownNames}` : fromName;
    return this.name;
  }

  private hasOwnForm(): boolean {
    return this.formName !== this._pageConfig().fromName;
  }

  override componentDidMount(): void {
    // An app that was closed has left its entries.
    if (this.hasOwnForm()) FormManager.reset(this.formName);
    openForms.add(this.formName);
    this._updateOriginValue();
    if (!this._pageConfig().isNetEdit) this.change({ isChanged: true });
  }

  override componentWillUnmount(): void {
    clearTimeout(this.snapshotTimer);
    openForms.delete(this.formName);
    if (this.hasOwnForm()) this.clean();
  }

  /** Redraws the page only for a real change. */
  protected change(change: Partial<FormPageState<Values>>): void {
    this.setState((state) => {
      const keys = Object.keys(change) as (keyof FormPageState<Values>)[];
      const isSame = keys.every((key) => state[key] === change[key]);
      return isSame ? null : (change as Pick<S, keyof FormPageState<Values>>);
    });
  }

  /** With false, back does nothing at all. */
  protected modalCheck(): boolean {
    return true;
  }

  protected _checkIsValueEmpty(values: Record<string, unknown>): boolean {
    return hasNoValue(values);
  }

  protected showDialog(): void {
    if (this.isDraft()) {
      Modal.showBlockModal({
        title: '保留',
        pressCancel: () => this._cleanAndGoBack(),
        pressConfirm: () => this._goBack(),
      });
    } else {
      Modal.showBlockModal({
        title: '保存',
        pressCancel: () => this._cleanAndGoBack(),
        pressConfirm: () => this._submitOnPress(),
      });
    }
  }

  private isDraft(): boolean {
    const { isNetEdit, isNetSave } = this._pageConfig();
    return !isNetEdit && !isNetSave;
  }

  /** The page's entries are done with. */
  protected clean(): void {
    this.life.hasLeft = true;
    FormManager.reset(this.formName);
  }

  protected _cleanAndGoBack(): void {
    this.clean();
    this._goBack();
  }

  /** For a field's properties: the value that it starts with, if there is one. */
  protected _getNetEditStateValue<Name extends keyof Values>(
    name: Name,
  ): { value?: Values[Name]; isStored?: boolean } {
    const value = this.state.values?.[name];
    return value ? { value, isStored: this._pageConfig().isNetEdit } : {};
  }

  protected _fetchLocalValue<Name extends keyof Values & string>(name: Name): Values[Name] | undefined {
    const value = FormManager.getValue<Values[Name]>(this.formName, name);
    return value === '' ? undefined : value;
  }

  /**
   * Shows an existing record in a page that was `loading` until now. Give all fields, the empty ones too, so that
   * none keeps an older value.
   */
  protected _showRecord(values: Partial<Values>): void {
    for (const [name, value] of Object.entries(values)) {
      FormManager.updateValue(this.formName, name, value ?? '');
    }
    this.change({ values, loading: false });
    this._updateOriginValue(true);
  }

  /** Remembers the present values as unchanged; `delayed` first lets the fields take theirs. */
  protected _updateOriginValue(delayed = false): void {
    if (!delayed) {
      const record = this.readForm();
      this._onValueChange(record);
      this.originValue = this.trackedText(record);
      return;
    }
    // Counted from the drawing that brings the fields in, since their own delays begin there.
    this.setState(null, () => {
      clearTimeout(this.snapshotTimer);
      this.snapshotTimer = setTimeout(() => {
        this.originValue = this.trackedText(this.readForm());
        this.isDataReady = true;
        this.change({ isChanged: false });
      }, SNAPSHOT_DELAY);
    });
  }

  private readForm(): FormRecord {
    return FormManager.getData(this.formName);
  }

  protected _selectNeedChangeCheckValues({ values }: Pick<FormRecord, 'values'>): Record<string, unknown> {
    return trackedValues(values, this._pageConfig().ignoreChangeKeys);
  }

  private trackedText(record: FormRecord): string {
    return JSON.stringify(this._selectNeedChangeCheckValues(record));
  }

  protected _pageConfig(): FormPageConfig {
    return {
      title: '',
      isNetEdit: false,
      isNetSave: true,
      fromName: 'fromName',
      confirmTitle: '保存',
      ignoreChangeKeys: [],
      hiddenConfirm: false,
    };
  }

  protected _renderForm(): ReactNode {
    return null;
  }

  /** Checks every field and gives what the form holds. A page saves only when `isValidate` is true. */
  protected _submitOnPress(): FormState<Values> {
    const result = FormManager.submitAndGetData<Values>(this.formName);
    // No field is there to check itself.
    if (this.state.loading) result.isValidate = false;
    this._updateValidate(result);
    return result;
  }

  protected _updateValidate({ isValidate }: { isValidate: boolean } = this.readForm()): void {
    this.change({ isValidate });
  }

  /** The header's back. What a page adds to `_goBack` belongs to its own ways out. */
  protected _checkGoBack(): void {
    if (this.blockSideslipBack()) return;
    navigatorTool.close(this.props);
    if (!this.isDraft()) this.clean();
  }

  protected _goBack(): void {
    navigatorTool.close(this.props);
  }

  protected readonly _onValueChange = (record: FormRecord): void => {
    if (!this._pageConfig().isNetEdit || this.isDataReady) {
      this.change({ isChanged: this.trackedText(record) !== this.originValue });
    }
    this._updateValidate(record);
  };

  /** The leave check. True keeps the user on the page. */
  protected readonly blockSideslipBack = (): boolean => {
    if (!this.modalCheck()) return true;
    const record = this.readForm();
    if (this._checkIsValueEmpty(this._selectNeedChangeCheckValues(record))) return false;
    if (this.trackedText(record) === this.originValue) return false;
    this.showDialog();
    return true;
  };

  private readonly pressBack = (): void => {
    Keyboard.dismiss();
    this._checkGoBack();
  };

  private readonly pressConfirm = (): boolean => {
    Keyboard.dismiss();
    return this._submitOnPress().isValidate;
  };

  override render(): ReactNode {
    const { title, hiddenConfirm, confirmTitle = '保存' } = this._pageConfig();
    return (
      <FormPageLifeContext.Provider value={this.life}>
        <PageContainer
          title={title}
          headerBackgroundColor={color.pageBackgroundWhiteColor}
          {...formPageColors}
          showBottomLine
          statusBarStyle="dark"
          loading={this.state.loading}
          blockSideslipBack={this.blockSideslipBack}
          leftItem={{ layout: 'back', onPress: this.pressBack }}
          rightItem={
            hiddenConfirm ? null : { layout: 'confirm', title: confirmTitle, onPress: this.pressConfirm }
          }
        >
          {this._renderForm()}
        </PageContainer>
      </FormPageLifeContext.Provider>
    );
  }
}
