/*
 * Holds one fee while it is entered and sends it when the user confirms. The page parameters are
 * read into `stored`, from which the entry starts; amount, remark and pictures then live in one
 * state object, while the item and its side belong to `useFeeItems`. `submit` brings both
 * together, checks them and hands them to `saveFee` inside `send`, along with the callback that
 * closes the page.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { AmountCard } from '@/common/component/business/feeItems/AmountCard';
import { FeeItemPicker } from '@/common/component/business/feeItems/FeeItemPicker';
import { useFeeItems } from '@/common/component/business/feeItems/useFeeItems';
import { KeyboardAwareScroll } from '@/common/component/form/KeyboardAwareScroll';
import { RemarkModal } from '@/common/component/form/remark/RemarkModal';
import { useSending } from '@/common/component/loading.screen/useSending';
import { PageContainer } from '@/common/component/page/PageContainer';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { configManager } from '@/login/config/configManager';
import { isSameKey } from '@/login/config/roleGroup';
import { readFeeParams } from './readFeeParams';
import { SignSwitch } from './SignSwitch';
import { saveFee } from './saveFee';

/**
 * The code is looked up at each call, because the stall's configuration decides which type stands
 * for income.
 */
const isIncome = (type: string): boolean =>
  isSameKey(type, configManager.customFreeConfigWithKey('financeInComeCode').code);

/** Adds a fee to a stored stock-in, or changes one, at once. Hosted pages open it. */
export function AddFee(props: ScreenProps<'AddFee'>) {
  // The initializer runs for the first render alone, so parameters that change later don't
  // overwrite what somebody has typed.
  const [stored] = useState(() => readFeeParams(props.route.params));
  // `Date.now` is passed, not called: React runs it once, and the time of the first render stays
  // the id of this form. Each further try to save therefore carries the same id, also after a lost
  // answer.
  const [formId] = useState(Date.now);
  const isChange = stored.id !== '';
  // A stored amount counts as valid until it is touched, because `isValid` is otherwise set only
  // when the amount card reports a change. A new fee starts as invalid and has to be typed first.
  const [{ amount, isValid, remark, imgs }, setEntry] = useState({
    amount: stored.amount,
    isValid: isChange,
    remark: stored.remark,
    imgs: stored.imgs,
  });
  // Only a stored fee can open on the `payableMore` side, and only if its type is income. A new
  // one starts on `payableLess`, whatever type the parameters name.
  const items = useFeeItems(props.navigation, {
    kind: isChange && isIncome(stored.type) ? 'payableMore' : 'payableLess',
    item: stored.code ? { code: stored.code } : undefined,
    knowsDisabled: true,
  });
  const { send, isSending } = useSending();

  // The order of the checks decides which message appears. The item comes first; then
  // `!Number(amount)` catches an empty text and 0 as well as text that is no number; then -5 is
  // refused for its sign. What is left goes out only if the amount card has passed it.
  const submit = () => {
    const code = items.chosen?.code;
    if (!code) Toast.show(items.unknown ?? '请选择费用项！');
    else if (!Number(amount)) Toast.show('请填写金额！');
    else if (Number(amount) < 0) Toast.show('金额不能为负数！');
    else if (isValid) {
      // Closing is left to `saveFee` instead of following the call here, since the page must stay
      // open with its entry if no answer comes.
      const leave = () => navigatorTool.close(props);
      void send(() => saveFee(formId, stored, { amount, code, remark, imgs }, leave));
    }
  };

  // The amount card gets the stored amount, not the typed one; typed text only comes back through
  // `onChangeText`. Both change handlers update from the present `entry`, so a new remark doesn't
  // undo an amount, or the other way round.
  return (
    <PageContainer
      title="费用"
      showBottomLine
      leftItem={{ layout: 'back' }}
      rightItem={{
        title: stored.batchId || stored.uuid ? '保存' : '提交',
        layout: 'confirm',
        onPress: submit,
      }}
      blockSideslipBack={isSending}
    >
      <KeyboardAwareScroll style={styles.page}>
        <AmountCard
          value={stored.amount}
          autoFocus={!isChange}
          leftView={<SignSwitch value={items.kind} onChange={items.show} />}
          onChangeText={(text, passes) => setEntry((entry) => ({ ...entry, amount: text, isValid: passes }))}
        />
        <View style={styles.hint}>
          <Image source={img.tipOrange} style={styles.icon} />
          <Text style={styles.hintText}>“－”应付款减少，“＋”应付款增加</Text>
        </View>
        <View style={styles.card}>
          <FeeItemPicker title="费用项" value={items.chosen?.code} {...items.picker} />
        </View>
        <View style={[styles.card, styles.remark]}>
          <RemarkModal
            itemStyle={1}
            remarkMaxLength={80}
            batchRemark={remark}
            imgs={imgs}
            onChange={(text, pictures) =>
              setEntry((entry) => ({ ...entry, remark: text, imgs: pictures ?? [] }))
            }
          />
        </View>
      </KeyboardAwareScroll>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingBottom(24),
    backgroundColor: color.background_white_common,
  },
  icon: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(8) },
  hintText: { ...f.h1, color: color.text_importantAmount },
  card: { ...bs.setMarginTop(16), backgroundColor: color.background_white_common },
  remark: bs.setPaddingHorizontal(32),
});
