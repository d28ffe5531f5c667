/*
 * Runs `uploadPhoto` with the camera, album, cropper and file form replaced, and looks at what
 * reaches the request layer. The cases cover the choice of source, the crop size, the answers to
 * the page and two uploads that overlap. Each replaced picture carries its origin in its `uri`, so
 * the sent form tells which way the photo came.
 */
import { Toast } from '../base/common/components/VRNToast/Toast';
import { CropImage } from '../common/component/display/CropImage';
import { appBaseConfigInfo } from '../core/context/appBaseConfigInfo';
import { createFileForm } from '../core/http/createFileForm';
import { type Picture, pickPictures, takePhoto } from '../platform/pictures';
import { spyOnRequests } from '../testing/spyOnRequests';
import { uploadPhoto } from './uploadPhoto';

// Jest lifts these calls above the imports, so `uploadPhoto` already gets the replacements when it
// loads.
jest.mock('../common/component/form/pictures/picturePermissions', () => ({
  isPickingAllowed: async () => true,
}));
jest.mock('../platform/pictures', () => ({ takePhoto: jest.fn(), pickPictures: jest.fn() }));
jest.mock('../common/component/display/CropImage', () => ({ CropImage: jest.fn() }));
// The form is just the file's `uri` here, which lets `sent` compare files as plain text.
jest.mock('../core/http/createFileForm', () => ({ createFileForm: jest.fn(async ({ uri }) => uri) }));

const send = spyOnRequests<string>();
const picture = (uri: string): Picture => ({
  uri,
  fileName: 'a.png',
  mimeType: 'image/png',
  width: 9,
  height: 9,
});
const cropper = jest.mocked(CropImage);

beforeEach(() => {
  appBaseConfigInfo.envName = 'portal';
  // Clears the recorded calls but keeps implementations, so the defaults are set anew below.
  jest.clearAllMocks();
  jest.mocked(takePhoto).mockResolvedValue({ kind: 'picked', pictures: [picture('photo')] });
  jest.mocked(pickPictures).mockResolvedValue({ kind: 'picked', pictures: [picture('album')] });
  cropper.mockImplementation(async ({ path }) => ({
    ...picture(`${path}, cropped`),
    path: `${path}, cropped`,
  }));
  send.mockResolvedValue({ code: 200, data: ['address'] });
});

/**
 * Pairs of path and form, with everything up to the API's root cut from the address.
 */
const sent = () => send.mock.calls.map(([url, , form]) => [url.replace(/.*vrn-saas-api\//, ''), form]);

// Type and flag work as number or as text. Without a width and height the crop is 1500 by 1200;
// '600' as text becomes the number 600.
it.each([
  [{ type: 1 }, 'photo', undefined],
  [{ type: '2', cropImageFlag: 0 }, 'album', undefined],
  [{ type: 1, cropImageFlag: 1 }, 'photo, cropped', { width: 1500, height: 1200 }],
  [{ type: 2, cropImageFlag: '1', width: '600', height: 400 }, 'album, cropped', { width: 600, height: 400 }],
])('%j sends %s', async (wanted, file, size) => {
  expect(await uploadPhoto({ ...wanted, uploadUrl: 'upload/2' })).toBe('address');
  expect(sent()).toEqual([['upload/2', file]]);
  expect(cropper.mock.calls).toEqual(size ? [[expect.objectContaining(size)]] : []);
  expect(jest.mocked(createFileForm).mock.calls[0][0]).toMatchObject({
    fileName: expect.stringMatching(/^\d+000\.jpg$/),
    mimeType: 'application/octet-stream',
  });
});

it('the page hears of an upload without an address; the person hears of a failure', async () => {
  // A success without an address gives empty text, unlike the undefined of a failure.
  send.mockResolvedValueOnce({ code: 200, data: [] });
  expect(await uploadPhoto({ type: 1, uploadUrl: 'a' })).toBe('');
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  send.mockResolvedValueOnce({ code: 500, msg: '照片太大' });
  expect(await uploadPhoto({ type: 1, uploadUrl: 'a' })).toBeUndefined();
  expect(toast.mock.calls).toEqual([['照片太大']]);
  // From here on nothing may be sent: the cropper is left, the camera is cancelled, and type 3
  // names no source.
  send.mockClear();
  cropper.mockRejectedValueOnce(new Error('cancelled'));
  expect(await uploadPhoto({ type: 1, cropImageFlag: 1, uploadUrl: 'a' })).toBeUndefined();
  jest.mocked(takePhoto).mockResolvedValueOnce({ kind: 'cancelled' });
  expect(await uploadPhoto({ type: 1, uploadUrl: 'a' })).toBeUndefined();
  expect(await uploadPhoto({ type: 3, uploadUrl: 'a' })).toBeUndefined();
  expect(sent()).toEqual([]);
});

it('photos that are asked for at once go where each was meant to', async () => {
  // The first upload hangs in the cropper until `finish` is called. Only then may it be awaited,
  // or the test would never end.
  let finish = () => {};
  cropper.mockImplementationOnce(
    ({ path }) => new Promise((resolve) => (finish = () => resolve({ ...picture(path), path }))),
  );
  const first = uploadPhoto({ type: 1, cropImageFlag: 1, uploadUrl: 'first' });
  // Doesn't crop, so it overtakes the first. Were the path shared between calls, the first photo
  // would now go to `second`.
  await uploadPhoto({ type: 2, uploadUrl: 'second' });
  finish();
  await first;
  expect(sent()).toEqual([
    ['second', 'album'],
    ['first', 'photo'],
  ]);
});
