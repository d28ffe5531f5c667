/*
 * Carries out what the shop's pages ask of the app: taking a photo, sharing a picture, opening an
 * order or another shop page. `MyShop` picks the handler by message name and passes its navigation
 * and `post`. The data comes untyped from the page, so handlers read it through `membersOf` and
 * turn the members into texts or numbers before use.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { type PictureSource, pickPhoto } from '@/common/component/form/pictures/pickPicture';
import { createPhotoForm } from '@/common/component/form/pictures/uploadPicture';
import { shareWxMiniProgramWithImg, wxShareImage4Circle } from '@/common/service/WeChatShare';
import { apiService } from '@/core/api/apiService';
import { originIdMap, takePhotoOptions } from '@/core/constants';
import { FOLDER_TYPE } from '@/core/enums';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { UserInfoManager } from '@/login/UserInfoManager';
import { membersOf, ownMember, textOf } from '../H5BridgeMessage';
import { savePageImage } from '../savePageImage';

interface ShopHost extends CallerProps {
  /** Hands a text to the page; `type` says what it is. */
  post: (type: number, data: string) => void;
}

type Answer = (data: unknown, host: ShopHost) => void;

/**
 * The page tells answers apart by these numbers: a share that ends with code 200 arrives as
 * {"type":2,"data":"200"}.
 */
const Posted = { photo: 1, shareResult: 2 } as const;

/**
 * Looked up by text, so 1 and '1' both mean the camera. Other values find nothing and the request
 * is dropped.
 */
const sources: Readonly<Record<string, PictureSource>> = { 1: 'camera', 2: 'album' };

const MOMENTS = 3;

/** The page's picture goes to a chat as the shop's card, to the moments or into the album. */
const pictureTargets: Readonly<Record<string, (image: string, host: ShopHost) => Promise<unknown>>> = {
  // The code reaches the page through the callback, not through the returned promise.
  2(image, { post }) {
    const user = UserInfoManager.getInstance();
    const title = `${user.getStallName()}小店，新品到货，邀您来看看`;
    const path = `pages/weShop/index?stallId=${user.getStallId()}`;
    const tell = (code: number) => post(Posted.shareResult, String(code));
    return shareWxMiniProgramWithImg(originIdMap.BUYER, title, path, image, tell);
  },
  3: (image, { post }) =>
    wxShareImage4Circle(MOMENTS, image, (code) => post(Posted.shareResult, String(code))),
  4: savePageImage,
};

/**
 * Builds one handler per order screen. A numeric order number becomes text, so 7 is pushed as `{
 * p: '7' }`; an empty one opens nothing and shows the toast.
 */
const openOrder =
  (route: 'OrderDetail' | 'OrderDetailForCode'): Answer =>
  (data, { navigation }) => {
    const orderNo = textOf(membersOf(data).orderNo);
    if (orderNo) navigatorTool.setProps({ navigation }).push(route, { p: orderNo });
    else Toast.show('请刷新页面重试');
  };

/** What the shop's pages may ask for, besides the common messages. */
export const shopMessages: Readonly<Record<string, Answer>> = {
  // The page hears something only after an upload with code 200, and then gets the first entry of
  // the result. Without a photo, or with another code, nothing is posted.
  async takePhoto(data, { post }) {
    const source = ownMember(sources, textOf(membersOf(data).type));
    if (!source) return;
    const crop = { width: 1500, height: 1200 };
    const photo = await pickPhoto(source, { size: takePhotoOptions, crop, settingsTitle: '去设置' });
    if (!photo) return;
    const result = await apiService.uploadFileEncrypt(await createPhotoForm(photo), FOLDER_TYPE.stall);
    if (result.code === 200) post(Posted.photo, result.data?.[0] ?? '');
  },
  wxShareImage(data, host) {
    const { type, imageBase64 } = membersOf(data);
    void ownMember(pictureTargets, textOf(type))?.(textOf(imageBase64), host);
  },
  gotoMemoDetail: openOrder('OrderDetailForCode'),
  gotoOrderDetail: openOrder('OrderDetail'),
  gotoLink(data, { navigation }) {
    const { from, orderNo } = membersOf(data);
    // '2' and 2 count alike, and anything but 1, 2 or 3 is ignored. The order number goes along
    // only for 2, the one page that needs it.
    const target = Number(from);
    if (![1, 2, 3].includes(target)) return;
    navigatorTool
      .setProps({ navigation })
      .push('MyShop', target === 2 ? { from: target, orderNo: textOf(orderNo) } : { from: target });
  },
};
