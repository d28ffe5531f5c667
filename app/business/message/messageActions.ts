/*
 * Fetches pages of messages, marks them as read and opens the page that belongs to a message. The
 * type that `getMessageList` puts on a record, looked up from its `msgType`, later chooses the
 * route in the jump. A tap goes through `onClickMessageItemWithPropsAndMessage`, which jumps first
 * and then settles the read mark on the same message object.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { Refuse } from '@/common/component/listView/PagedRows';
import { toQuery } from '@/core/http/addressQuery';
import { getRemovedEmptyKey } from '@/core/http/httpRequest';
import { MessageType } from '@/core/MessageType';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import {
  type MessageRecord,
  requestMessageList,
  requestReadAllMessageRequest,
  requestReadSingleMessageWithID,
} from './requests';

export interface MessageModel extends MessageRecord {
  /** Missing for what this version of the app doesn't know. */
  type?: (typeof MessageType)[keyof typeof MessageType];
}

/** One page of them; none after a refusal, which `refuse` gets. */
export async function getMessageList(
  pageNo: number,
  refuse: Refuse,
  pageSize: number,
): Promise<MessageModel[]> {
  const result = await requestMessageList(pageNo, pageSize);
  // A refusal and an empty page both give an empty list; the call of `refuse` is what tells them
  // apart.
  if (result.code !== 200) {
    refuse(result);
    return [];
  }
  return (result.data?.pageList ?? []).map((message) => ({
    ...message,
    type: configManager.getMessageType(message.msgType),
  }));
}

/**
 * Any code but 200 gives false, on which the tap handler takes its mark back.
 */
export async function readSingleMessage({ id }: MessageModel): Promise<boolean> {
  return (await requestReadSingleMessageWithID(id)).code === 200;
}

export const readAllMessage = requestReadAllMessageRequest;

/** The page of exported figures decodes the fee's name twice. */
function describeExport({ messageId, creatTime }: MessageModel): string {
  const { chargeOrderFeeTitle } = configManager.getChargeOrderFreeName();
  const query = {
    messageId,
    creatTime,
    isExported: true,
    saleType: UserInfoManager.getInstance().getStallSaleType(),
    chargeOrderFeeTitle: encodeURIComponent(chargeOrderFeeTitle),
  };
  return toQuery(getRemovedEmptyKey(query));
}

/** Opens what a message is about. */
export function jumpPageWithPropsAndMessage(props: CallerProps, message: MessageModel): void {
  const { type, personId, creatTime, orderNo, sourceUid } = message;
  // The caller's props have to be set before a push, so every branch goes on from the tool that
  // this returns.
  const tool = navigatorTool.setProps(props);
  switch (type) {
    case MessageType.repaySuccess:
    case MessageType.onlineRepay:
      tool.push('RepayDetail', {
        type: 'message',
        buyerUid: personId,
        createTime: creatTime,
        uuid: orderNo,
      });
      break;
    case MessageType.bindBuyer:
      // A message that names no buyer passes 0 as the buyer's id.
      tool.push('AddBuyerFormPage', { tag: 'bindBuyerPhone', buyerId: personId ?? 0 });
      break;
    case MessageType.reserveOrder:
      tool.push('MyShop', { from: 2, orderNo });
      break;
    case MessageType.signCredit:
      tool.push('PublicWeb', { title: '签字详情', url: `app-sign-detail?uuid=${orderNo}` });
      break;
    case MessageType.exportData:
      tool.push('PublicWeb', { title: '经营业绩', url: `web-sale-statistic?${describeExport(message)}` });
      break;
    case MessageType.serviceRecord:
      tool.push('PublicWeb', {
        title: '服务详情',
        url: `app-serve-record-detail?recordId=${orderNo}&messageType=${sourceUid}`,
        headerConfig: { showBottomLine: false },
        rightItem: {},
      });
      break;
    // Also reached when the configuration gave the message no type at all.
    default:
      Toast.show('请升级到新版本查看');
  }
}

/** Opens what a message is about and marks it as read; `refresh` draws its row after each change of the mark. */
export async function onClickMessageItemWithPropsAndMessage(
  props: CallerProps,
  message: MessageModel,
  refresh: () => void,
): Promise<void> {
  // The jump comes first and isn't waited for, so a message that merely shows the toast is marked
  // as read too.
  jumpPageWithPropsAndMessage(props, message);
  // A strict comparison: with null or a missing flag nothing is sent, just as with true.
  if (message.readFlag !== false) return;
  const mark = (isRead: boolean) => {
    message.readFlag = isRead;
    refresh();
  };
  // The row changes before the backend has answered; an answer other than 200 sets the flag to
  // false again and draws once more.
  mark(true);
  if (!(await readSingleMessage(message))) mark(false);
}
