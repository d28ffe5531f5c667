/*
 * Offers the app's dialogs as plain functions, which need no component around the caller.
 * Confirmations, input dialogs, the unsaved-content question and dialogs without buttons go
 * through showNewModal, which draws a NewModalContent card; showTip fills a NewNormalDialog and
 * goes through showContent. Both paths end in modalLayer.open with the card inside a Container.
 * What is open is known to modalLayer alone, so closing goes through it as well.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ButtonThemeName } from '@/common/component/button/buttonThemes';
import { BottomButton } from '@/common/component/button/VRNButton';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { FixedMessage, MessageArea } from './MessageArea';
import { Container } from './ModalContainer';
import type { ModalModel } from './ModalModel';
import { modalLayer } from './modalLayer';
import { NewModalContent, type NewModalContentProps } from './NewModalContent';
import { NewNormalDialog } from './NewNormalDialog';

type Callback = () => void;

interface TwoButtons {
  pressCancel?: Callback;
  cancelTheme?: ButtonThemeName;
  cancelTitle?: string;
  pressConfirm?: Callback;
  confirmTheme?: ButtonThemeName;
  confirmTitle?: string;
}

interface Question extends TwoButtons {
  title?: string;
  message?: ReactNode;
}

export interface ConfirmModalOptions extends Question {
  maskClosable?: boolean;
  /** Height in design units from which the message scrolls. */
  maxHeight?: number;
  /** The message holds a list, which draws only what shows as long as nothing around it scrolls. */
  scrollsItself?: boolean;
}

/**
 * Has no maskClosable: the function fixes it to false, so that a stray tap can't throw away what
 * was typed.
 */
export interface SquareConfirmModalOptions extends Question {
  extraScrollHeight?: number;
}

export interface BlockModalOptions {
  pressCancel?: Callback;
  pressConfirm?: Callback;
  title?: string;
}

export interface TipOptions {
  message?: ReactNode;
  title?: string;
  confirmTitle?: string;
  pressConfirm?: Callback;
}

/**
 * With both maskClosable and closeIcon false, the card itself offers no way out, and the caller
 * has to call Modal.hidden.
 */
export interface NoFooterModalOptions {
  title?: string;
  message?: ReactNode;
  maskClosable?: boolean;
  closeIcon?: boolean;
}

/** The modal is gone before the caller hears of it: the caller may open the next one. */
const closeThen = (callback?: Callback) => () => {
  modalLayer.hidden();
  callback?.();
};

/**
 * Both buttons close the modal before their callback runs, so a handler needn't call hidden, and
 * one that did so after opening another modal would close that one. Two buttons of 268 units leave
 * 64 of the card's 600 for the gaps.
 */
const drawTwoButtons = ({
  pressCancel,
  cancelTheme = 'borderGray',
  cancelTitle = '取消',
  pressConfirm,
  confirmTheme = 'green',
  confirmTitle = '确定',
}: TwoButtons): ReactNode[] => [
  <BottomButton
    key="cancel"
    title={cancelTitle}
    theme={cancelTheme}
    borderWidth={2}
    style={styles.button}
    onPress={closeThen(pressCancel)}
  />,
  <BottomButton
    key="confirm"
    title={confirmTitle}
    theme={confirmTheme}
    borderWidth={2}
    style={styles.button}
    onPress={closeThen(pressConfirm)}
  />,
];

/**
 * Empty content closes what is open instead of putting up a bare mask. Any falsy content counts,
 * such as null or an empty string.
 */
function showContent(content?: ReactNode, model?: ModalModel): void {
  if (content) modalLayer.open(<Container model={model}>{content}</Container>);
  else modalLayer.hidden();
}

/**
 * The model goes to two places: Container takes the look of the mask and the keyboard margin from
 * it, the card takes maskClosable and onPress for the area around itself.
 */
const showNewModal = ({ model, ...card }: Omit<NewModalContentProps, 'pressClose'>): void =>
  modalLayer.open(
    <Container model={model}>
      <NewModalContent {...card} model={model} />
    </Container>,
  );

function showConfirmModal({
  title = '提示',
  message,
  maskClosable = true,
  maxHeight = 480,
  scrollsItself = false,
  ...buttons
}: ConfirmModalOptions): void {
  // isCustomContent leaves taps beside the card to the card's own stage. A message that scrolls
  // itself goes without MessageArea, so maxHeight has no effect on it.
  showNewModal({
    title,
    message: scrollsItself ? message : <MessageArea message={message} maxHeight={maxHeight} />,
    model: { maskClosable, isCustomContent: true },
    footer: drawTwoButtons(buttons),
  });
}

/** For dialogs with an input: the caller checks what was typed and closes the modal itself. */
function showSquareConfirmModal({
  title = '备注',
  message,
  pressCancel,
  cancelTheme = 'white',
  cancelTitle = '取消',
  pressConfirm,
  confirmTheme = 'white',
  confirmTitle = '确定',
  extraScrollHeight = 72,
}: SquareConfirmModalOptions): void {
  // Only cancel closes here. Confirm merely calls pressConfirm, so the dialog stays until the
  // caller runs Modal.hidden, and without a pressConfirm the button does nothing. A string gets
  // the box of fixed height, while other content, such as an input, is put in as it is.
  showNewModal({
    title,
    titleStyle: styles.squareTitle,
    message: typeof message === 'string' ? <FixedMessage message={message} /> : message,
    model: { maskClosable: false, extraScrollHeight, isCustomContent: true },
    footerBorder: true,
    footer: [
      <BottomButton
        key="cancel"
        title={cancelTitle}
        theme={cancelTheme}
        viewStyle={[styles.half, styles.divider]}
        style={styles.squareButton}
        onPress={closeThen(pressCancel)}
      />,
      <BottomButton
        key="confirm"
        title={confirmTitle}
        theme={confirmTheme}
        titleColor={color.text_green}
        viewStyle={styles.half}
        style={styles.squareButton}
        onPress={() => pressConfirm?.()}
      />,
    ],
  });
}

/** Asks what to do with content that hasn't been submitted. */
function showBlockModal({ pressCancel, pressConfirm, title = '保存' }: BlockModalOptions): void {
  // The title goes into three texts: 保留 gives the question 是否保留, the cancel button 不保留 and the
  // confirm button 保留. No model is passed, so a tap on the mask closes nothing.
  showNewModal({
    title: '提示',
    closeIcon: true,
    message: <FixedMessage message={`您有内容未提交，是否${title}？`} />,
    footer: drawTwoButtons({ pressCancel, cancelTitle: `不${title}`, pressConfirm, confirmTitle: title }),
  });
}

/** What the card of a tip leaves for other content than a text. */
const TIP_CONTENT = 672;

function showTip({ message, title = '提示', confirmTitle = '我知道了', pressConfirm }: TipOptions): void {
  const confirm = (
    <View style={styles.tipFooter}>
      <BottomButton title={confirmTitle} style={styles.tipButton} onPress={closeThen(pressConfirm)} />
    </View>
  );
  // The dialog and the container each get their own maskClosable. A text passes undefined as its
  // height and so falls back to MessageArea's 480 units; other content may reach 672 before it
  // scrolls.
  showContent(
    <NewNormalDialog
      title={title}
      message={
        <MessageArea
          message={message}
          maxHeight={typeof message === 'string' ? undefined : TIP_CONTENT}
          textColor={color.text_main_title}
        />
      }
      footer={[confirm]}
      model={{ maskClosable: true }}
    />,
    { maskClosable: true, isCustomContent: true },
  );
}

function showNoFooterModal({
  title = '提示',
  message,
  maskClosable = true,
  closeIcon = false,
}: NoFooterModalOptions): void {
  // Without a footer the card draws no button row.
  showNewModal({
    title,
    message: <MessageArea message={message} />,
    model: { maskClosable, isCustomContent: true },
    closeIcon,
  });
}

/** The one dialog of the app. Opening a modal closes the one that is open, without calling its callbacks. */
export const Modal = {
  getInstance: () => modalLayer,
  isHidden: modalLayer.isHidden,
  hidden: modalLayer.hidden,
  showWithContent: (content?: ReactNode, maskClosable?: boolean, isCustomContent?: boolean) =>
    showContent(content, { maskClosable, isCustomContent }),
  showContent,
  showNewModal,
  showConfirmModal,
  showSquareConfirmModal,
  showBlockModal,
  showTip,
  showNoFooterModal,
};

const styles = StyleSheet.create({
  button: { ...bs.setWidth(268), ...bs.setHeight(80) },
  squareTitle: bs.setHeight(80),
  half: { flex: 1, alignItems: 'center' },
  divider: { ...bs.setBorderRightWidth(1.5), borderRightColor: '#EEEEEE' },
  squareButton: { ...bs.setWidth(276), ...bs.setHeight(112) },
  tipFooter: { flex: 1, alignItems: 'center' },
  tipButton: { ...bs.setWidth(552), ...bs.setHeight(80) },
});
