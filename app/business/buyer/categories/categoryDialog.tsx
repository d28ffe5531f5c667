import { StyleSheet, View } from 'react-native';
import { Modal } from '../../../base/common/components/VRNDialog/Modal';
import { VRNTextInput } from '../../../common/component/form/VRNTextInput';
import { Loading } from '../../../common/component/loading.screen/Loading';
import { bs } from '../../../common/style/bs';
import { FormValidateType } from '../../../core/form/FormManager';

const LONGEST_NAME = 8;

interface CategoryDialog {
  title: string;
  /** The present name; a new category has none. */
  name?: string;
  /** Sends a name that has passed; resolves with whether the backend has taken it, which closes the dialog. */
  save: (categoryName: string) => Promise<boolean>;
}

/** Asks for the name of a category. */
export function showCategoryDialog({ title, name = '', save }: CategoryDialog): void {
  // The dialog is built once: 确定 reads what was typed last.
  let typed = { text: name, isValid: name !== '' };
  let isSaving = false;

  const confirm = async () => {
    if (isSaving || !typed.isValid) return;
    isSaving = true;
    const endWait = Loading.waiting();
    const isSaved = await save(typed.text);
    endWait();
    isSaving = false;
    // The user may have closed it meanwhile, and opened another one.
    if (isSaved && dialog?.isOpen()) Modal.hidden();
  };

  Modal.showSquareConfirmModal({
    title,
    message: (
      <View style={styles.message}>
        <VRNTextInput
          size="small"
          align="left"
          value={name}
          placeholder="请输入分类名称"
          validType={FormValidateType.categoryName}
          length={LONGEST_NAME}
          autoFocus
          showClose
          onChangeText={(text, isValid) => {
            typed = { text, isValid };
          }}
        />
      </View>
    ),
    pressConfirm: () => void confirm(),
  });
  const dialog = Modal.getInstance().layer;
}

const styles = StyleSheet.create({
  message: { ...bs.setPaddingHorizontal(32), ...bs.setPaddingTop(16), ...bs.setPaddingBottom(32) },
});
