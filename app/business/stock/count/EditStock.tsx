import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { sendFocus } from '@/base/common/components/VRNKeyboard2.0/channel';
import { addToRemark, openAccumulator } from '@/base/common/components/VRNKeyboard2.0/openAccumulator';
import {
  GOODS_INPUT_ACCUMULATION_KEYBOARD_TYPE,
  type KeyItem,
  KeyType,
  VRNKeyboard,
} from '@/base/common/components/VRNKeyboard2.0/VRNKeyboard';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { EDIT_STOCK_TYPE, GoodsInputHeader } from '@/common/component/business/goodsEntry/GoodsInputHeader';
import { showRemarkModifyDialog } from '@/common/component/form/remark/showRemarkModifyDialog';
import { useSending } from '@/common/component/loading.screen/useSending';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useLeave } from '@/common/component/page/useLeave';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { analyticEvent, reportLog } from '@/core/api/serviceAnalytics';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useOwnName } from '@/core/navigation/useOwnName';
import { bookCount } from './bookCount';
import { CountCells, levelOf } from './CountCells';
import { createCells, createCountItem, hasFigure, type StockInputItem, typeList } from './stockInputs';

const HIGHEST_SUM = 9_999_999;
const LONGEST_REMARK = 80;

/** What lies there of one goods is counted, or what was lost of it written off. */
export function EditStock({ navigation, route }: ScreenProps<'EditStock'>) {
  const { type = 'takeStock', goods } = route.params;
  const { hasLeft, leave } = useLeave(navigation, { navMode: true });
  const { send, isSending } = useSending();
  const keyboard = useOwnName(EDIT_STOCK_TYPE);
  const [formId] = useState(Date.now);
  const [selected, setSelected] = useState(0);
  const [cells, setCells] = useState(() => createCells(goods, type));
  const [remark, setRemark] = useState('');
  // A key may follow another one, or a sum its remark, before the page is drawn again.
  const latest = useRef({ cells, remark }).current;
  useEffect(() => () => Modal.hidden(), []);

  const change = (index: number, figure: Pick<StockInputItem, 'value' | 'expression'>) => {
    latest.cells = latest.cells.map((cell, place) => (place === index ? { ...cell, ...figure } : cell));
    setCells(latest.cells);
  };
  const changeRemark = (text: string) => {
    latest.remark = text;
    setRemark(text);
  };
  const select = (index: number) => {
    setSelected(index);
    sendFocus(keyboard, levelOf(index));
  };

  const submit = () => {
    if (hasLeft.current) return;
    if (type === 'lostStock' && !hasFigure(latest.cells)) {
      Toast.show('请先输入重量或数量！');
      return;
    }
    const item = createCountItem(goods, latest.cells, latest.remark);
    void send(() =>
      bookCount(formId, type, goods, item, () => {
        Toast.show('操作成功！');
        hasLeft.current = true;
        navigatorTool.close({ navigation });
      }),
    );
  };
  const addUp = () => {
    const { value, expression } = latest.cells[selected] ?? {};
    if (value === undefined) return;
    openAccumulator({
      input: { value, expression },
      field: { tag: keyboard, level: levelOf(selected) },
      highest: HIGHEST_SUM,
      onChange: (result, sum) => change(selected, { value: result, expression: sum }),
      onPutRemark: (text) => changeRemark(addToRemark(latest.remark, text)),
    });
    void reportLog(analyticEvent.ACCRUE_STOCK);
  };
  const pressKey = ({ keyType }: KeyItem) => {
    if (keyType === KeyType.DEFAULT_SURE) submit();
    else if (keyType === KeyType.DEFAULT_NEXT) setSelected((index) => (index + 1) % (cells.length || 1));
    else if (keyType === KeyType.DEFAULT_ACCUMULATION) addUp();
  };
  const openRemark = () =>
    showRemarkModifyDialog({
      title: '备注',
      remark,
      hideImg: true,
      remarkMaxLength: LONGEST_REMARK,
      onChange: (text) => changeRemark(text.trim()),
    });

  return (
    <PageContainer hideHeader blockSideslipBack={isSending}>
      <View style={styles.page}>
        <GoodsInputHeader
          goods={goods}
          close={() => isSending() || leave()}
          type={EDIT_STOCK_TYPE}
          inputArr={type === 'takeStock' ? cells : null}
        />
        <View style={styles.cells}>
          <CountCells
            cells={cells}
            selected={selected}
            select={select}
            type={(index, value) => change(index, { value, expression: '' })}
          />
        </View>
        <View style={styles.panel}>
          <DimPressArea
            accessibilityRole="button"
            accessibilityLabel="备注"
            style={styles.remark}
            onPress={openRemark}
          >
            <Image source={img.iconModifyLine} style={styles.remarkIcon} />
            <Text numberOfLines={1} style={styles.remarkText}>
              {remark || '备注'}
            </Text>
          </DimPressArea>
          <VRNKeyboard
            keyboradTag={EDIT_STOCK_TYPE}
            keyboardType={GOODS_INPUT_ACCUMULATION_KEYBOARD_TYPE}
            defaultTouchLevel={levelOf(0)}
            touchLevelList={cells.map((_, index) => levelOf(index))}
            defaultSureText={typeList[type].confirmText}
            onKeyClickListener={pressKey}
          />
        </View>
      </View>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_white_common },
  cells: { flex: 1 },
  panel: { backgroundColor: '#E5E8EF' },
  remark: { ...bs.rowStartC, ...bs.setHeight(84), ...bs.setPaddingHorizontal(32) },
  remarkIcon: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(8) },
  remarkText: { flexShrink: 1, ...bs.setFont(28), color: color.text_auxiliary },
});
