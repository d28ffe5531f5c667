/*
 * Runs the page on which goods are created, changed or copied, from loading them to handing the
 * result back. The form lives in useGoodsForm; the hooks here share it through form and update,
 * and send their requests through the same send. Whether goods are new follows from editId alone,
 * which decides between addGoods and updateGoods, the title and what can be edited. A save passes
 * the checks in save, then submit, then handOver, which tells the opener and leaves. Leaving by
 * the back button or a side swipe goes through askToSave instead.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { FormScroll } from '@/common/component/form/KeyboardAwareScroll';
import { useSending } from '@/common/component/loading.screen/useSending';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { useLeave } from '@/common/component/page/useLeave';
import { useLeaveQuestion } from '@/common/component/page/useLeaveQuestion';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import { STALL_SALE_METHOD } from '@/core/enums';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useOwnName } from '@/core/navigation/useOwnName';
import { isStallSaleMethodMixed } from '@/core/saleType';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { deviceEvents } from '@/platform/deviceEvents';
import { type GoodsFieldConfig, getCustomBatchItemConfigObj } from '../fields/goodsFields';
import { useSideList } from '../fields/useSideList';
import { GoodsBar } from './GoodsBar';
import { GoodsFormBody } from './GoodsFormBody';
import { addGoods, cleanGoods, updateGoods } from './goodsEditModel';
import { copyForm, type GoodsForm } from './goodsForm';
import { StoppedGoodsDetail } from './StoppedGoodsDetail';
import { canBeSaved, createSaveBody, lacksUnits } from './saveBody';
import { useFormCategories } from './useFormCategories';
import { useGoodsActions } from './useGoodsActions';
import { useGoodsChange } from './useGoodsChange';
import { useGoodsForm } from './useGoodsForm';
import { useSameName } from './useSameName';

/** As long as the backend may take to change goods with many levels. */
const LONGEST_SAVE = 90_000;

/** What holds for as long as the page is open. */
const readStall = () => ({
  isMixed: isStallSaleMethodMixed(),
  config: getCustomBatchItemConfigObj(),
  canAdd: checkPermission(Permission.PERMISSION_GOODS_ADD),
  canDelete: checkPermission(Permission.PERMISSION_GOODS_DELETE),
  canEnable: checkPermission(Permission.PERMISSION_GOODS_ENABLE),
});

/** What a save would send. Figures count by what they say: those that were typed are texts, stored ones may be numbers. */
const describe = (form: GoodsForm, config: GoodsFieldConfig): string =>
  JSON.stringify(cleanGoods(createSaveBody(form, config)), (_key, field: unknown) =>
    typeof field === 'number' ? String(field) : field,
  );

/**
 * Compares what a save would send, so a difference that doesn't reach the save body isn't a
 * change. A typed '5' and a stored 5 both become "5" and count as equal. The order of lists does
 * matter, as it does in any JSON text. The identity check comes first because it spares building
 * two bodies for an untouched form.
 */
const isSameGoods = (form: GoodsForm, other: GoodsForm, config: GoodsFieldConfig): boolean =>
  form === other || describe(form, config) === describe(other, config);

/** Creates goods or changes them, with all their levels. */
export function GoodsAdd({ navigation, route }: ScreenProps<'GoodsAdd'>) {
  const { params } = route;
  // The function itself is passed, so React runs it for the first render only; a permission that
  // changes while the page is open isn't seen.
  const [{ isMixed, config, canAdd, canDelete, canEnable }] = useState(readStall);
  const { send, isSending } = useSending();
  /** Goods that the catalogue has; a copy is new. */
  const [editId, setEditId] = useState(params.productId);
  // With productId 7 the page starts with editId 7 and changes goods; after copy editId is
  // undefined and the same page creates some.
  const isNew = editId === undefined;
  // Three states are kept apart: loaded is what the load brought, opened is what hasChanged
  // compares with, and form is what the user edits. Each may be missing, so code below has to
  // check before it reads them.
  const { loaded, refusal, load, opened, form, units, update, take, levelActions, chooseStock } =
    useGoodsForm(params, { isNew, send });
  // Handed to addGoods and updateGoods with each save; copy sets it anew, so that a copy doesn't
  // carry the time of the goods it was made from.
  const [openedAt, setOpenedAt] = useState(Date.now);
  // Needed beside the lack of loaded goods: that alone makes the page show loading only while
  // neither goods nor a refusal are there.
  const [isReloading, setIsReloading] = useState(false);
  /** 停用 counts at once: what is saved from then on stays disabled. */
  const [isStopped, setIsStopped] = useState(false);
  const { categories, takeNewCategory } = useFormCategories(
    loaded?.categories,
    form?.categoryId,
    update,
    send,
  );
  const { list: baskets } = useSideList({
    name: '筐子',
    loaded: loaded?.baskets,
    request: () => apiService.getBasketConfigList(false),
    send,
  });
  const isOwn = params.routeSaleType === STALL_SALE_METHOD.self_support;
  // A copy of disabled goods can be edited, as isNew rules this out. Goods that were disabled on
  // this page stay editable too: that is kept in isStopped, not in loaded.
  const isReadOnly = !isNew && loaded?.isDisabled === true;

  // May be undefined, which is why submit calls it with a question mark. The rows of the side
  // lists may be missing as well while a list hasn't been loaded.
  const saveChange = useGoodsChange(params, loaded, config, {
    units: units.rows,
    categories: categories.rows,
    baskets: baskets.rows,
  });

  const { hasLeft, leave } = useLeave(navigation);
  // The opener gets the goods before the page goes; both ways of saving and the choice of goods
  // with the same name end here.
  const handOver: typeof params.onSaved = (goods) => {
    params.onSaved?.(goods);
    leave();
  };
  const sameName = useSameName({
    isAsked: params.tag === 'GoodsSelect',
    send,
    // Existing goods are passed on as a list of one id, or an empty list if they have none, and
    // isNew is false because nothing was created.
    handOver: ({ categoryId, productId }) =>
      handOver({ categoryId, productIdList: productId === undefined ? [] : [productId], isNew: false }),
  });

  const checkFields = useOwnName('refreshEditGoodsValid');
  const scroll = useRef<FormScroll>(null);
  // Sends without checking: the guards and questions are in save, so call it from there.
  const submit = async () => {
    if (!form) return;
    const categoryId = form.categoryId || params.categoryId;
    const create = () =>
      addGoods(createSaveBody(form, config), {
        openedAt,
        navigation,
        // The category that the backend returned goes first; the one the page was opened with
        // stands in when it is missing or empty.
        tell: (saved) =>
          handOver({ ...saved, categoryId: saved?.categoryId || params.categoryId, isNew: true }),
      });
    const sendLong = (request: () => Promise<unknown>) => send(request, LONGEST_SAVE);
    if (isNew) await sendLong(create);
    else {
      // Goods disabled on this page are saved with status 0 on every level, even on levels whose
      // entry in the form still says 1. This is a copy, so the form keeps the single states in
      // case the goods are enabled again.
      const stopped = form.levels.map((level) => ({ ...level, productStatus: 0 }));
      await saveChange?.({
        form: isStopped ? { ...form, levels: stopped } : form,
        send: sendLong,
        // The id and the goods come from saveChange, not from the form directly; only the sending
        // is left to updateGoods.
        save: (id, goods) =>
          updateGoods(id, goods, {
            openedAt,
            navigation,
            tell: () => handOver({ categoryId, isNew: false }),
          }),
      });
    }
    // What the backend refuses may be marked, too.
    scroll.current?.showFault();
  };

  const save = () => {
    // isSending and hasLeft are read at the moment of the tap, not taken from the last render, so
    // a second quick tap can't start another save and neither can one after the page was left.
    if (!form || isSending() || hasLeft.current) return;
    Keyboard.dismiss();
    // Goes out before the checks below, which may return early; the fields have to hear of the
    // attempt in either case.
    deviceEvents.emit(checkFields);
    // Without the list of units a missing unit can't be judged. The list is fetched first, and the
    // toast asks the user to look again; the save doesn't go on by itself.
    if (!units.rows && lacksUnits(form, config)) {
      units.use(() => Toast.show('货品单位已加载，请核对后再保存'));
      return;
    }
    if (!canBeSaved(form, config)) {
      scroll.current?.showFault();
      return;
    }
    // Compared with undefined because false is a valid answer, 不共用; a plain truth test would
    // refuse it forever.
    if (form.existLevel && form.uniteStock === undefined) {
      Toast.show('请选择库存管理方式：不共用或共用');
      return;
    }
    // Measured against the loaded name, not the last one typed: changing a name and typing the old
    // one again asks nothing. New goods never count as renamed.
    const isRenamed = !isNew && form.productName !== loaded?.form.productName;
    if (isRenamed && form.levels.some(({ sellFlag }) => sellFlag === 2)) {
      Modal.showConfirmModal({
        message: '该货品已经售卖，修改名称会更新已售卖订单，确定要修改吗？',
        confirmTheme: 'danger',
        pressConfirm: () => void submit(),
      });
    } else void submit();
  };

  /** One save at a time is enough of a guard: after a refusal the next tap counts at once. */
  const pressSave = () => {
    save();
    return false;
  };

  /** Whether the catalogue lacks what is on the form, as it does with every copy. */
  const hasChanged = () =>
    editId !== params.productId ||
    (form !== undefined && opened !== undefined && !isSameGoods(form, opened, config));

  // JSON.stringify uses what toJSON returns, so the value comes down to true or false instead of
  // the whole form.
  const askToSave = useLeaveQuestion({
    // Asked only when somebody leaves: many levels make it long.
    value: { toJSON: hasChanged },
    keep: save,
    drop: leave,
    isBusy: isSending,
  });

  const reload = async () => {
    setIsReloading(true);
    await load();
    setIsReloading(false);
  };
  const actions = useGoodsActions({
    id: editId,
    form,
    send,
    close: leave,
    reload,
    // The goods are already disabled when this runs. The flag makes a later save keep them so, and
    // the question gives unsaved changes a chance before the page closes.
    onStopped: () => {
      setIsStopped(true);
      askToSave();
    },
    // Whoever has stayed to go on with his changes keeps them.
    onStarted: async () => (isStopped ? setIsStopped(false) : reload()),
  });
  // Both kinds of disabled goods offer start: those loaded as disabled and those disabled here.
  const switchStatus = isReadOnly || isStopped ? actions?.start : actions?.askToStop;
  // Turns the page into one for new goods without navigating. Clearing editId is what lifts the
  // read-only view, sends the save to addGoods and makes hasChanged true; clearing isStopped keeps
  // the copy from being treated as disabled.
  const copy = () => {
    Keyboard.dismiss();
    setEditId(undefined);
    setOpenedAt(Date.now());
    setIsStopped(false);
    update(copyForm);
  };

  // Whose goods they are is named only where the stall sells both kinds and the opener said which;
  // otherwise the plain title is used.
  const title = isMixed && params.routeSaleType ? (isOwn ? '编辑自营货品' : '编辑代卖货品') : '编辑货品';
  return (
    <PageContainer
      title={isNew ? '新增货品' : title}
      showBottomLine
      loading={isReloading || (!loaded && !refusal)}
      leftItem={{ layout: 'back', onPress: askToSave }}
      rightItem={form && !isReadOnly ? { title: '保存', layout: 'confirm', onPress: pressSave } : undefined}
      blockSideslipBack={askToSave}
    >
      {!loaded && refusal && <RefusalNotice refusal={refusal} load={load} />}
      {loaded && form && (
        <View style={styles.page}>
          {isReadOnly ? (
            <StoppedGoodsDetail form={form} categoryName={loaded.categoryName} />
          ) : (
            <GoodsFormBody
              {...{ navigation, form, config, categories, isNew, update, take, chooseStock, sameName }}
              scroll={scroll}
              {...{ units, baskets }}
              levelActions={levelActions}
              routeSaleType={editId === params.productId ? params.routeSaleType : undefined}
              onNewCategory={takeNewCategory}
            />
          )}
          {actions && (
            <GoodsBar
              isDisabled={isReadOnly || isStopped}
              onDelete={canDelete ? actions.askToDelete : undefined}
              onSwitch={canEnable ? switchStatus : undefined}
              onCopy={canAdd ? copy : undefined}
            />
          )}
        </View>
      )}
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
});
