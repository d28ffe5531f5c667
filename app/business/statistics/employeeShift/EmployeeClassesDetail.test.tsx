import { screen } from '@testing-library/react-native';
import { configManager } from '@/login/config/configManager';
import * as permissions from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';

const figures = 'vrnStat/data/duty/v404/data';
const handOver = 'vrnStat/data/duty/handAccRecOpera';

/**
 * Amounts are strings here and numbers in `closed`, so the page has to cope with both. No
 * `employType` is given, so this shift counts as one the employee hands over himself.
 */
const open = {
  total: 0,
  startTime: 1_700_000_000_000,
  endTime: 1_700_000_500_000,
  employName: '陈晓梅',
  dutySaleVO: { orderSaleAmount: '812.5', paymentAmount: '700', workCount: 3 },
};
/**
 * The 787.5 occurs only in these figures, so finding it on the page proves that they have replaced
 * those of `open`.
 */
const closed = {
  ...open,
  total: 1,
  dutyOperateList: [{ handId: 77, personName: '陈晓梅', employUid: 1 }],
  dutySaleVO: { orderSaleAmount: 900, paymentAmount: 787.5, workCount: 4 },
};

/**
 * Gives a function, as a Response body can be read only once and every request needs a fresh one.
 */
const answer = (data: unknown) => () => Response.json({ code: 200, msg: '', data });
/**
 * Gives the Response itself, so callers wrap it in a function. The refusal is in the body's
 * `code`; the HTTP status stays 200.
 */
const refuse = (code = 500) => Response.json({ code, msg: '系统繁忙' });

let counter: Counter;
const press = (text: string) => pressText(counter, text);
/**
 * The tokens sent to one path, in the order of the requests. Two equal ones mean the second
 * request was a repeat of the first.
 */
const tokensOf = (path: string) =>
  counter.requests.filter((one) => one.path === path).map(({ token }) => token);

/**
 * Must run before `openPage`, which uses `counter`. Without the manual setting the page shows a
 * text in place of 交账, and without the permission it shows neither. Every other permission is
 * denied.
 */
async function openShift(): Promise<void> {
  counter = await openCounter();
  jest.spyOn(configManager, 'getEnable_hand_acc_by_manual').mockReturnValue(true);
  jest
    .spyOn(permissions, 'checkPermission')
    .mockImplementation((key) => key === Permission.PERMISSION_HAND_ACCOUNT);
}

const openPage = () =>
  openScreen(counter, 'EmployeeClassesDetail', { type: 'classesOnDutyEmploy', employUid: 1 });

test('there are neither figures nor a way to hand over before the first answer', async () => {
  await openShift();
  counter.disturb(figures, () => refuse());
  await openPage();
  expect(screen.queryByText('交账')).toBeNull();
  expect(screen.queryByText('班次实收')).toBeNull();

  counter.disturb(figures, answer(open));
  await press('重新刷新');
  expect(screen.getByText('812.5')).toBeTruthy();
  expect(screen.getByText('交账')).toBeTruthy();
});

test('a hand-over without an answer is the same one again, and then the closed shift is on show', async () => {
  await openShift();
  counter.disturb(figures, answer(open));
  await openPage();

  counter.disturb('vrnOrder/memo/memoTotalCount', answer(null));
  // The counter is asked, but its answer 77 doesn't reach the page, which therefore has to leave
  // the shift open.
  counter.disturb(handOver, () => loseAnswer(answer(77)));
  await press('交账');
  await press('确定');
  expect(screen.getByText('未交账')).toBeTruthy();

  // With two memo orders open, 直接交账 is offered and takes the place of the 确定 question that the
  // first try went through.
  counter.disturb('vrnOrder/memo/memoTotalCount', answer(2));
  counter.disturb(handOver, answer(77));
  counter.disturb(figures, answer(closed));
  await press('交账');
  await press('直接交账');
  const [first, second] = tokensOf(handOver);
  expect(first).toBeTruthy();
  // `startTime` is the same in both tries, so both name the same shift and share a token.
  expect(second).toBe(first);
  expect(screen.getByText('已交账')).toBeTruthy();
  expect(screen.getByText('787.5')).toBeTruthy();
  expect(screen.queryByText('交账')).toBeNull();
});

test('whoever has left without the answer gets the closed shift from the next one, which is empty still', async () => {
  await openShift();
  counter.disturb('vrnOrder/memo/memoTotalCount', answer(0));
  counter.disturb(figures, answer(open));
  await openPage();
  counter.disturb(handOver, () => loseAnswer(answer(77)));
  await press('交账');
  await press('确定');
  // Takes the page's own state with it. What links the next hand-over to this one has to be kept
  // outside the page.
  screen.unmount();

  // A `startTime` of 0 means that the new shift hasn't begun, so `nameShift` falls back to the try
  // that is still open for this employee and reuses its id.
  counter.disturb(figures, answer({ total: 0, startTime: 0, employName: '陈晓梅' }));
  await openPage();
  counter.disturb(handOver, answer(77));
  counter.disturb(figures, answer(closed));
  await press('交账');
  await press('确定');
  const [first, second] = tokensOf(handOver);
  expect(second).toBe(first);
  expect(screen.getByText('787.5')).toBeTruthy();
});

test('an answer that was missed is of no interest any more once a later shift has been handed over', async () => {
  await openShift();
  // Opens the page anew for a shift with the given start and hands it over once. It unmounts
  // first, which is why a page is opened before the first call.
  const handOverFrom = async (startTime: number, reply: () => Response | Promise<Response>) => {
    screen.unmount();
    counter.disturb('vrnOrder/memo/memoTotalCount', answer(0));
    counter.disturb(figures, answer({ ...open, startTime }));
    await openPage();
    counter.disturb(handOver, reply);
    await press('交账');
    await press('确定');
  };
  await openPage();
  await handOverFrom(open.startTime, () => loseAnswer(answer(77)));
  // One millisecond later is another shift with a token of its own. Its answer also settles the
  // earlier try for good.
  await handOverFrom(open.startTime + 1, answer(78));
  // Nothing has been booked since.
  await handOverFrom(0, () => refuse(4001));
  // Three hand-overs, three tokens. Had the first try still been open, the last one, starting at
  // 0, would have taken over its token and the set would hold 2.
  expect(new Set(tokensOf(handOver)).size).toBe(3);
});

test('交账 says so when nobody can tell whether memo orders are open', async () => {
  await openShift();
  counter.disturb(figures, answer(open));
  await openPage();
  // Three answers are set up to get lost before the single press, so that asking again wouldn't
  // help either.
  for (let tries = 0; tries < 3; tries++) counter.disturb('vrnOrder/memo/memoTotalCount', loseAnswer);
  await press('交账');
  expect(screen.getByText('网络异常,请稍后重试')).toBeTruthy();
});

test('a hand-over that is refused leaves the shift as it was', async () => {
  await openShift();
  counter.disturb(figures, answer(open));
  await openPage();
  counter.disturb('vrnOrder/memo/memoTotalCount', answer(0));
  // A refusal is an answer, unlike a lost one: its message is shown and 交账 stays where it was.
  counter.disturb(handOver, () => refuse(1500));
  // The page looks what has changed.
  counter.disturb(figures, answer(open));
  await press('交账');
  await press('确定');
  expect(screen.getByText('系统繁忙')).toBeTruthy();
  expect(screen.getByText('812.5')).toBeTruthy();
  expect(screen.getByText('交账')).toBeTruthy();
});

// Both codes have to end the same way, since the hand-over itself has succeeded by then and only
// the figures after it are refused.
test.each([
  ['fail', 500],
  ['are refused', 1500],
])(
  'a closed shift whose figures %s keeps the old ones, says so, and is named to the pages behind',
  async (_, code) => {
    await openShift();
    counter.disturb(figures, answer(open));
    const navigation = await openPage();
    counter.disturb('vrnOrder/memo/memoTotalCount', answer(0));
    counter.disturb(handOver, answer(77));
    counter.disturb(figures, () => refuse(code));
    await press('交账');
    await press('确定');
    // The refused figures can't supply this name. It comes from the entry the page makes itself
    // out of `employName` and the id 77.
    expect(screen.getByText('收银员工：陈晓梅')).toBeTruthy();
    expect(screen.getByText('刷新失败，数据可能不是最新')).toBeTruthy();

    await press('历史还款(元)');
    // `handIdList` comes from that same entry, so the page behind asks for the closed shift
    // although its figures haven't arrived.
    const page = { name: 'RepayRecord', params: expect.objectContaining({ handIdList: [77], employUid: 1 }) };
    expect(navigation.dispatch).toHaveBeenLastCalledWith(
      expect.objectContaining({ payload: expect.objectContaining(page) }),
    );
  },
);

test('a fee on whole orders stays among the parts of the face amount once the stall has given it up', async () => {
  await openShift();
  // The fee is switched off but keeps its name, which the page still needs for the 5 in the
  // figures: 100 + 5 = 105. The 3 is shown too, but is no part of that sum.
  configManager.setConfigWithKey('chargeOrderFree', JSON.stringify({ enable: false, showName: '装车费' }));
  const dutySaleVO = { orderSaleAmount: 105, goodsAmount: 100, chargeOrderFree: 5, tricycleFee: 3 };
  counter.disturb(figures, answer({ ...open, dutySaleVO }));
  await openPage();
  await press('票面总额(元)');
  expect(screen.getAllByText('装车费')).toHaveLength(2);
  for (const amount of ['100元', '+5元', '105元', '3']) expect(screen.getByText(amount)).toBeTruthy();
});

test('nobody hands over by a question that comes up over another page', async () => {
  await openShift();
  counter.disturb(figures, answer(open));
  const { cover } = await openPage();
  // Another page is put on top while the count is still being fetched. A count of 2 would
  // otherwise bring up the question with 直接交账.
  counter.disturb('vrnOrder/memo/memoTotalCount', () => {
    cover('Message');
    return answer(2)();
  });
  await press('交账');
  expect(screen.queryByText('直接交账')).toBeNull();
});
