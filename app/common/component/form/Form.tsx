import { Component, type ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color } from '@/common/style/color';
import { FormManager, type FormState } from '@/core/form/FormManager';
import { type FieldsForm, FormContext } from './formContext';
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

/** Binds all fields in it, however deep they stand. */
export abstract class BaseForm extends Component<FormProps> {
  static override contextType = FormPageLifeContext;
  protected hasClosed = false;

  override componentDidMount(): void {
    // Refusals from an earlier visit. A field on screen is about to check itself; any other could never be mended.
    const { validators } = FormManager.getData(this.getName());
    for (const name of Object.keys(validators)) {
      if (!validators[name]) FormManager.updateValidate(this.getName(), name, true);
    }
  }

  protected getName(): string {
    return this.props.formName ?? 'form';
  }

  private readonly fieldsForm: FieldsForm = {
    getName: () => {
      const { hasLeft } = this.context as FormPageLife;
      return hasLeft || this.hasClosed ? '' : this.getName();
    },
    tellOfChange: () => {
      const { onValueChange } = this.props;
      if (onValueChange && this.fieldsForm.getName()) onValueChange(FormManager.getData(this.getName()));
    },
  };

  protected _renderContainerView(): ReactNode {
    const { scrollEnabled = true, backgroundColor = color.background_page_common, style } = this.props;
    const fields = (
      <FormContext.Provider value={this.fieldsForm}>
        <View style={styles.fields}>{this.props.children}</View>
      </FormContext.Provider>
    );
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
