/*
 * Lists the items of one dictionary and lets the user add, delete and switch them. Each change
 * runs through `send` and ends in `settle`, which notes whether it may have been carried out and
 * loads the list again, so the screen shows the backend's state and not a guess. The notes gather
 * in `visit` until the user leaves, by either way back, and are then passed to the page before in
 * a single call of `refresh`.
 */
import { useRef } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Emphasis, MessageText } from '@/base/common/components/VRNDialog/MessageArea';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import {
  type DictionaryItem,
  type DictionaryQuery,
  deleteDictionary,
  enableDictionary,
  requestAddDictionary,
  requestDictionaryList,
} from '@/common/component/business/feeItems/dictionaries';
import { showNameDialog } from '@/common/component/form/showNameDialog';
import { useSending } from '@/common/component/loading.screen/useSending';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { EmptyState } from '@/common/component/texts/EmptyState';
import { SwitchImage } from '@/common/component/texts/SwitchImage';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { addOnce } from '@/core/addOnce';
import { FormValidateType } from '@/core/form/FormManager';
import type { ApiResult } from '@/core/http/ApiResult';
import { isAnswer } from '@/core/http/isAnswer';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useLoad } from '@/core/useLoad';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    RevenueManage: {
      /** What the items are called: 支出, 收入 or 费用. */
      title: string;
      /**
       * Selects the dictionary for loading as well as for adding, so a new item turns up in the
       * list that is on show.
       */
      query: DictionaryQuery;
      /** Called on leaving if anything was changed; false if the item `payType` is no longer offered. */
      refresh: (stillSelected: boolean) => void;
      /** The `id` of the item that is chosen on the page before. */
      payType?: number;
    };
  }
}

/** Adds, deletes and switches what fees, expenses or income can be for. */
export function RevenueManage(props: ScreenProps<'RevenueManage'>) {
  const { title, query, refresh, payType } = props.route.params;
  // A refusal fills the page only while there are no items. If a later load is refused, the list
  // can stay.
  const { data: items, refusal, load } = useLoad(() => requestDictionaryList(query));
  // A ref, since nothing on the page is drawn from it. The handlers change this one object, and it
  // outlives each render.
  const visit = useRef({ isChanged: false, stillSelected: true }).current;
  const { send, isSending } = useSending();

  /** Shows what has become of a change. Resolves with whether it may have been carried out: the answer can get lost. */
  const settle = async (reply: ApiResult): Promise<boolean> => {
    // A refusal is an answer and means that nothing was done. Without an answer nobody knows, so
    // the change is treated as possibly done: the page before had better refresh once too often.
    const mayBeDone = reply.code === 200 || !isAnswer(reply);
    if (mayBeDone) visit.isChanged = true;
    // Loads after a refusal too, as the list may have been out of date.
    await load();
    return mayBeDone;
  };

  // Resolves with whether the item is there for certain, which `showNameDialog` gets as the result
  // of `save`.
  const add = async (value: string): Promise<boolean> => {
    const entry = { ...query, value };
    // Besides the request itself, this gets a way to look the item up, so that a lost answer can
    // be cleared up from the list without adding it twice.
    const reply = await addOnce({
      kind: 'fee item',
      entered: entry,
      add: (): Promise<ApiResult<unknown>> => requestAddDictionary(entry),
      list: () => requestDictionaryList(query),
      // The name is all there is to go by, since the new item's id would have come with the
      // answer.
      find: (items) => items.find((item) => item.value === value),
    });
    await settle(reply);
    return reply.code === 200;
  };

  const remove = async ({ id }: DictionaryItem) => {
    const reply = await deleteDictionary(id, query.dictTypeCode);
    // `settle` has to stand first. With the comparison in front, deleting any item but the chosen
    // one would skip the reload and the note for the page before.
    if ((await settle(reply)) && id === payType) visit.stillSelected = false;
    // Stricter than the line above: success is announced only if the backend has confirmed it.
    if (reply.code === 200) Toast.show('删除成功');
  };

  // The switch is drawn from `item.enable`, so it turns with the list that `settle` loads and not
  // with the press.
  const turn = async ({ id }: DictionaryItem, enable: boolean) => {
    const mayBeDone = await settle(await enableDictionary(id, enable));
    // Switching off the chosen item counts like deleting it, since it can't be picked any more.
    // Another item leaves `stillSelected` as it is.
    if (mayBeDone && id === payType && !enable) visit.stillSelected = false;
  };

  const askToDelete = (item: DictionaryItem) =>
    Modal.showConfirmModal({
      message: (
        <MessageText>
          确定删除<Emphasis> {item.value} </Emphasis>吗？
        </MessageText>
      ),
      cancelTitle: '取消',
      confirmTitle: '删除',
      confirmTheme: 'danger',
      // Sending starts with the confirmation, so the page can still be left while the question is
      // merely open.
      pressConfirm: () => void send(() => remove(item)),
    });

  const askForNew = () =>
    showNameDialog({
      title: `新增${title}项`,
      rule: { placeholder: `请输入${title}项名称`, validType: FormValidateType.spendType, length: 4 },
      save: add,
    });

  // Says nothing if nothing was changed. Resetting the flag keeps a second way out, such as a back
  // key after the button, from calling `refresh` again.
  const tellCaller = () => {
    if (visit.isChanged) refresh(visit.stillSelected);
    visit.isChanged = false;
  };
  // For the button in the title bar, which has to close the page itself. During a request it does
  // nothing, as the outcome isn't known yet and couldn't be passed on.
  const leave = () => {
    if (isSending()) return;
    tellCaller();
    navigatorTool.close(props);
  };
  // For the way back that isn't the button. True holds the page back while a request is running;
  // false lets it close, so there is no call to close it here.
  const answerBackKey = () => {
    if (isSending()) return true;
    tellCaller();
    return false;
  };

  return (
    <PageContainer
      title={`${title}项管理`}
      showBottomLine
      leftItem={{ layout: 'back', onPress: leave }}
      rightItem={{ title: '新增', onPress: askForNew }}
      blockSideslipBack={answerBackKey}
      loading={!items && !refusal}
    >
      {!items && refusal ? (
        <RefusalNotice refusal={refusal} load={load} />
      ) : items?.length === 0 ? (
        <EmptyState text={`暂无${title}项`} />
      ) : (
        <ScrollView style={styles.list}>
          {items?.map((item) => {
            // An item without a value for `enable` counts as switched off.
            const isEnabled = Boolean(item.enable);
            return (
              <View key={item.id} style={styles.row}>
                <Text numberOfLines={1} style={[styles.name, !isEnabled && styles.disabled]}>
                  {item.value}
                </Text>
                <SwitchImage
                  value={isEnabled}
                  valueChange={(enable) => void send(() => turn(item, enable))}
                  accessibilityLabel={`启用${item.value}`}
                />
                <DimPressArea
                  accessibilityRole="button"
                  accessibilityLabel={`删除${item.value}`}
                  style={styles.bin}
                  onPress={() => askToDelete(item)}
                >
                  <Image source={img.deleteRedTrash} resizeMode="contain" style={styles.icon} />
                </DimPressArea>
              </View>
            );
          })}
        </ScrollView>
      )}
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.background_page_common },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    ...bs.setHeight(112),
    ...bs.setPaddingLeft(32),
    backgroundColor: color.background_white_common,
    borderBottomWidth: 1,
    borderBottomColor: color.border_common,
  },
  name: { ...f.hb3, flex: 1, fontWeight: 'bold', color: '#3D3D3D' },
  disabled: { color: '#999999' },
  bin: { alignSelf: 'stretch', justifyContent: 'center', ...bs.setPaddingHorizontal(32) },
  icon: bs.setSquareImageStyle(40),
});
