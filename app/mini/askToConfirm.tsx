import { Keyboard } from 'react-native';
import { Emphasis, MessageText } from '../base/common/components/VRNDialog/MessageArea';
import { Modal } from '../base/common/components/VRNDialog/Modal';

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
      <MessageText>
        确定要{title} <Emphasis>{name}</Emphasis> 吗？{more}
      </MessageText>
    ),
    confirmTheme: 'danger',
    confirmTitle: title,
    pressConfirm,
  });
};
