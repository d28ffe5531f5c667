/*
 * Tests the remark draft, its dialog and the row that opens it. Picking and uploading are mocked,
 * so each test decides when an upload ends and whether it brings a path. The draft is tested
 * directly; the dialog is rendered through LayerHost and worked by its visible texts, under fake
 * timers because it closes in a timeout.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { type PictureItem, PictureStatus } from '../pictures/PictureItem';
import { pickPicture } from '../pictures/pickPicture';
import { uploadPicture } from '../pictures/uploadPicture';
import { RemarkDraft } from './RemarkDraft';
import { RemarkModal } from './RemarkModal';
import { showRemarkModifyDialog } from './showRemarkModifyDialog';

jest.mock('../pictures/pickPicture', () => ({ pickPicture: jest.fn() }));
jest.mock('../pictures/uploadPicture', () => ({ uploadPicture: jest.fn() }));

/**
 * Every picked picture has the timestamp 5000, so two of them collide unless the uploads tell them
 * apart.
 */
const picked = (uri: string): PictureItem => ({
  timestamp: 5000,
  type: 'image',
  path: '',
  uri,
  status: PictureStatus.uploading,
});

/** Uploads whose ends are in the test's hand, by the address of the picture. */
function uploads() {
  // Keyed by address: uploading the same picture again replaces the entry, so the next `end`
  // settles the newer try.
  const ends = new Map<string, (path?: string) => void>();
  const upload = ({ uri }: Pick<PictureItem, 'uri'>) =>
    new Promise<string | undefined>((resolve) => void ends.set(uri, resolve));
  // Without a path the upload resolves to undefined, which stands for a failed one. The async act
  // lets the state changes that follow the reply settle.
  const end = (uri: string, path?: string) => act(async () => ends.get(uri)?.(path));
  return { upload, end };
}

describe('the pictures of a draft', () => {
  test('two of the same second keep their own replies, in whatever order these come', async () => {
    const { upload, end } = uploads();
    const draft = new RemarkDraft('', [], upload);
    draft.uploads.uploadFile(picked('a'), true);
    draft.uploads.uploadFile(picked('b'), true);
    // The second picture is answered first, yet the paths must keep the order of picking.
    await end('b', '/b.jpg');
    expect(draft.uploads.isUploading).toBe(true);
    await end('a', '/a.jpg');
    expect(draft.uploads.paths).toEqual(['/a.jpg', '/b.jpg']);
    const [first] = draft.getPictures();
    // Deleting goes by timestamp, so this would remove both pictures if they still shared 5000.
    if (first) draft.uploads.deleteFile(first.timestamp);
    expect(draft.uploads.paths).toEqual(['/b.jpg']);
  });

  test('a late reply neither brings back a deleted one nor drops a new one', async () => {
    const { upload, end } = uploads();
    const draft = new RemarkDraft('', ['/old.jpg'], upload);
    draft.uploads.uploadFile(picked('a'), true);
    draft.uploads.deleteFile(5000);
    draft.uploads.uploadFile({ ...picked('b'), timestamp: 6000 }, true);
    // This reply belongs to the picture deleted above, so its path must not turn up in the list.
    await end('a', '/a.jpg');
    await end('b', '/b.jpg');
    expect(draft.uploads.paths).toEqual(['/old.jpg', '/b.jpg']);
  });
});

describe('the dialog', () => {
  const { upload, end } = uploads();
  const onChange = jest.fn();

  beforeEach(() => {
    // Confirming closes the dialog in a timeout, which `confirm` below runs by moving the clock on
    // by 1 ms.
    jest.useFakeTimers();
    onChange.mockReset();
    jest.mocked(uploadPicture).mockImplementation(upload);
    render(<LayerHost />);
  });
  afterEach(() => {
    // An open dialog or toast is held outside the rendered tree and would otherwise reach into the
    // next test.
    act(() => Modal.hidden());
    act(() => Toast.hide());
    jest.useRealTimers();
  });

  const confirm = () => {
    fireEvent.press(screen.getByText('确定'));
    act(() => jest.advanceTimersByTime(1));
  };
  const pick = async (uri: string) => {
    jest.mocked(pickPicture).mockResolvedValueOnce(picked(uri));
    fireEvent.press(screen.getByRole('button', { name: '上传图片' }));
    await act(async () => fireEvent.press(screen.getByText('从手机相册选择')));
  };

  test('waits for running uploads, offers a failed one again and leaves it out', async () => {
    act(() => showRemarkModifyDialog({ remark: ' 加急 ', imgs: ['/old.jpg'], onChange }));
    await pick('a');
    expect(screen.getByText('2/9')).toBeTruthy();
    // Two pictures are counted but only the stored one can be deleted; the running one has no such
    // button yet.
    expect(screen.getAllByLabelText('删除图片')).toHaveLength(1);
    confirm();
    expect(screen.getByText('图片上传中，请等待')).toBeTruthy();
    expect(onChange).not.toHaveBeenCalled();

    await end('a');
    fireEvent.press(screen.getByText('重新上传'));
    // The offer goes as soon as the new try starts, and comes back only if that fails too.
    expect(screen.queryByText('重新上传')).toBeNull();
    await end('a');
    confirm();
    // The dialog passes the text on untrimmed, and the failed picture has no path to hand over.
    expect(onChange).toHaveBeenCalledWith(' 加急 ', ['/old.jpg']);
    expect(Modal.isHidden()).toBe(true);
  });

  test('takes nine pictures', () => {
    const imgs = Array.from({ length: 9 }, (_, index) => `/${index}.jpg`);
    act(() => showRemarkModifyDialog({ imgs }));
    expect(screen.getByText('9/9')).toBeTruthy();
    // The tile for adding goes at nine pictures and returns once one of them is deleted.
    expect(screen.queryByRole('button', { name: '上传图片' })).toBeNull();
    fireEvent.press(screen.getAllByLabelText('删除图片')[3]);
    expect(screen.getByRole('button', { name: '上传图片' })).toBeTruthy();
  });

  test('stays while the text is too long', () => {
    act(() => showRemarkModifyDialog({ remarkMaxLength: 100, hideImg: true, onChange }));
    const input = screen.getByPlaceholderText('请输入备注');
    fireEvent.changeText(input, '长'.repeat(101));
    confirm();
    expect(screen.getByText('不得超过100个字')).toBeTruthy();
    expect(onChange).not.toHaveBeenCalled();
    // Exactly 100 characters still pass; 101 did not. With no pictures the paths are an empty
    // list, not undefined.
    fireEvent.changeText(input, '长'.repeat(100));
    confirm();
    expect(onChange).toHaveBeenCalledWith('长'.repeat(100), []);
  });

  test('closes itself only, not the one that its answer opened', () => {
    // The answer opens a tip before the dialog's closing timeout runs. Closing whatever is on top
    // by then would take the tip away.
    onChange.mockImplementation(() => Modal.showTip({ message: '已保存' }));
    act(() => showRemarkModifyDialog({ onChange }));
    confirm();
    expect(screen.getByText('已保存')).toBeTruthy();
  });

  test('the tall row shows the remark as it is and hands over a trimmed one', () => {
    // Takes down the LayerHost from `beforeEach`, so that the dialog is drawn by one host only.
    screen.unmount();
    render(
      <>
        <RemarkModal itemStyle={1} batchRemark=" 加急 " imgs={['/1.jpg', '/2.jpg']} onChange={onChange} />
        <LayerHost />
      </>,
    );
    // The default normalizer trims and collapses blanks; String leaves the text alone, so the
    // leading blank is really compared.
    fireEvent.press(screen.getByText(' 加急 [图片][图片]', { normalizer: String }));
    confirm();
    expect(onChange).toHaveBeenCalledWith('加急', ['/1.jpg', '/2.jpg']);
  });
});
