/*
 * Builds the cart screen's dialogs from data that callers hand in: two ask for a confirmation and
 * two just inform. The functions do not wait for the cashier, so whatever depends on a yes belongs
 * in onConfirm; a refusal is not reported back.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Emphasis, MessageText } from '@/base/common/components/VRNDialog/MessageArea';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { GoodsEditItemModel, ShopGoodsModel } from '../cart/state';

interface EmptyValues {
  attrName?: string;
  /**
   * Each entry becomes a pair of description and value; its key has to be unique within the group.
   */
  list: GoodsEditItemModel[];
}

/** The cashier may have forgotten to type these. */
export function showZeroInputDialog(emptyValues: readonly EmptyValues[], onConfirm: () => void): void {
  Modal.showConfirmModal({
    title: '提示',
    pressConfirm: onConfirm,
    message: (
      <View style={styles.body}>
        <Text style={[styles.text, styles.bold, styles.heading]}>以下货品未输入数值,确定下单吗？</Text>
        {emptyValues.map(({ attrName, list }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same goods may stand in several lines
          <View key={index} style={styles.group}>
            <Text style={[styles.text, styles.bold]}>{`【${attrName}】`}</Text>
            <View style={styles.values}>
              {list.map(({ key, desc, value }) => (
                <Text key={key} style={[styles.text, styles.value]}>{`${desc}：${value}`}</Text>
              ))}
            </View>
          </View>
        ))}
      </View>
    ),
  });
}

/** What the stock lacks, one part of the backend's message a row. */
export function showStockLess({ msg }: { msg: string }): void {
  // A message like 甲缺2;;乙缺1; gives two rows, since blank parts between or after the semicolons are
  // dropped. Spaces within a part that stays are kept.
  Modal.showTip({
    title: '库存不足，无法售卖',
    message: (
      <View style={styles.body}>
        {msg
          .split(';')
          .filter((line) => line.trim() !== '')
          .map((line) => (
            <Text key={line} style={[styles.text, styles.shortage]}>
              {line}
            </Text>
          ))}
      </View>
    ),
  });
}

/**
 * Needs at least one line, or the brackets stay empty. Lines named 白菜 and 萝卜 are shown as 【白菜、萝卜】,
 * and goods that stand in two lines are named twice.
 */
export function showMissingBatches(lines: readonly ShopGoodsModel[]): void {
  const names = lines.map(({ productName }) => productName).join('、');
  Modal.showTip({ message: `订单中【${names}】未选择 批次，请选择后操作` });
}

/** Asks before a line goes. */
export function confirmRemoval({ productName }: ShopGoodsModel, onConfirm: () => void): void {
  // Nothing is removed here: the line stays in the cart until the callback acts.
  Modal.showConfirmModal({
    title: '提示',
    message: (
      <MessageText>
        是否将
        <Emphasis>{` ${productName} `}</Emphasis>
        从购物车中移除?
      </MessageText>
    ),
    confirmTitle: '移除',
    confirmTheme: 'danger',
    pressConfirm: onConfirm,
  });
}

const styles = StyleSheet.create({
  body: { ...bs.setPaddingHorizontal(40), ...bs.setPaddingVertical(12) },
  text: { ...bs.setFont(32), lineHeight: bs.setHeight(48).height, color: color.text_normal_black },
  bold: { fontWeight: '700' },
  heading: { ...bs.setMarginBottom(16), textAlign: 'center' },
  group: bs.setMarginBottom(12),
  values: { flexDirection: 'row', flexWrap: 'wrap', ...bs.setPaddingLeft(16) },
  value: bs.setMarginRight(32),
  shortage: bs.setMarginBottom(24),
});
