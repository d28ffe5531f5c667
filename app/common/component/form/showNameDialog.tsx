import { StyleSheet, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { bs } from '@/common/style/bs';
import { FormValidateType } from '@/core/form/FormManager';
import { createSending } from '../loading.screen/useSending';
import { VRNTextInput } from './VRNTextInput';

/** What a name has to be like. */
interface NameRule {
  placeholder: string;
  validType: FormValidateType;
  /** In characters. */
  length: number;
}

/** Of categories, whatever they sort. */
export const categoryNameRule: NameRule = {
  placeholder: '请输入分类名称',
  validType: FormValidateType.categoryName,
  length: 8,
};

interface NameDialog {
  title: string;
  rule: NameRule;
  /** The present name; something new has none. */
  name?: string;
  /** Sends a name that has passed; resolves with whether the backend has taken it, which closes the dialog. */
  save: (name: string) => Promise<boolean>;
}

/** Asks for the name of something that the stall names itself. */
export function showNameDialog({ title, rule, name = '', save }: NameDialog): void {
  // The dialog is built once: 确定 reads what was typed last.
  let typed = { text: name, isValid: name !== '' };
  const { send } = createSending();
  const saveName = async () => {
    // The user may have closed it meanwhile, and opened another one.
    if ((await save(typed.text)) && dialog?.isOpen()) Modal.hidden();
  };

  Modal.showSquareConfirmModal({
    title,
    message: (
      <View style={styles.message}>
        <VRNTextInput
          {...rule}
          size="small"
          align="left"
          value={name}
          autoFocus
          showClose
          onChangeText={(text, isValid) => {
            typed = { text, isValid };
          }}
        />
      </View>
    ),
    pressConfirm: () => typed.isValid && void send(saveName),
  });
  const dialog = Modal.getInstance().layer;
}

const styles = StyleSheet.create({
  message: { ...bs.setPaddingHorizontal(32), ...bs.setPaddingTop(16), ...bs.setPaddingBottom(32) },
});
