import { Children, Component, cloneElement, isValidElement, type ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color } from '@/common/style/color';
import { FormManager, type FormState } from '@/core/form/FormManager';
import type { ItemProps } from './baseItem';
import { type FormPageLife, FormPageLifeContext } from './formPageLife';
import { KeyboardAwareScroll } from './KeyboardAwareScroll';

export type FormRecord = FormState<Record<string, unknown>>;

export interface FormProps {
  /** The name under which the fields are kept. */
  formName?: string;
  /** Forgets what the form holds when it goes away. */
  clearOnClose?: boolean;
  scrollEnabled?: boolean;
  backgroundColor?: ColorValue;
  /** For the scroll area; a form that doesn't scroll has none. */
  style?: StyleProp<ViewStyle>;
  /** Gets all that the form holds after any field has changed. */
  onValueChange?: (record: FormRecord) => void;
  children?: ReactNode;
}

type BoundProps = Pick<ItemProps<unknown>, 'name' | 'getFormName' | 'onValueChange'>;

const boundFields = (children: ReactNode) => Children.toArray(children).filter(isValidElement<BoundProps>);

const fieldNames = (children: ReactNode) => boundFields(children).flatMap(({ props }) => props.name || []);

/** Binds its direct children to the form: each gets the form's name and a handler for its changes. */
export abstract class BaseForm extends Component<FormProps> {
  static override contextType = FormPageLifeContext;
  protected hasClosed = false;

  override componentDidMount(): void {
    // Refusals from an earlier visit. A field on screen is about to check itself; any other could never be mended.
    const { validators } = FormManager.getData(this.getName());
    this.forgetRefusals(Object.keys(validators).filter((name) => !validators[name]));
  }

  override componentDidUpdate({ children }: FormProps): void {
    if (children === this.props.children) return;
    const shown = new Set(fieldNames(this.props.children));
    this.forgetRefusals(fieldNames(children).filter((name) => !shown.has(name)));
  }

  /** A field that isn't shown must not keep the form from being sent. */
  private forgetRefusals(names: string[]): void {
    for (const name of names) FormManager.updateValidate(this.getName(), name, true);
  }

  protected getName(): string {
    return this.props.formName ?? 'form';
  }

  private readonly getFormName = (): string => {
    const { hasLeft } = this.context as FormPageLife;
    return hasLeft || this.hasClosed ? '' : this.getName();
  };

  protected readonly handleValueChange = (): void => {
    const { onValueChange } = this.props;
    if (onValueChange && this.getFormName()) onValueChange(FormManager.getData(this.getName()));
  };

  protected resetChildWithProps(): ReactNode {
    return Children.map(this.props.children, (child) =>
      isValidElement<BoundProps>(child)
        ? cloneElement(child, { getFormName: this.getFormName, onValueChange: this.handleValueChange })
        : child,
    );
  }

  protected _renderContainerView(): ReactNode {
    const { scrollEnabled = true, backgroundColor = color.background_page_common, style } = this.props;
    const fields = <View style={styles.fields}>{this.resetChildWithProps()}</View>;
    return scrollEnabled ? (
      <KeyboardAwareScroll style={[styles.container, { backgroundColor }, style]}>
        {fields}
      </KeyboardAwareScroll>
    ) : (
      <View style={[styles.container, { backgroundColor }]}>{fields}</View>
    );
  }
}

/** The form of an edit page. */
export class Form extends BaseForm {
  override componentWillUnmount(): void {
    if (!this.props.clearOnClose) return;
    // The fields go after their form and must not bring the record back.
    this.hasClosed = true;
    FormManager.reset(this.getName());
  }

  override render(): ReactNode {
    return this._renderContainerView();
  }
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  fields: { flexDirection: 'column', alignItems: 'stretch' },
});
