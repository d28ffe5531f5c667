import { StyleSheet, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { VRNTextInput } from '@/common/component/form/VRNTextInput';
import { bs } from '@/common/style/bs';
import { FormValidateType } from '@/core/form/FormManager';
import { EntryRow } from './EntryRow';

interface BatchPlateNumberProps {
  plateNumber: string;
  onChange: (text: string) => void;
}

/** A short note that stands with the batch at the counter, such as the truck's plate. */
export function BatchPlateNumber({ plateNumber, onChange }: BatchPlateNumberProps) {
  const open = () => {
    // The dialog is built once: 确定 reads what was typed last.
    let edited: { text: string; isValid: boolean } | undefined;
    Modal.showSquareConfirmModal({
      title: '添加批次说明/车牌号',
      message: (
        <View style={styles.message}>
          <VRNTextInput
            size="small"
            align="left"
            value={plateNumber}
            placeholder="请输入批次说明/车牌号"
            validType={FormValidateType.batchPlateNumber}
            length={10}
            autoFocus
            showClose
            onChangeText={(text, isValid) => {
              edited = { text, isValid };
            }}
          />
        </View>
      ),
      pressConfirm: () => {
        if (!edited?.isValid) return;
        onChange(edited.text.trim());
        Modal.hidden();
      },
    });
  };
  return <EntryRow label="批次说明/车牌号" value={plateNumber} hint="添加" onPress={open} />;
}

const styles = StyleSheet.create({
  message: { ...bs.setPaddingHorizontal(32), ...bs.setPaddingTop(16), ...bs.setPaddingBottom(32) },
});
