import { Keyboard, StyleSheet, Text } from 'react-native';
import { Modal } from '../base/common/components/VRNDialog/Modal';
import { bs } from '../common/style/bs';
import { color } from '../common/style/color';

interface Question {
  /** What is done, as the button says it. */
  title: string;
  /** What it is done to. */
  name: string | undefined;
  more?: string;
  pressConfirm: () => void;
}

/** 确定要删除 name 吗？ */
export const askToConfirm = ({ title, name, more = '', pressConfirm }: Question): void => {
  Keyboard.dismiss();
  Modal.showConfirmModal({
    message: (
      <Text style={styles.question}>
        确定要{title} <Text style={styles.name}>{name}</Text> 吗？{more}
      </Text>
    ),
    confirmTheme: 'danger',
    confirmTitle: title,
    pressConfirm,
  });
};

const styles = StyleSheet.create({
  question: { ...bs.setFont(32), textAlign: 'center', color: color.text_normal_black },
  name: { fontWeight: 'bold' },
});
