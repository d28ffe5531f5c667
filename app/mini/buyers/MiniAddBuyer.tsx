/*
 * One form for two jobs: without a buyerId it creates a buyer, with one it loads the record first
 * and then changes or deletes it. A save checks the fields and takes one of three ways:
 * saveChanges for a loaded buyer, createForChoice when a tag was passed, create otherwise. Saving
 * and deleting share one send. The ways out share hasLeft, so that a page already closing doesn't
 * save again.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BuyerAction } from '@/business/buyer/actions/BuyerAction';
import { createBuyer } from '@/business/buyer/actions/createBuyer';
import { enableBuyer } from '@/business/buyer/actions/enableBuyer';
import { createBuyerChange } from '@/business/buyer/form/buyerChanges';
import { readSavedBuyer } from '@/business/buyer/form/SavedBuyer';
import { BottomButton } from '@/common/component/button/VRNButton';
import { FormInputItem } from '@/common/component/form/FormInputItem';
import { LoadedForm } from '@/common/component/form/LoadedForm';
import type { SaveChanges } from '@/common/component/form/saveChanges';
import { useSending } from '@/common/component/loading.screen/useSending';
import { BottomBar } from '@/common/component/page/BottomBar';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useLeave } from '@/common/component/page/useLeave';
import { useLeaveQuestion } from '@/common/component/page/useLeaveQuestion';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import type { BuyerRecord } from '@/core/api/buyerApi';
import type { Id } from '@/core/api/types';
import { askOnPage } from '@/core/navigation/askOnPage';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { readPhone } from '@/core/readPhone';
import { useAppDispatch } from '@/core/store/hooks';
import { ShortFormCard } from '../form/ShortFormCard';
import { useShortForm } from '../form/useShortForm';
import type { ChosenBuyer } from '../MiniBuyerInfo';
import type { ADD_BUYER_TAG } from './addBuyerTag';
import { type BuyerField, createNewBuyer, findFault, LONGEST_NAME, tellChange } from './buyerForm';

interface MiniAddBuyerParams {
  /** The buyer to change; without one the form creates one. */
  buyerId?: Id;
  /**
   * Save only looks at whether there is a tag: with one, the new buyer is handed to the page that
   * asked; without one, the form just closes.
   */
  tag?: (typeof ADD_BUYER_TAG)[keyof typeof ADD_BUYER_TAG];
  /** Gets the buyer who was created for a page that asks for one. */
  selectBuyerItem?: (buyer: ChosenBuyer) => void;
}

/**
 * Merges the parameters of this page into the shared route type, which ScreenProps reads them
 * from.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    MiniAddBuyer: MiniAddBuyerParams;
  }
}

/**
 * The reply type for a buyer who was really added; createForChoice takes any other as one who
 * existed before.
 */
const CREATED = 2;

/**
 * Each line is its own key, so the lines of one question must differ.
 */
const Question = ({ name, lines }: { name: string; lines: readonly string[] }) => (
  <View style={styles.question}>
    <Text style={styles.name}>{name}</Text>
    {lines.map((line) => (
      <Text key={line} style={styles.line}>
        {line}
      </Text>
    ))}
  </View>
);

interface LoadedBuyer {
  stored: BuyerRecord;
  saveChanges: SaveChanges<BuyerRecord>;
}

/** Creates a buyer, or changes or deletes one. */
export function MiniAddBuyer(props: ScreenProps<'MiniAddBuyer'>) {
  // Loading is wrapped around the form, as the form takes its saved values from the loaded record.
  // No hook runs here, so the early return can't upset their order.
  const { buyerId } = props.route.params;
  if (buyerId === undefined) return <ShortBuyerForm {...props} />;
  return (
    <LoadedForm title="修改买家" request={() => apiService.fetchBuyerDetail(buyerId)}>
      {(stored, _load, saveChanges) => <ShortBuyerForm {...props} saved={{ stored, saveChanges }} />}
    </LoadedForm>
  );
}

function ShortBuyerForm({ navigation, route, saved }: ScreenProps<'MiniAddBuyer'> & { saved?: LoadedBuyer }) {
  const stored = saved?.stored;
  // Keeps the parameters of the first render, so the callback and the tag stay the same as long as
  // the form lives.
  const [{ tag, selectBuyerItem }] = useState(route.params);
  const dispatch = useAppDispatch();
  // The entries are compared with the stored record, or with two empty texts for a new buyer.
  const { values, changes, inputOf, check } = useShortForm<BuyerField>({
    saved: { buyerName: stored?.buyerName ?? '', phone: stored?.phone ?? '' },
    findFault,
  });
  const { send, isSending } = useSending();
  const { hasLeft, leave: close } = useLeave(navigation);
  // This way out doesn't use close, so it has to set hasLeft itself; otherwise a tap on 保存 while
  // the page slides away would send again.
  const closeThrough = (below: 'MiniSelectBuyer' | 'MiniBuyerDetail') => {
    hasLeft.current = true;
    navigatorTool.closeThrough({ navigation, route }, below);
  };

  // The buyer is handed over before the pages close, so the page that asked already knows him when
  // it comes up.
  const choose = (buyer: ChosenBuyer) => {
    selectBuyerItem?.(buyer);
    closeThrough('MiniSelectBuyer');
  };
  // Creates a buyer for the page that asked. A new one is chosen at once; one who exists already
  // is chosen only after a question. With a code other than 200 the form stays open with its
  // entries.
  const createForChoice = async () => {
    const reply = await apiService.addCashierBuyer(createNewBuyer(values));
    if (reply.code !== 200) return;
    const { type, buyerUid, buyerName } = reply.data ?? {};
    // The name from the reply wins over the typed one, which only fills in when the reply has
    // none.
    const buyer = { personId: Number(buyerUid), name: buyerName ?? values.buyerName };
    if (Number(type) === CREATED) {
      Toast.show('添加成功');
      return choose(buyer);
    }
    askOnPage({
      isOnShow: navigation.isFocused,
      undone: `买家“${buyer.name}”已存在，还没有选择`,
      message: <Question name={buyer.name} lines={['已有相同买家，不能重复添加', '要选择该买家吗？']} />,
      confirmTitle: '选择',
      pressConfirm: () => choose(buyer),
      // Cancelling closes the same pages, but selectBuyerItem isn't called.
      pressCancel: () => closeThrough('MiniSelectBuyer'),
    });
  };
  const create = async () => {
    const reply = await createBuyer(createNewBuyer(values));
    if (reply.code !== 200) return;
    // Runs at once for a usable buyer, but is handed to enableBuyer for a disabled one, so the
    // form stays open until that is settled.
    const finish = () => {
      Toast.show('添加成功');
      close();
    };
    // Only an explicit false leads to the question; a reply without enable counts as done.
    if (reply.data?.enable === false) enableBuyer(reply.data, false, navigation.isFocused, finish);
    else finish();
  };
  // Called by saveChanges with the record to be written. The reply goes back to it in any case,
  // while the form closes only on 200.
  const change = async (buyer: BuyerRecord) => {
    // Whatever another edition has kept of him stays.
    const reply = await apiService.updateBuyerNew(createBuyerChange(readSavedBuyer(buyer)));
    if (reply.code === 200) {
      Toast.show('修改成功');
      close();
    }
    return reply;
  };

  const save = () => {
    // The order matters: a tap during a request or while leaving ends here before check can show a
    // fault.
    if (isSending() || hasLeft.current || !check()) return;
    Keyboard.dismiss();
    if (saved) {
      // The typed values come last and so replace the stored ones; all other fields of the record
      // stay as loaded. A new phone with an old name gives the full record with just the phone
      // changed.
      const entered = { ...saved.stored, ...values };
      void saved.saveChanges({ entered, describe: tellChange, send, save: change });
    } else void send(() => (tag ? createForChoice() : create()));
  };
  const remove = ({ buyerId, buyerName }: BuyerRecord) =>
    Modal.showConfirmModal({
      message: <Question name={buyerName ?? ''} lines={['确定要删除该买家吗？']} />,
      confirmTheme: 'danger',
      confirmTitle: '删除',
      // Nothing is sent before the confirmation. The page closes in the callback of the action,
      // not when the request starts.
      pressConfirm: () =>
        void send(() =>
          dispatch(
            BuyerAction.deleteBuyer(buyerId, () => {
              Toast.show('删除成功');
              // His own page has nothing to show any more.
              closeThrough('MiniBuyerDetail');
            }),
          ),
        ),
    });
  // Serves the back button and the side swipe alike. Keeping the entries runs the same save as the
  // button, so a field with a fault keeps the page open.
  const leave = useLeaveQuestion({ value: changes, keep: save, drop: close, isBusy: isSending });

  // For the phone, onChangeText must stand after the spread of inputOf to replace its handler:
  // readPhone first turns the new text, with the previous value at hand, into what the form
  // stores.
  return (
    <PageContainer
      title={stored ? '修改买家' : '加买家'}
      leftItem={{ layout: 'back', onPress: leave }}
      blockSideslipBack={leave}
    >
      <View style={styles.body}>
        <ShortFormCard>
          <FormInputItem
            {...inputOf('buyerName')}
            title="姓名"
            placeholder="请输入买家姓名 (必填)"
            length={LONGEST_NAME}
            autoFocus={!stored}
            showClose
            showBorder
          />
          <FormInputItem
            {...inputOf('phone')}
            onChangeText={(text) => inputOf('phone').onChangeText(readPhone(text, values.phone))}
            title="电话"
            placeholder="请输入买家电话"
            keyboardType="number-pad"
            showClose
            showBorder
          />
        </ShortFormCard>
        <BottomBar>
          {stored && (
            <BottomButton
              title="删除买家"
              theme="borderRed"
              borderWidth={2}
              viewStyle={styles.delete}
              onPress={() => remove(stored)}
            />
          )}
          <BottomButton title="保存" viewStyle={styles.page} onPress={save} />
        </BottomBar>
      </View>
    </PageContainer>
  );
}

/**
 * Both buttons have flex 1: they share the bar for a stored buyer, and 保存 fills it alone for a new
 * one.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  body: { flex: 1, backgroundColor: color.background_page_common },
  delete: { flex: 1, ...bs.setMarginRight(16) },
  question: { ...bs.columnCenterC, ...bs.setPaddingHorizontal(40), ...bs.setPaddingVertical(16) },
  name: { ...bs.setFont(34), fontWeight: 'bold', color: color.text_main_color, textAlign: 'center' },
  line: { ...bs.setFont(32), ...bs.setMarginTop(8), color: color.text_main_color, textAlign: 'center' },
});
