import { openCropper } from 'react-native-image-crop-picker';
import { cropPicture } from '.';

jest.mock('react-native-image-crop-picker', () => ({ openCropper: jest.fn() }));

const cropped = { width: 1500, height: 1200, mime: 'image/jpeg', size: 1 };

// The answers are functions, so that a rejection arises only when its own case runs and isn't left
// unhandled.
test.each([
  ['an address', () => Promise.resolve({ ...cropped, path: 'file:///tmp/a.jpg' }), 'file:///tmp/a.jpg'],
  ['a path', () => Promise.resolve({ ...cropped, path: '/tmp/a.jpg' }), 'file:///tmp/a.jpg'],
  [
    'a refusal',
    () => Promise.reject(Object.assign(new Error(), { code: 'E_PICKER_CANCELLED' })),
    'cancelled',
  ],
  [
    'a failure',
    () => Promise.reject(Object.assign(new Error(), { code: 'E_NO_IMAGE_DATA_FOUND' })),
    'failed',
  ],
])('%s of the cropper', async (_name, answer, expected) => {
  jest.mocked(openCropper).mockImplementation(answer);
  const result = await cropPicture({ path: 'file:///tmp/photo.jpg', width: 1500, height: 1200 });
  // Only a picked result has an address to compare; the others are known by their kind.
  expect(result.kind === 'picked' ? result.pictures[0].uri : result.kind).toBe(expected);
});
