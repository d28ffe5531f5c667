import { Modal } from '../../../../base/common/components/VRNDialog/Modal';
import { Toast } from '../../../../base/common/components/VRNToast/Toast';
import { permissionTip } from '../../../../core/appConstants';
import {
  AuthorizeModule,
  type PermissionAnswer,
  type PermissionKind,
  requestPermission,
} from '../../../../platform/authorize';
import { getAppName } from '../../../../platform/brand';
import { isiOS } from '../../../../platform/flags';
import { type PictureResult, pickPictures, takePhoto } from '../../../../platform/pictures';
import { vrnEnv } from '../../../../platform/vrnEnv';
import { type PictureItem, PictureStatus } from './PictureItem';

export type PictureSource = 'camera' | 'album';

const size = { quality: 0.5, maxWidth: 1000, maxHeight: 20000 };

const wayToSettings: Record<PictureSource, () => string> = {
  camera: () => `在设置-应用-${getAppName()}-权限中开启相机权限,以正常使用拍照等功能`,
  album: () => `在设置-应用-${getAppName()}-权限中开启相册权限，以正常使用上传记录等功能`,
};

// The owner of the pictures may be a dialog, which has to stay.
const overDialog = Modal.getInstance().over;

function showSettingsDialog(source: PictureSource): false {
  overDialog(() =>
    Modal.showConfirmModal({
      title: '权限申请',
      message: wayToSettings[source](),
      pressConfirm: () => vrnEnv.openSettings(),
    }),
  );
  return false;
}

interface Question {
  kind: PermissionKind;
  source: PictureSource;
  check: () => Promise<PermissionAnswer>;
  title: string;
  reason: () => string;
}

const questions: Record<PermissionKind, Question> = {
  camera: {
    kind: 'camera',
    source: 'camera',
    check: () => vrnEnv.checkCameraPermission(),
    title: '相机权限使用说明：',
    reason: () => `${getAppName()}需要您开启相机权限，用于拍照上传历史赊欠账目图片等内容`,
  },
  savePictures: {
    kind: 'savePictures',
    source: 'album',
    check: () => vrnEnv.checkSavePermission(),
    title: '读取存储权限使用说明：',
    reason: () => `${getAppName()}需要您开启存储权限，用于保存图片到相册`,
  },
};

/** Whether the permission is there in the end. While the system asks for it, a notice says what it is for. */
async function ask({ kind, source, check, title, reason }: Question): Promise<boolean> {
  const known = await check();
  if (known === 'granted') return true;
  if (known === 'never_ask_again') return showSettingsDialog(source);
  const closeNotice = overDialog(() => permissionTip(title, reason()));
  try {
    return (await requestPermission(kind)) === 'granted';
  } finally {
    closeNotice();
  }
}

async function isAllowed(source: PictureSource): Promise<boolean> {
  if (isiOS) {
    const answer = await (source === 'camera'
      ? AuthorizeModule.isCameraAuthorized()
      : AuthorizeModule.isAlbumReadAuthorized());
    return answer === 1 || showSettingsDialog(source);
  }
  if (source === 'camera' && !(await ask(questions.camera))) return false;
  return ask(questions.savePictures);
}

function toItem(result: PictureResult): PictureItem | undefined {
  if (result.kind === 'failed') Toast.show('图片无法读取，请重新选择');
  if (result.kind !== 'picked') return undefined;
  const [{ uri, fileName }] = result.pictures;
  const timestamp = Math.floor(Date.now() / 1000) * 1000;
  return { timestamp, type: 'image', path: '', uri, fileName, status: PictureStatus.uploading };
}

/** A new picture, or none when the person or the system didn't want one. */
export async function pickPicture(source: PictureSource): Promise<PictureItem | undefined> {
  if (!(await isAllowed(source))) return undefined;
  return toItem(await (source === 'camera' ? takePhoto(size) : pickPictures(size)));
}
