/*
 * Checks when a pick yields a picture, what the person sees on the way, and that a dialog which
 * was already open stays. The permissions and the picker are mocked, while the dialogs are really
 * drawn, so the tests look for their texts. Before each test a remark dialog is opened, in the
 * part of the owner of the pictures.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { type PermissionAnswer, requestPermission } from '@/platform/authorize';
import { pickPictures, takePhoto } from '@/platform/pictures';
import { vrnEnv } from '@/platform/vrnEnv';
import { type PictureSource, pickPicture } from './pickPicture';

// Only `requestPermission` exists in this mock. The iOS branch would call `AuthorizeModule`, so
// these tests need the other one.
jest.mock('@/platform/authorize', () => ({ requestPermission: jest.fn() }));
jest.mock('@/platform/pictures', () => ({ pickPictures: jest.fn(), takePhoto: jest.fn() }));
jest.mock('@/platform/vrnEnv', () => ({
  vrnEnv: { checkCameraPermission: jest.fn(), checkSavePermission: jest.fn(), openSettings: jest.fn() },
}));

const photo = { uri: 'file:///a.jpg', fileName: 'a.jpg', mimeType: 'image/jpeg', width: 1, height: 1 };

/**
 * `asked` is the answer to the system's question. It matters only after a check that says
 * 'denied', since the other two answers settle the matter without asking.
 */
function answers(camera: PermissionAnswer, storage: PermissionAnswer, asked: PermissionAnswer = 'denied') {
  jest.mocked(vrnEnv.checkCameraPermission).mockResolvedValue(camera);
  jest.mocked(vrnEnv.checkSavePermission).mockResolvedValue(storage);
  jest.mocked(requestPermission).mockResolvedValue(asked);
}

beforeEach(() => {
  // Clearing forgets the calls but keeps the mocked results, so the photo is set again below; the
  // last test replaces it.
  jest.clearAllMocks();
  jest.mocked(takePhoto).mockResolvedValue({ kind: 'picked', pictures: [photo] });
  jest.mocked(pickPictures).mockResolvedValue({ kind: 'picked', pictures: [photo] });
  render(<LayerHost />);
  act(() => Modal.showSquareConfirmModal({ title: '订单备注' }));
});
afterEach(() => {
  // A test may leave more than one layer open, and the next one has to begin with none.
  while (!Modal.isHidden()) act(() => Modal.hidden());
});

async function pick(source: PictureSource) {
  let picture: Awaited<ReturnType<typeof pickPicture>>;
  await act(async () => {
    picture = await pickPicture(source);
  });
  return picture;
}

// The columns are the source, the known camera and storage answers, the answer when asked, and
// whether a picture comes. The camera needs both permissions, the album only storage: the fifth
// row succeeds although the camera is refused for good.
test.each<[PictureSource, PermissionAnswer, PermissionAnswer, PermissionAnswer, boolean]>([
  ['camera', 'granted', 'granted', 'denied', true],
  ['camera', 'denied', 'granted', 'granted', true],
  ['camera', 'denied', 'granted', 'denied', false],
  ['camera', 'never_ask_again', 'granted', 'granted', false],
  ['album', 'never_ask_again', 'granted', 'denied', true],
  ['album', 'granted', 'never_ask_again', 'granted', false],
])('%s with camera %s, storage %s, asked %s', async (source, camera, storage, asked, opens) => {
  answers(camera, storage, asked);
  const picture = await pick(source);
  expect(picture?.uri).toBe(opens ? photo.uri : undefined);
  // Only a refusal for good leads to the settings dialog; a plain 'denied' ends without one.
  expect(screen.queryByText('权限申请') !== null).toBe(
    (source === 'camera' && camera === 'never_ask_again') || storage === 'never_ask_again',
  );
  expect(screen.getByText('订单备注')).toBeTruthy();
});

test('the notice stands over the dialog while the system asks, and takes nothing else along', async () => {
  answers('denied', 'granted');
  let answer: (value: PermissionAnswer) => void = () => undefined;
  // The promise stays open until `answer` is called, so the notice can be looked at while the
  // system is still asking.
  jest.mocked(requestPermission).mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const picking = pickPicture('camera');
  // Lets the permission check settle, after which the notice is up.
  await act(async () => undefined);
  expect(screen.getByText('相机权限使用说明：')).toBeTruthy();
  // Tapped away before the answer.
  act(() => Modal.hidden());
  await act(async () => {
    answer('denied');
    await picking;
  });
  expect(screen.queryByText('相机权限使用说明：')).toBeNull();
  // `closeNotice` still runs after the notice has been tapped away, and must not close the dialog
  // beneath it.
  expect(screen.getByText('订单备注')).toBeTruthy();
});

test('the way to the settings leads back to the dialog', async () => {
  answers('never_ask_again', 'granted');
  await pick('camera');
  expect(screen.getByText('在设置-应用-Varno-权限中开启相机权限,以正常使用拍照等功能')).toBeTruthy();
  // Both open dialogs have a button with this text; the second one leads to the settings.
  const [, confirm] = screen.getAllByText('确定');
  fireEvent.press(confirm);
  expect(vrnEnv.openSettings).toHaveBeenCalled();
  expect(screen.queryByText('权限申请')).toBeNull();
  expect(screen.getByText('订单备注')).toBeTruthy();
});

// Cancelling is the person's own choice and stays silent, while a failure shows one toast.
test.each([
  [{ kind: 'cancelled' } as const, 0],
  [{ kind: 'failed', message: 'no picture' } as const, 1],
])('nothing comes of the pick %j, which leaves %d messages', async (result, messages) => {
  answers('granted', 'granted');
  jest.mocked(takePhoto).mockResolvedValue(result);
  expect(await pick('camera')).toBeUndefined();
  expect(screen.queryAllByRole('alert')).toHaveLength(messages);
});
