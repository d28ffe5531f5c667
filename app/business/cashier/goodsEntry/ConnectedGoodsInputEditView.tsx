import { memo, type Ref, useImperativeHandle, useReducer, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { KeyboardInputText } from '@/base/common/components/VRNKeyboard2.0/KeyboardInputText';
import { addToRemark, openAccumulator } from '@/base/common/components/VRNKeyboard2.0/openAccumulator';
import {
  GOODS_INPUT_ACCUMULATION_KEYBOARD_TYPE,
  type KeyItem,
  KeyType,
  VRNKeyboard,
} from '@/base/common/components/VRNKeyboard2.0/VRNKeyboard';
import { ShortToast } from '@/base/common/components/VRNToast/ShortToast';
import { GoodsRemarkLink, LONGEST_GOODS_REMARK } from '@/common/component/form/remark/GoodsRemarkLink';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { ReturnCost } from '@/core/api/cashierApi';
import { analyticEvent, reportLog } from '@/core/api/serviceAnalytics';
import { CashType } from '@/core/CashType';
import { PACK_KIND } from '@/core/enums';
import { useOwnName } from '@/core/navigation/useOwnName';
import { useAppSelector } from '@/core/store/hooks';
import { configManager } from '@/login/config/configManager';
import { isPad } from '@/platform/flags';
import { isEnableAccumulateKey, isEnableScaleKey } from '../cart/goodsPackUtil';
import { type GoodsEditItemModel, GoodsEditItemType } from '../cart/state';
import { useGoodsInput } from './goodsInputEvents';
import { LastPriceLine, type PanelGoods, type WebPageParams } from './LastPriceLine';
import { ReturnCostLine } from './ReturnCostLine';
import { ScaleReader } from './ScaleReader';

export { goodsInputEditViewNextClickNoteKey, goodsInputEditViewValueChangeNoteKey } from './goodsInputEvents';

/** The channel between the keyboard and its hidden field. */
export const GOODS_VIEW = 'goodsView';
const LEVEL = 0;

const HIGHEST_SUM = 99999.99;

export interface GoodsInputPanel {
  setFeiDingZhuangAvg(average: string): void;
  /** The selected cell was changed by something else than the keys. */
  takeCellValue(): void;
}

export interface GoodsInputEditViewProps {
  ref?: Ref<GoodsInputPanel>;
  /** Whether there is anything to type into. */
  isShow: boolean;
  /** The selected cell. Its value is read when the typing into it begins. */
  currentInputItem: GoodsEditItemModel | null;
  goods: PanelGoods;
  returnGoodPrice: ReturnCost;
  completeClick: () => void;
  gotoWebPage?: (params: WebPageParams) => void;
  /** The line's remark at the start, and its average weight. */
  remark?: string;
  avageWeight?: string;
}

/**
 * The text that the keys work on. Each drawing makes the next digit replace the number, so nothing may draw it but a
 * new cell or a value that came from elsewhere: a price that arrives between 1 and 2 must not make 2 of 12.
 */
const HiddenField = memo(function HiddenField({ cell }: { cell: GoodsEditItemModel | null; takes: number }) {
  const { sendValue } = useGoodsInput();
  return (
    <View style={styles.hidden} aria-hidden importantForAccessibility="no-hide-descendants">
      <KeyboardInputText
        keyboradTag={GOODS_VIEW}
        touchLevel={LEVEL}
        defaultFocus
        hideCursor
        dialogIsShow={false}
        defaultValue={String(cell?.value || '')}
        onValueChange={(value) => sendValue({ value })}
      />
    </View>
  );
});

type AverageWeight = Pick<GoodsInputPanel, 'setFeiDingZhuangAvg'>;

/** It changes with most keys, and nothing else of the panel does. */
function AverageWeightView({ ref, avageWeight = '--' }: { ref: Ref<AverageWeight>; avageWeight?: string }) {
  const [average, setFeiDingZhuangAvg] = useState(avageWeight);
  useImperativeHandle(ref, () => ({ setFeiDingZhuangAvg }), []);
  return (
    <View style={styles.average}>
      <Text style={styles.label}>均重</Text>
      <Text testID="average-weight" style={styles.averageValue}>
        {average}
      </Text>
    </View>
  );
}

const typingKeys: readonly KeyType[] = [KeyType.VAL, KeyType.DEFAULT_DOT, KeyType.DEFAULT_BACK];

/** Weights may only come from the scale, except where an order is corrected. */
const useScaleLock = (): boolean =>
  useAppSelector(
    ({ shop }) =>
      !configManager.getEnableWeightInput4Scale() &&
      shop.cashType !== CashType.orderChange &&
      shop.cashType !== CashType.returnGood &&
      !shop.isEditMemo,
  );

/** The lower half of goods entry: the number keyboard with all that helps to fill a cell. */
export function ConnectedGoodsInputEditView(props: GoodsInputEditViewProps) {
  const { ref, isShow, currentInputItem, goods, returnGoodPrice, completeClick, gotoWebPage } = props;
  const isReturn = useAppSelector(({ shop }) => shop.cashType === CashType.returnGood);
  const hasScale = useAppSelector(({ user }) => Boolean(user.scaleEnable));
  const isScaleOnly = useScaleLock();
  const [isScaleConnected, setIsScaleConnected] = useState(false);
  const average = useRef<AverageWeight>(null);
  const [takes, takeCellValue] = useReducer((count: number) => count + 1, 0);
  const { remark, changeRemark, putRemark } = useRemark(props.remark);
  const { sendValue, sendNext } = useGoodsInput();
  const keyboard = useOwnName(GOODS_VIEW);
  useImperativeHandle(
    ref,
    () => ({
      setFeiDingZhuangAvg: (value) => average.current?.setFeiDingZhuangAvg(value),
      takeCellValue,
    }),
    [],
  );
  if (!isShow) return null;

  const isMini = configManager.getIsShouJiJiJianBan();
  const hasAccumulation = configManager.getEnableAccumulate();
  const canAddUp = hasAccumulation && isEnableAccumulateKey(currentInputItem?.key ?? '');

  const addUp = () => {
    if (!currentInputItem || !isEnableAccumulateKey(currentInputItem.key)) {
      ShortToast.show('仅支持数量、重量累加');
      return;
    }
    const { value, expression } = currentInputItem;
    openAccumulator({
      input: { value: String(value || 0), expression },
      field: { tag: keyboard, level: LEVEL },
      highest: HIGHEST_SUM,
      onPutRemark: putRemark,
      onChange: (result, sum) => {
        sendValue({ value: result, expression: sum });
        takeCellValue();
      },
    });
    void reportLog(analyticEvent.ACCRUE_ORDER);
  };

  const pressKey = ({ keyType }: KeyItem) => {
    if (keyType === KeyType.DEFAULT_SURE) completeClick();
    else if (keyType === KeyType.DEFAULT_NEXT) sendNext();
    else if (keyType === KeyType.DEFAULT_ACCUMULATION) addUp();
  };

  const averageWeight = Number(goods.packKind) === PACK_KIND.fei_ding_zhuang && !isMini && (
    <AverageWeightView ref={average} avageWeight={props.avageWeight} />
  );
  const disabledKeys: KeyType[] = canAddUp ? [] : [KeyType.DEFAULT_ACCUMULATION];
  if (isScaleConnected && isScaleOnly) disabledKeys.push(...typingKeys);

  return (
    <View>
      {hasScale && !isMini && currentInputItem && isEnableScaleKey(currentInputItem.key) && (
        <ScaleReader
          currentInputItem={currentInputItem}
          onScaleStatusChange={setIsScaleConnected}
          onRead={takeCellValue}
        />
      )}
      <View style={styles.panel}>
        <HiddenField cell={currentInputItem} takes={takes} />
        {!isPad && averageWeight}
        <View style={styles.row}>
          {isReturn ? (
            <ReturnCostLine goods={goods} cost={returnGoodPrice} />
          ) : (
            !isMini && <LastPriceLine goods={goods} gotoWebPage={gotoWebPage} />
          )}
          {isPad && averageWeight}
          {configManager.getOrderItemRemark() && <GoodsRemarkLink remark={remark} onChange={changeRemark} />}
        </View>
        <VRNKeyboard
          keyboradTag={GOODS_VIEW}
          keyboardType={hasAccumulation ? GOODS_INPUT_ACCUMULATION_KEYBOARD_TYPE : 'goodsInput'}
          defaultTouchLevel={LEVEL}
          disenableAction={disabledKeys}
          onKeyClickListener={pressKey}
        />
      </View>
    </View>
  );
}

/** The remark of the line; every change goes to the list of cells. */
function useRemark(start = '') {
  const [remark, setRemark] = useState(start);
  // Several sums may be handed over before the panel is drawn again.
  const latest = useRef(start);
  const { sendValue } = useGoodsInput();
  const changeRemark = (text: string) => {
    latest.current = text;
    setRemark(text);
    sendValue({ value: text, type: GoodsEditItemType.remark });
  };
  const putRemark = (text: string) => changeRemark(addToRemark(latest.current, text, LONGEST_GOODS_REMARK));
  return { remark, changeRemark, putRemark };
}

const styles = StyleSheet.create({
  panel: { backgroundColor: '#E5E8EF' },
  hidden: { width: 0, height: 0, overflow: 'hidden' },
  average: {
    ...bs.rowStartC,
    ...bs.setPaddingHorizontal(isPad ? 16 : 32),
    ...(isPad ? { flexShrink: 0 } : { ...bs.setHeight(56), ...bs.setMarginBottom(-12) }),
  },
  averageValue: {
    ...bs.setFont(32),
    ...bs.setMarginLeft(12),
    fontWeight: '700',
    color: color.text_main_color,
    fontVariant: ['tabular-nums'],
  },
  label: { ...bs.setFont(28), color: color.text_auxiliary },
  // A pad's window is low for its width: what stands on two lines on phones shares one there.
  row: { ...bs.rowSbC, ...bs.setHeight(isPad ? 76 : 84) },
});
