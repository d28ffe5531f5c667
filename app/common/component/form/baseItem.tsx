import { isValidElement, PureComponent, type ReactNode } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { check } from '@/core/check';
import { FormManager, type FormValidateType, formResetEvent, formUpdateEvent } from '@/core/form/FormManager';
import { type DeviceEventSubscription, deviceEvents } from '@/platform/deviceEvents';
import { type FieldsForm, FormContext } from './formContext';
import { onceAtRest } from './onceAtRest';
import {
  checkFactory,
  type FormValidateModel,
  InitialFormValidateModel,
  validateFactory,
} from './validation';

export interface ItemProps<V> {
  /** The field's key inside the form. */
  name?: string;
  title?: ReactNode;
  requisite?: boolean;
  validateType?: FormValidateType;
  /** Taken on mounting and whenever it changes to another one. An empty value counts as none given. */
  value?: V | null;
  /** The value is that of a record: until somebody touches it, it is valid, whatever could be typed today. */
  isStored?: boolean;
  /** Clears the field's stored value when the field goes away. */
  isNeedReset?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Spans the screen, without side margins. */
  isFullWidth?: boolean;
  backgroundColor?: ColorValue;
  tipBackgroundColor?: ColorValue;
  contentBackgroundColor?: ColorValue;
  backStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<ViewStyle>;
}

export interface ItemState<V> {
  value: V | '';
  validator: FormValidateModel;
  isFocus: boolean;
}

/** A subclass with more state adds to it. */
export const initialItemState = { value: '', validator: InitialFormValidateModel, isFocus: false } as const;

/** Parents often build the same record anew for each drawing. */
const isSameValue = (a: unknown, b: unknown): boolean =>
  a === b || (typeof a === 'object' && typeof b === 'object' && JSON.stringify(a) === JSON.stringify(b));

/**
 * The base of every form field. It keeps the field's value and validity in the form's record too, which outlives
 * the field: a field that is shown again under the same names gets its value back. Subclasses draw, and hand
 * every new value to `_onChange`.
 */
export abstract class baseItem<
  V = string,
  P extends ItemProps<V> = ItemProps<V>,
  S extends ItemState<V> = ItemState<V>,
> extends PureComponent<P, S> {
  static override contextType = FormContext;
  override state = initialItemState as ItemState<V> as S;

  /** The value itself. The state only mirrors it for drawing and may lag behind. */
  protected current: V | '' = '';
  private isRefused = false;
  protected readonly validatorCheck = checkFactory(this.props.validateType);

  protected readonly timeOutInterval: number = 50;
  protected timeOut?: ReturnType<typeof setTimeout>;
  protected updateEmitter?: DeviceEventSubscription;
  protected resetEmitter?: DeviceEventSubscription;

  override componentDidMount(): void {
    this.setupPage();
  }

  override componentDidUpdate(prevProps: Readonly<P>): void {
    if (prevProps.value !== this.props.value) this.checkValueChangeWithProps(this.props);
  }

  override componentWillUnmount(): void {
    this.clearAsynTimeOut();
    this.updateEmitter?.remove();
    this.resetEmitter?.remove();
    if (this.props.isNeedReset) this.storeValue('');
    // A field that isn't shown must not keep the form from being sent.
    if (this.isRefused) this.storeValidity(true);
  }

  getProps(): Readonly<P> {
    return this.props;
  }

  protected formName(): string {
    return (this.context as FieldsForm).getName();
  }

  protected tellForm(): void {
    (this.context as FieldsForm).tellOfChange();
  }

  private storeValue(value: V | ''): void {
    const form = this.formName();
    if (form) FormManager.updateValue(form, this.props.name ?? '', value);
  }

  private storeValidity(isValid: boolean): void {
    this.isRefused = !isValid;
    const form = this.formName();
    if (form) FormManager.updateValidate(form, this.props.name ?? '', isValid);
  }

  protected mirror(change: Partial<ItemState<V>>): void {
    this.setState(change as Pick<S, keyof ItemState<V>>);
  }

  protected _setValue(value: V | ''): void {
    this.current = value;
    this.mirror({ value });
    this.storeValue(value);
  }

  /** With `special`, only the faults that are worth a message while the user types. */
  _validate(value: V | '' = this.current, special = false): void {
    const { validateType, requisite, isStored } = this.props;
    const validator =
      isStored && value === this.props.value
        ? InitialFormValidateModel
        : validateFactory(value, validateType, requisite, special);
    this.show(validator);
    this.storeValidity(validator.isValid);
  }

  private show(validator: FormValidateModel): void {
    onceAtRest(() => this.mirror({ validator }));
  }

  /** The one way in for a new value, from the user or from the parent. */
  protected _onChange(value: V | ''): void {
    const { isRealTime, isCheckSpecialRealTime } = this.validatorCheck;
    this._setValue(value);
    if (isRealTime || check.isEmpty(value)) this._validate(value);
    else if (isCheckSpecialRealTime) this._validate(value, true);
    else this.show(InitialFormValidateModel);
    this.tellForm();
  }

  /** The delays let the whole form mount first. */
  protected setupPage(): void {
    const form = this.formName();
    this.updateEmitter = deviceEvents.addListener(formUpdateEvent(form), () => this._validate());

    if (!check.isEmptyNew(this.props.value)) {
      this.later(10, () => this.checkValueChangeWithProps(this.props));
      return;
    }
    if (!form) return;

    this.later(this.timeOutInterval, () => this.restore());
    this.resetEmitter = deviceEvents.addListener(formResetEvent(form), () => this.storeValue(''));
  }

  private restore(): void {
    const stored = FormManager.getValue<V>(this.formName(), this.props.name ?? '');
    if (!stored) {
      this.storeValidity(!this.props.requisite);
      return;
    }
    this.current = stored;
    this.mirror({ value: stored });
    this._validate(stored);
  }

  private later(delay: number, action: () => void): void {
    this.clearAsynTimeOut();
    this.timeOut = setTimeout(action, delay);
  }

  protected clearAsynTimeOut(): void {
    clearTimeout(this.timeOut);
  }

  /** Follows the parent's value; a change to an empty one is none. */
  protected checkValueChangeWithProps({ value }: Readonly<P>): void {
    if (value === undefined || value === null || check.isEmptyNew(value)) return;
    if (!isSameValue(value, this.current)) this._onChange(value);
  }

  protected _renderTitleView(): ReactNode {
    const { title, requisite, isFullWidth, titleStyle, tipBackgroundColor } = this.props;
    if (!title) return null;
    const background = { backgroundColor: tipBackgroundColor ?? color.background_white_common };
    const mark = requisite && <Text style={styles.requisite}> (必填)</Text>;
    if (isValidElement(title)) {
      return (
        <View style={[styles.elementTitle, background]}>
          {title}
          {mark}
        </View>
      );
    }
    return (
      <View style={[styles.titleRow, isFullWidth && styles.fullWidthTitle, background, titleStyle]}>
        <Text style={styles.title}>{title}</Text>
        {mark}
      </View>
    );
  }

  protected _backgroundStyle(): StyleProp<ViewStyle> {
    const { isFullWidth, backgroundColor, backStyle } = this.props;
    return [
      !isFullWidth && styles.inset,
      { backgroundColor: backgroundColor ?? color.background_page_common },
      backStyle,
    ];
  }

  protected _contentBackgroundStyle(): StyleProp<ViewStyle> {
    const { contentBackgroundColor: backgroundColor } = this.props;
    return [styles.content, backgroundColor !== undefined && { backgroundColor }];
  }

  protected _contentStyle(): StyleProp<ViewStyle> {
    return null;
  }
}

const requisite: TextStyle = { ...f.h2, color: color.text_red_warning };

const styles = StyleSheet.create({
  titleRow: {
    flexDirection: 'row',
    ...bs.setPaddingTop(32),
    ...bs.setPaddingBottom(16),
  },
  fullWidthTitle: bs.setPaddingLeft(32),
  elementTitle: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  title: { ...f.h2, color: color.text_main_title },
  requisite,
  inset: bs.setPaddingHorizontal(32),
  content: {
    flexDirection: 'row',
    alignItems: 'stretch',
    backgroundColor: color.background_white_common,
  },
});
