import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { permissionTip } from '@/core/appConstants';
import {
  AuthorizeModule,
  type PermissionAnswer,
  type PermissionKind,
  requestPermission,
} from '@/platform/authorize';
import { getAppName } from '@/platform/brand';
import { isiOS } from '@/platform/flags';
import { vrnEnv } from '@/platform/vrnEnv';

export type PictureSource = 'camera' | 'album';

const wayToSettings: Record<PictureSource, () => string> = {
  camera: () => `在设置-应用-${getAppName()}-权限中开启相机权限,以正常使用拍照等功能`,
  album: () => `在设置-应用-${getAppName()}-权限中开启相册权限，以正常使用上传记录等功能`,
};

// The owner of the pictures may be a dialog, which has to stay.
const overDialog = Modal.getInstance().over;

function showSettingsDialog(source: PictureSource, confirmTitle?: string): void {
  overDialog(() =>
    Modal.showConfirmModal({
      title: '权限申请',
      message: wayToSettings[source](),
      confirmTitle,
      pressConfirm: () => vrnEnv.openSettings(),
    }),
  );
}

interface Question {
  kind: PermissionKind;
  check: () => Promise<PermissionAnswer>;
  title: string;
  reason: () => string;
}

const questions: Record<PermissionKind, Question> = {
  camera: {
    kind: 'camera',
    check: () => vrnEnv.checkCameraPermission(),
    title: '相机权限使用说明：',
    reason: () => `${getAppName()}需要您开启相机权限，用于拍照上传历史赊欠账目图片等内容`,
  },
  savePictures: {
    kind: 'savePictures',
    check: () => vrnEnv.checkSavePermission(),
    title: '读取存储权限使用说明：',
    reason: () => `${getAppName()}需要您开启存储权限，用于保存图片到相册`,
  },
};

/**
 * Whether the permission is there in the end. While the system asks for it, a notice says what it is for. Where it
 * won't ask again, `explain` has to tell.
 */
async function ask({ kind, check, title, reason }: Question, explain: () => void): Promise<boolean> {
  const known = await check();
  if (known === 'granted') return true;
  if (known === 'never_ask_again') {
    explain();
    return false;
  }
  const closeNotice = overDialog(() => permissionTip(title, reason()));
  try {
    return (await requestPermission(kind)) === 'granted';
  } finally {
    closeNotice();
  }
}

/** Whether pictures may be taken from there. Who has refused for good is shown the way to the settings. */
export async function isPickingAllowed(source: PictureSource, confirmTitle?: string): Promise<boolean> {
  const explain = (refused: PictureSource) => () => showSettingsDialog(refused, confirmTitle);
  if (isiOS) {
    const answer = await (source === 'camera'
      ? AuthorizeModule.isCameraAuthorized()
      : AuthorizeModule.isAlbumReadAuthorized());
    if (answer !== 1) explain(source)();
    return answer === 1;
  }
  if (source === 'camera' && !(await ask(questions.camera, explain('camera')))) return false;
  return ask(questions.savePictures, explain('album'));
}

/** Whether pictures may be put into the album. iOS asks by itself when the first one is. */
export const isSavingAllowed = async (explain: () => void): Promise<boolean> =>
  isiOS || ask(questions.savePictures, explain);
