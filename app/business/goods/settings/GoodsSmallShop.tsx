/*
 * Edits the picture, the description and the visibility of goods in the online shop, all in one
 * settings object held in state. The page starts from the route's values and reports nothing while
 * the user edits; onChange gets the whole object when the page is saved. A photo is uploaded as
 * soon as it is picked, and only its address enters the settings. While that upload runs,
 * isSending makes the page's save do nothing.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { MultiLineTextInput } from '@/common/component/form/MultiLineTextInput';
import type { Photo } from '@/common/component/form/pictures/pickPicture';
import { uploadPicture } from '@/common/component/form/pictures/uploadPicture';
import { useSending } from '@/common/component/loading.screen/useSending';
import { SwitchImage } from '@/common/component/texts/SwitchImage';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { FOLDER_TYPE } from '@/core/enums';
import { FormValidateType } from '@/core/form/FormValidateType';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { GoodsImageUpload } from './GoodsImageUpload';
import { GoodsSettingPage } from './GoodsSettingPage';

/** How the online shop shows the goods, with all their levels. */
export interface ShopSettings {
  /**
   * Addresses of uploaded pictures; an upload from this page leaves exactly one.
   */
  goodsImgList: readonly string[];
  remark: string;
  showStore: boolean;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    /**
     * Called with all three settings on save, not on each edit, so leaving without saving changes
     * nothing for the caller.
     */
    GoodsSmallShop: ShopSettings & { onChange: (settings: ShopSettings) => void };
  }
}

const Heading = ({ title, note }: { title: string; note: string }) => (
  <View style={styles.heading}>
    <Text style={styles.title}>{title}</Text>
    <Text style={styles.note}>{note}</Text>
  </View>
);

export function GoodsSmallShop({ navigation, route }: ScreenProps<'GoodsSmallShop'>) {
  const { onChange, ...received } = route.params;
  // Only the first render reads the route's values. The three fields are named one by one so that
  // nothing else from the route gets into the object that is handed back.
  const [settings, setSettings] = useState<ShopSettings>({
    goodsImgList: received.goodsImgList,
    remark: received.remark,
    showStore: received.showStore,
  });
  // Starts as true because the input reports on its text only when that changes; the remark that
  // came in isn't judged before.
  const [isValid, setIsValid] = useState(true);
  // Merges into the current state, not into that of the render which started the change. An upload
  // ends later, and a remark typed in the meantime would otherwise be overwritten.
  const change = (values: Partial<ShopSettings>) => setSettings((current) => ({ ...current, ...values }));

  // Whoever saves or leaves meanwhile would lose the picture.
  const { send, isSending } = useSending();
  // Runs inside send so that isSending covers the whole upload; the page gets it as isBusy and
  // hands nothing back until the upload is over.
  const upload = (photo: Photo) =>
    send(async () => {
      const address = await uploadPicture(photo, FOLDER_TYPE.goods);
      // Replaces the list instead of adding to it, since the goods have one picture. Without an
      // address the settings stay as they were.
      if (address) change({ goodsImgList: [address] });
    });

  return (
    <GoodsSettingPage
      navigation={navigation}
      title="小店设置"
      value={settings}
      isValid={isValid}
      isBusy={isSending}
      bodyStyle={styles.page}
      handBack={() => onChange(settings)}
    >
      <View style={styles.body}>
        <Heading title="小店显示内容" note="*仅在小店展示，非必填" />
        <GoodsImageUpload
          goodsImgList={settings.goodsImgList}
          uploadFile={(photo) => void upload(photo)}
          deleteFile={(index) =>
            change({ goodsImgList: settings.goodsImgList.filter((_, place) => place !== index) })
          }
        />
        <View style={styles.remark}>
          <MultiLineTextInput
            value={settings.remark}
            placeholder="请输入货品说明"
            inputHeight={168}
            maxLength={50}
            stopsAtLimit
            validType={FormValidateType.remark}
            nativeId="goodsRemark"
            onChangeText={(text, isTextValid) => {
              change({ remark: text.trim() });
              // Kept apart from the settings, so it is neither handed back nor part of the value
              // that the page is given. While it is false, save shows the fault and the page stays
              // open.
              setIsValid(isTextValid);
            }}
          />
        </View>
        <Heading title="上架小店" note="*上架后小店会同步展示货品销售单价" />
        <View style={styles.switch}>
          <Text style={styles.label}>是否上架</Text>
          <SwitchImage
            accessibilityLabel="是否上架"
            value={settings.showStore}
            valueChange={(showStore) => change({ showStore })}
          />
        </View>
      </View>
    </GoodsSettingPage>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: color.background_white_common },
  body: { ...bs.setPaddingHorizontal(32), ...bs.setPaddingBottom(32) },
  heading: { ...bs.rowStartC, ...bs.setPaddingTop(32), ...bs.setPaddingBottom(16) },
  title: { ...bs.setFont(34), ...bs.setMarginRight(12), fontWeight: '700', color: color.text_main_color },
  note: { flexShrink: 1, ...bs.setFont(26), color: color.text_placeholder },
  remark: { ...bs.setMarginTop(24), ...bs.setMarginBottom(16) },
  switch: { ...bs.rowSbC, ...bs.setHeight(88) },
  label: { ...bs.setFont(32), color: color.text_main_color },
});
