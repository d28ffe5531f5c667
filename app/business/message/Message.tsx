/*
 * Shows the message centre: a paged list of messages with the latest system notice as its header.
 * Loading the first page also fetches the notice, so opening and refreshing bring both up to date.
 * Single messages are marked through their rows, while the button in the title bar marks all of
 * them under an idempotent token and then reloads the list. Whether a notice is read is kept on
 * the device, apart from the messages.
 */
import { useCallback, useReducer, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AutoListView, type AutoListViewHandle } from '@/common/component/listView/AutoListView';
import type { Refuse } from '@/common/component/listView/PagedRows';
import { PageContainer } from '@/common/component/page/PageContainer';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { type IdempotentTokenProps, withIdempotentToken } from '@/core/withIdempotentToken';
import { appActionTypes } from '@/login/appActionTypes';
import { MessageCell } from './MessageCell';
import {
  getMessageList,
  type MessageModel,
  onClickMessageItemWithPropsAndMessage,
  readAllMessage,
} from './messageActions';
import { messageEvents } from './messageEvents';
import { SystemNoticeCell } from './SystemNoticeCell';
import { fetchSystemNotice, markNoticeRead, type SystemNotice, withReadFlag } from './systemNotice';

interface MessageRowProps {
  page: CallerProps;
  message: MessageModel;
  isFirst: boolean;
  hasNotice: boolean;
}

/** Marks its message in place, as the list holds it, and draws itself alone. */
function MessageRow({ page, message, isFirst, hasNotice }: MessageRowProps) {
  // The count itself is never read. Since the message object is changed in place, its reference
  // stays the same, and only a new state value makes the row draw again.
  const [, refresh] = useReducer((count: number) => count + 1, 0);
  return (
    <MessageCell
      model={message}
      style={isFirst && (hasNotice ? styles.belowNotice : styles.belowHeader)}
      onClick={() => onClickMessageItemWithPropsAndMessage(page, message, refresh)}
    />
  );
}

const Separator = () => <View style={styles.separator} />;

function MessagePage(props: PageProps & IdempotentTokenProps) {
  const { idempotentToken, getIdempotentToken, dispatch, navigation } = props;
  const list = useRef<AutoListViewHandle<MessageModel>>(null);
  // The last token with which marking all succeeded; it must not be sent again.
  const spentToken = useRef<string>(undefined);
  const [notice, setNotice] = useState<SystemNotice>();
  /** The one that was asked for last. */
  const comingNotice = useRef<Promise<SystemNotice | undefined>>(undefined);

  // Without an answer the notice shown so far stays.
  const loadNotice = async () => {
    comingNotice.current = fetchSystemNotice();
    const latest = await comingNotice.current;
    if (latest) setNotice(withReadFlag(latest));
  };
  // Further pages leave the notice alone, as it stands only once above the list.
  const loadPage = (page: number, refuse: Refuse, pageSize: number) => {
    if (page === 1) void loadNotice();
    return getMessageList(page, refuse, pageSize);
  };

  useDeviceEvent(messageEvents.ARRIVED, () => list.current?.refresh());

  // Without an argument, or with undefined, it takes the notice of the render it belongs to.
  // readAll passes the awaited one, because that may have arrived after its own render.
  const readNotice = (read = notice) => {
    if (!read) return;
    // The note on the device outlasts the page; the copy with the flag makes the header draw
    // without its dot.
    markNoticeRead(read);
    setNotice({ ...read, readFlag: true });
  };
  const openNotices = () => {
    readNotice();
    navigatorTool.setProps(props).push('PublicWeb', { title: '系统公告', url: 'app-notice-list' });
  };

  const readAll = async (token: string) => {
    // It may still be on its way.
    const ownNotice = comingNotice.current;
    const result = await readAllMessage(token);
    // Happens after a refusal too, so the stored token is cleared either way. On a refusal the
    // list and the notice then stay as they are.
    dispatch({ type: appActionTypes.CLEAN_IDEMPOTENT_TOKEN });
    if (result.code !== 200) return;
    // The backend would take another request under it for a repetition.
    spentToken.current = token;
    list.current?.refresh();
    readNotice(await ownNotice);
  };
  const onReadAllPress = () => {
    // A token that is at hand and unspent is used directly; otherwise readAll is handed over to
    // run with a newly requested one.
    if (idempotentToken && idempotentToken !== spentToken.current) void readAll(idempotentToken);
    else getIdempotentToken(readAll);
  };

  const hasNotice = notice !== undefined;
  // Depends on whether there is a notice, not on the notice itself. Marking it as read therefore
  // keeps the same function, while its first arrival changes the top margin of row 0.
  const renderItem = useCallback(
    (message: MessageModel, index: number) => (
      <MessageRow page={{ navigation }} message={message} isFirst={index === 0} hasNotice={hasNotice} />
    ),
    [navigation, hasNotice],
  );

  return (
    <PageContainer
      title="消息中心"
      leftItem={{ layout: 'back' }}
      rightItem={{ title: '全部已读', layout: 'border', onPress: onReadAllPress }}
    >
      <AutoListView
        ref={list}
        style={styles.list}
        contentContainerStyle={styles.content}
        netWork={loadPage}
        removeRepeatField="id"
        renderItem={renderItem}
        separator={Separator}
        header={() =>
          notice && <SystemNoticeCell model={notice} style={styles.belowHeader} onClick={openNotices} />
        }
      />
    </PageContainer>
  );
}

/** The message centre. */
export const Message = withIdempotentToken(MessagePage);

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.background_page_common },
  content: bs.setPaddingBottom(32),
  separator: bs.setHeight(16),
  belowHeader: bs.setMarginTop(32),
  belowNotice: bs.setMarginTop(16),
});
