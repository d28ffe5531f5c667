/*
 * Checks that the shop settings tell the user of a network error when the answer to a picture
 * upload is lost.
 */
import { act, screen } from '@testing-library/react-native';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { GoodsImageUpload } from './GoodsImageUpload';

jest.mock('@/core/http/createFileForm', () => ({ createFileForm: async () => new FormData() }));

test('a picture that nobody may have got leaves with a word', async () => {
  const counter = await openCounter();
  const shop = { goodsImgList: [], remark: '', showStore: true };
  await openScreen(counter, 'GoodsSmallShop', { ...shop, onChange: jest.fn() });
  counter.disturb('fileUpload', loseAnswer);
  await act(async () => {
    // Calls the prop directly, which passes over the action sheet and the photo picker.
    screen.UNSAFE_getByType(GoodsImageUpload).props.uploadFile({ uri: 'file:photo.jpg', timestamp: 1 });
    await counter.settled();
  });
  // getByText throws when the text is absent, so this line is the assertion.
  screen.getByText('网络异常,请稍后重试');
});
