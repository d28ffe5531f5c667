/*
 * Tests the message centre, the opening and wording of single messages, and the bell with its
 * count. The screens run against a test counter whose books hold messages and a notice, and whose
 * replies can be disturbed or delayed per path. Navigation and toasts are replaced by spies, so a
 * test checks which page would open. After each step the tests wait for the counter to settle
 * before they look at the screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { MessageType } from '@/core/MessageType';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { configManager } from '@/login/config/configManager';
import { deviceEvents } from '@/platform/deviceEvents';
import { notes } from '@/platform/notes';
import { type Counter, openCounter } from '@/testing/openCounter';
import { Message } from './Message';
import { MessageButton } from './MessageButton';
import { MessageCell } from './MessageCell';
import { jumpPageWithPropsAndMessage, type MessageModel } from './messageActions';
import { badgeKey } from './systemNotice';

// Runs idle work at once, so the bell's first count is already asked for while the test opens it.
jest.mock('@/core/fetchWhenIdle', () => ({ whenIdle: (run: () => void) => run() }));

/**
 * The id that is noted under the badge key once the counter's notice has been read.
 */
const NOTICE = '32';

let counter: Counter;
/**
 * Records the route and its parameters without opening a page.
 */
const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const navigation = { dispatch: jest.fn(), isFocused: () => true, addListener: () => () => {} } as never;

/**
 * Waiting inside act lets React apply the state changes that the replies cause before the next
 * check.
 */
const settle = () => act(() => counter.settled());
const press = async (text: string | RegExp) => {
  fireEvent.press(screen.getByText(text));
  await settle();
};
/** Buttons that open something take no second tap at once. */
const wait = () => {
  // Five seconds are well beyond the click interval of 1000 ms. The clock then stands still, and a
  // further call adds five seconds to the mocked time.
  const later = performance.now() + 5000;
  jest.spyOn(performance, 'now').mockReturnValue(later);
};
/**
 * Counts the red dots by their accessibility label, on messages and on the notice alike.
 */
const unread = () => screen.queryAllByLabelText('未读').length;
const sent = (path: string) => counter.requests.filter((request) => request.path === path);

async function open(Shown: typeof Message | typeof MessageButton) {
  render(
    <Provider store={counter.store}>
      <Shown navigation={navigation} route={{ key: 'a', name: 'Message' }} />
    </Provider>,
  );
  await settle();
}

beforeEach(async () => {
  // Forgets the recorded calls but keeps the mock implementations, so push and toast stay
  // replaced.
  jest.clearAllMocks();
  // A notice noted as read by an earlier test would otherwise start without its dot.
  notes.remove(badgeKey);
  counter = await openCounter();
});

describe('the message centre', () => {
  it('opens a message and marks it as read, unless the backend refuses', async () => {
    await open(Message);
    // Four messages and the notice.
    expect(unread()).toBe(5);
    await press(/还款640元/);
    expect(push).toHaveBeenCalledWith('RepayDetail', expect.objectContaining({ type: 'message' }));
    expect(unread()).toBe(4);

    // With the refusal the row must keep its dot, although it has been pressed.
    counter.disturb('vrnMessage/readOne', () => Response.json({ code: 500, msg: '' }, { status: 500 }));
    await press(/还款150元/);
    expect(unread()).toBe(4);
  });

  it('marks all as read each time, and what has come since stays unread for a repetition', async () => {
    await open(Message);
    await press('全部已读');
    expect(unread()).toBe(0);
    expect(notes.getText(badgeKey)).toBe(NOTICE);

    // Turning a message unread in the books stands for a new one, and the event makes the list
    // load again.
    counter.books.messages[0].readFlag = false;
    act(() => deviceEvents.emit('messageCenterNotificationArrived'));
    await settle();
    expect(unread()).toBe(1);
    wait();
    await press('全部已读');
    expect(unread()).toBe(0);
    // Marking all a second time needs a token of its own.
    const [first, second] = sent('vrnMessage/readAll');
    expect(second.token).not.toBe(first.token);
  });

  it('marks a notice as read that was still on its way', async () => {
    let answer = () => {};
    const isWanted = new Promise<void>((resolve) => {
      answer = resolve;
    });
    // Holds the reply back until answer is called, so that all is marked as read before the page
    // knows the notice.
    counter.breakDown('sysNotice/first', async (reply) => {
      await isWanted;
      return reply();
    });
    await open(Message);
    await press('全部已读');
    answer();
    await screen.findByText('系统公告');
    await settle();
    expect(unread()).toBe(0);
    expect(notes.getText(badgeKey)).toBe(NOTICE);
  });

  it('notes a notice once, beside those that others have read on the device', async () => {
    // Stands for a notice read earlier. Two presses on the shown notice must add its id once and
    // keep the 7.
    notes.setText(badgeKey, '7');
    await open(Message);
    await press('系统公告');
    wait();
    await press('系统公告');
    expect(push).toHaveBeenCalledTimes(2);
    expect(notes.getText(badgeKey)).toBe(`7,${NOTICE}`);
    expect(push).toHaveBeenCalledWith('PublicWeb', { title: '系统公告', url: 'app-notice-list' });
  });
});

describe('a message', () => {
  // Carries the fields of several kinds together; each row below expects only those that its page
  // needs. It has no type, which makes it the unknown kind further down.
  const about = { id: 1, personId: 9, orderNo: 'A1', creatTime: 5, sourceUid: '3', messageId: 'M1' };

  it.each([
    ['repaySuccess', 'RepayDetail', { type: 'message', buyerUid: 9, createTime: 5, uuid: 'A1' }],
    ['onlineRepay', 'RepayDetail', { type: 'message', buyerUid: 9, createTime: 5, uuid: 'A1' }],
    ['bindBuyer', 'AddBuyerFormPage', { tag: 'bindBuyerPhone', buyerId: 9 }],
    ['reserveOrder', 'MyShop', { from: 2, orderNo: 'A1' }],
    ['signCredit', 'PublicWeb', { url: 'app-sign-detail?uuid=A1' }],
    ['serviceRecord', 'PublicWeb', { url: 'app-serve-record-detail?recordId=A1&messageType=3' }],
    [
      'exportData',
      'PublicWeb',
      { url: expect.stringContaining('?messageId=M1&creatTime=5&isExported=true') },
    ],
  ] as const)('of the kind %s opens %s', (kind, route, params) => {
    jumpPageWithPropsAndMessage({ navigation }, { ...about, type: MessageType[kind] });
    expect(push).toHaveBeenCalledWith(route, expect.objectContaining(params));
  });

  it('gives the name of the order fee encoded twice, and leaves out what it lacks', () => {
    // One field is null and others are absent; neither may show up in the query as text.
    jumpPageWithPropsAndMessage({ navigation }, { id: 1, type: MessageType.exportData, messageId: null });
    const { url } = push.mock.calls[0][1] as { url: string };
    const query = new URLSearchParams(url.split('?')[1]);
    expect(query.has('messageId')).toBe(false);
    // Reading the query removes one layer of encoding, so the plain name appears only after this
    // second decoding.
    expect(decodeURIComponent(query.get('chargeOrderFeeTitle') ?? '')).toBe('三轮车费');
  });

  it('of an unknown kind asks for a newer app', () => {
    jumpPageWithPropsAndMessage({ navigation }, about);
    expect(push).not.toHaveBeenCalled();
    expect(toast).toHaveBeenCalledWith('请升级到新版本查看');
  });

  // The phone stands in brackets for shop orders only, and only if there is one. A kind that isn't
  // told with a name shows its content alone.
  it.each<[string, Partial<MessageModel>]>([
    ['王芳(139)下单', { type: MessageType.reserveOrder, personPhone: '139' }],
    ['王芳下单', { type: MessageType.reserveOrder, personPhone: '' }],
    ['王芳下单', { type: MessageType.signCredit, personPhone: '139' }],
    ['下单', { type: MessageType.bindBuyer }],
  ])('reads "%s"', (text, fields) => {
    render(
      <MessageCell model={{ id: 1, personName: '王芳', content: '下单', ...fields }} onClick={jest.fn()} />,
    );
    expect(screen.getByText(text)).toBeTruthy();
  });
});

describe('the bell', () => {
  // Takes unknown, because the tests also answer with text and null in place of a number.
  const answerCount = (count: unknown) =>
    counter.disturb('index/unReadCount', () => Response.json({ code: 200, data: count }));
  const emit = async (...event: Parameters<typeof deviceEvents.emit>) => {
    act(() => deviceEvents.emit(...event));
    await settle();
  };

  // The unread notice adds one to each: the text 97 becomes 98, 98 reaches the limit of 99 and
  // shows as 99+, and null counts as zero.
  it.each([
    [0, '1'],
    ['97', '98'],
    [98, '99+'],
    [null, '1'],
  ])('counts %s unread messages and the notice as %s', async (count, shown) => {
    answerCount(count);
    await open(MessageButton);
    expect(screen.getByText(shown)).toBeTruthy();
  });

  it('claims no empty list while the count is unknown', async () => {
    // The request is answered but refused, and no earlier count exists to fall back on.
    counter.disturb('index/unReadCount', () => Response.json({ code: 4001, msg: '' }));
    await open(MessageButton);
    screen.getByText('--');
  });

  it('counts anew when the home reloads, and for pushes of repayments and shop orders', async () => {
    // With the notice already read, the badge shows the messages alone.
    notes.setText(badgeKey, NOTICE);
    answerCount(0);
    await open(MessageButton);
    expect(screen.queryByText(/\d/)).toBeNull();
    // The answer of zero serves one request. Had this push caused another, the 4 from the books
    // would show here already.
    await emit('PUSH_MESSAGE', { type: 3 });
    expect(screen.queryByText(/\d/)).toBeNull();
    await emit('PUSH_MESSAGE', { type: 2 });
    expect(screen.getByText('4')).toBeTruthy();
    answerCount(6);
    await emit('HomeDataRefresh');
    expect(screen.getByText('6')).toBeTruthy();
  });

  it('opens the message centre once the configuration is there', async () => {
    await open(MessageButton);
    // The configuration is missing for one press only, and that press must open nothing.
    const havConfig = jest.spyOn(configManager, 'havConfig').mockReturnValueOnce(false);
    fireEvent.press(screen.getByLabelText('消息中心'));
    expect(push).not.toHaveBeenCalled();
    havConfig.mockRestore();
    // The first press started the click interval even though it opened nothing.
    wait();
    fireEvent.press(screen.getByLabelText('消息中心'));
    expect(push).toHaveBeenCalledWith('Message');
  });
});
