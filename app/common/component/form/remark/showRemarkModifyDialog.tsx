/*
 * Opens a confirm dialog for a remark and, unless hidden, its pictures. One RemarkDraft is made
 * per call and shared by the content, which writes to it, and the confirm handler, which reads the
 * latest state from it. Confirming is refused while the text is invalid or an upload is running;
 * otherwise the result goes to `onChange` and the dialog closes afterwards.
 */
import { useMemo, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { bs } from '@/common/style/bs';
import { FOLDER_TYPE } from '@/core/enums';
import { MultiLineTextInput } from '../MultiLineTextInput';
import { addTile } from '../pictures/PictureItem';
import { PictureUploadGrid } from '../pictures/PictureUploadGrid';
import { type UploadFolder, uploadPicture } from '../pictures/uploadPicture';
import { RemarkDraft } from './RemarkDraft';

export interface RemarkDialogOptions {
  remark?: string | null;
  /** Where the remark's pictures lie. */
  imgs?: readonly string[] | null;
  /** Gets the text as typed and the places of the pictures. */
  onChange?: (text: string, paths: string[]) => void;
  title?: string;
  hideImg?: boolean;
  remarkMaxLength?: number;
  uploadApi?: UploadFolder;
}

interface RemarkContentProps {
  draft: RemarkDraft;
  maxLength: number;
  hideImg: boolean;
}

function RemarkContent({ draft, maxLength, hideImg }: RemarkContentProps) {
  // The snapshot has to stay the same array until something changes, and the draft ensures this by
  // replacing its list. Typing notifies nobody, so it causes no render here.
  const pictures = useSyncExternalStore(draft.subscribe, draft.getPictures);
  // The tile for adding is appended for display only and never enters the draft, so it can't end
  // up among the paths.
  const value = useMemo(() => [...pictures, addTile], [pictures]);
  return (
    <View style={styles.content}>
      <MultiLineTextInput
        autoFocus
        placeholder="请输入备注"
        value={draft.text}
        maxLength={maxLength}
        inputHeight={hideImg ? 300 : 176}
        onChangeText={draft.changeText}
      />
      {!hideImg && (
        <View style={styles.pictures}>
          <PictureUploadGrid
            cellTitle="上传图片"
            value={value}
            uploadFile={draft.uploads.uploadFile}
            deleteFile={draft.uploads.deleteFile}
          />
        </View>
      )}
    </View>
  );
}

/** Asks for a remark and its pictures. Pictures are uploaded as soon as they are picked. */
export function showRemarkModifyDialog({
  remark,
  imgs,
  onChange,
  title = '订单备注',
  hideImg = false,
  remarkMaxLength = 200,
  uploadApi = FOLDER_TYPE.order,
}: RemarkDialogOptions): void {
  const draft = new RemarkDraft(remark ?? '', imgs ?? [], (picture) => uploadPicture(picture, uploadApi));
  const modal = Modal.getInstance();

  const confirm = () => {
    // Says nothing more, since the input already shows its own message.
    if (!draft.isValid) return;
    if (draft.uploads.isUploading) {
      Toast.show('图片上传中，请等待');
      return;
    }
    onChange?.(draft.text, draft.uploads.paths);
    // The caller may have opened the next dialog, which has to stay.
    setTimeout(() => {
      // Compares layers at the time of closing: if `onChange` has opened another dialog, the
      // current layer is no longer this one and stays open.
      if (modal.layer === own) Modal.hidden();
    });
  };

  Modal.showSquareConfirmModal({
    title,
    message: <RemarkContent draft={draft} maxLength={remarkMaxLength} hideImg={hideImg} />,
    pressConfirm: confirm,
  });
  // Read only after showing, when the layer is this dialog's own. `confirm` may refer to it
  // because it runs on a later press.
  const own = modal.layer;
}

const styles = StyleSheet.create({
  content: bs.setPadding(32),
  pictures: bs.setMarginRight(-16),
});
