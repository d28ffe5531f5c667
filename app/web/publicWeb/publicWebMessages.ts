/*
 * Answers the pages of the generic web screen: sharing, refreshing and opening native screens, and
 * changing the header's right button. `PublicWeb` finds the handler by message name and passes a
 * host with its navigation, the opener's `setData` and the setter of the button. Only these three
 * link the handlers to the screen, as the table itself holds no state.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { shareDMSupplier, shareZYSupplier, wxShare, wxShareImage4Circle } from '@/common/service/WeChatShare';
import { noteBooksChange } from '@/core/http/booksRevision';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { UserInfoManager } from '@/login/UserInfoManager';
import { membersOf, textOf } from '../H5BridgeMessage';
import { pageMessages } from '../pageMessages';
import { savePageImage } from '../savePageImage';
import type { PageButton } from './rightItem';

/** The screen that a message came to. */
export interface PublicWebHost {
  navigation: CallerProps['navigation'];
  setData?: (data: unknown) => void;
  setRightBtn: (button: PageButton) => void;
}

type Answer = (data: unknown, host: PublicWebHost) => void;

const tool = ({ navigation }: PublicWebHost) => navigatorTool.setProps({ navigation });

const refreshSupplier: Answer = (data, host) => {
  noteBooksChange();
  tool(host).setPageNeedRefreshWithRouteName('SupplierDetails', membersOf(data));
};

const MOMENTS = 3;
const ALBUM = 4;

/** What pages of the generic screen may ask for, besides the common messages. */
export const publicWebMessages: Readonly<Record<string, Answer>> = {
  ...pageMessages,
  // The details screen is marked for refresh first, then this page closes.
  goPageSupplierDetail(data, host) {
    refreshSupplier(data, host);
    navigatorTool.close(host);
  },
  refreshSupplierDetails: refreshSupplier,
  wxShare(data) {
    const { url, title, content } = membersOf(data);
    return wxShare(textOf(title), textOf(content), textOf(url));
  },
  // Does nothing when the opener passed no `setData`.
  setData: (data, host) => host.setData?.(data),
  shareDMSupplier(data) {
    const { path, url, title } = membersOf(data);
    return shareDMSupplier({ path: textOf(path), url: textOf(url), title: textOf(title) });
  },
  shareSupplier(data) {
    const { personId, batchIds, uuidList } = membersOf(data);
    const user = UserInfoManager.getInstance();
    // A missing list adds no parameter. Person 5, stall 102 and batches '1,2' give
    // `?personId=5&stallId=102&batchIds=1,2`.
    const batches = batchIds ? `&batchIds=${batchIds}` : '';
    const receipts = uuidList ? `&uuidList=${uuidList}` : '';
    return shareZYSupplier({
      title: `${user.getStallName()}给您发送货主账单，请查收！`,
      path: '/pages/index/index',
      url: `?personId=${personId}&stallId=${user.getStallId()}${batches}${receipts}`,
      content: '轻松对账，清晰无纠纷',
    });
  },
  // The page's members are spread last, so a `type` of its own replaces 'discountDetail'.
  goRepayDetail: (data, host) =>
    tool(host).push('RepayDetail', { type: 'discountDetail', ...membersOf(data) }),
  // Only a real true hides the button; 'true' or 1 leaves it visible.
  setRightBtn(data, { setRightBtn }) {
    const { hide, rightBtnLayout, rightBtnTitle } = membersOf(data);
    setRightBtn({
      hide: hide === true,
      rightBtnLayout: textOf(rightBtnLayout),
      rightBtnTitle: textOf(rightBtnTitle),
    });
  },
  // Types other than 3 and 4 are ignored, and '3' counts as 3. The toast waits for the saving to
  // report success.
  async wxShareImage(data) {
    const { type, imageBase64 } = membersOf(data);
    const image = textOf(imageBase64);
    if (Number(type) === MOMENTS) await wxShareImage4Circle(MOMENTS, image);
    if (Number(type) === ALBUM && (await savePageImage(image))) Toast.show('已保存');
  },
};
