import { type PictureItem, PictureStatus } from '@/common/component/form/pictures/PictureItem';
import { uploadPicture } from '@/common/component/form/pictures/uploadPicture';
import { type Counter, openCounter } from '@/testing/openCounter';
import { deleteBTImage, uploadFile } from './CreditImportAction';
import { getCreditInputTime, saveCreditInputTime } from './creditInputTime';
import { creditBTBuyer, initBTData } from './slipBuyer';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/common/component/form/pictures/uploadPicture', () => ({ uploadPicture: jest.fn() }));

let counter: Counter;
const slip = () => counter.store.getState().creditBuyer;

beforeEach(async () => {
  counter = await openCounter();
  counter.store.dispatch(initBTData());
});

describe('photos', () => {
  const ends = new Map<string, (path?: string) => void>();
  const end = async (uri: string, path?: string) => {
    ends.get(uri)?.(path);
    await counter.settled();
  };
  const picked = (uri: string): PictureItem => ({
    type: 'image',
    timestamp: 5000,
    path: '',
    uri,
    status: PictureStatus.uploading,
  });
  const shown = () =>
    slip().imageList.map((item) => (item.type === 'image' ? [item.uri, item.status, item.path] : item.type));

  beforeEach(() => {
    jest
      .mocked(uploadPicture)
      .mockImplementation(({ uri }) => new Promise((resolve) => void ends.set(uri, resolve)));
  });

  it('of one second get their own answers, and a failed one is sent again in its place', async () => {
    for (const uri of ['a', 'b', 'c']) void counter.store.dispatch(uploadFile(picked(uri), true));
    await end('c', '/c.jpg');
    // Without an address the backend has kept nothing.
    await end('a', undefined);
    const { uploading, uploaded, failed } = PictureStatus;
    expect(shown()).toEqual([['a', failed, ''], ['b', uploading, ''], ['c', uploaded, '/c.jpg'], 'button']);

    const [first] = slip().imageList;
    if (first.type === 'image') void counter.store.dispatch(uploadFile(first, false));
    expect(shown()[0]).toEqual(['a', uploading, '']);
    await end('a', '/a.jpg');
    expect(shown()[0]).toEqual(['a', uploaded, '/a.jpg']);
  });

  it('that were deleted on their way stay away', async () => {
    void counter.store.dispatch(uploadFile(picked('a'), true));
    counter.store.dispatch(deleteBTImage(5000));
    await end('a', '/a.jpg');
    expect(shown()).toEqual(['button']);
  });
});

it('shows the debt of the buyer who was chosen last, whichever answer comes first', async () => {
  const [first, second] = counter.books.buyers;
  let answerFirst = () => {};
  counter.disturb('vrnUser/custom/buyer/purchase/', async (answer) => {
    await new Promise<void>((resolve) => {
      answerFirst = resolve;
    });
    return answer();
  });
  void counter.store.dispatch(creditBTBuyer(first.name, first.personId));
  expect(slip().buyerName).toBe(first.name);
  await counter.store.dispatch(creditBTBuyer(second.name, second.personId));
  answerFirst();
  await counter.settled();
  expect(slip()).toMatchObject({ buyerId: second.personId, creditAmount: second.creditAmount });
});

it.each([
  [['2024年05月06日', '08:00'], '2024年05月06日08:00'],
  ['2024年05月06日08:30', '2024年05月06日08:30'],
  ['', undefined],
])('remembers the time %s as %s', (time, remembered) => {
  saveCreditInputTime('2020年01月01日00:00');
  saveCreditInputTime(time);
  expect(getCreditInputTime()).toBe(remembered);
});
