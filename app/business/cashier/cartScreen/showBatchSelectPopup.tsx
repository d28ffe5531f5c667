/*
 * Lets the cashier pick one of the batches on sale for some goods. showBatchSelectPopup settles
 * which id to ask for and opens the popup; the list inside it then loads the batches itself and
 * shows a refusal, an empty notice or the rows. A tap runs back through the callback made at
 * opening, which closes the popup and hands the goods and the batch to the caller. Nothing is
 * stored here: what the choice changes is up to the caller.
 */
import { useEffect } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { InSaleBatch } from '@/business/stock/models';
import { requestInSaleBatch4GoodsId } from '@/business/stock/requests';
import { Loading } from '@/common/component/loading.screen/Loading';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { checkAndHiddenPopup, showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { fixedZeroTo4Bit } from '@/core/math';
import { useLoad } from '@/core/useLoad';

type GoodsId = number | string;

/** A line of a cart or of an order. */
interface BatchGoods {
  /**
   * The batch chosen so far. Without one no row is marked, as long as no batch has the id 'null'
   * or 'undefined'.
   */
  batchId?: GoodsId | null;
  batchItemId?: GoodsId | null;
  /**
   * Left unknown, so that carts and orders with differing types both fit; the popup casts it when
   * it needs it.
   */
  productId?: unknown;
}

interface BatchListProps {
  goodsId: GoodsId;
  batchId: BatchGoods['batchId'];
  onChoose: (batch: InSaleBatch) => void;
}

function BatchList({ goodsId, batchId, onChoose }: BatchListProps) {
  const { data, refusal, load } = useLoad(() => requestInSaleBatch4GoodsId(goodsId), [goodsId]);
  // A refusal ends the waiting too, otherwise the indicator would stay over the notice.
  const isLoading = data === undefined && !refusal;
  // What waiting() returns becomes the effect's cleanup, which React runs when the loading ends or
  // the popup's content unmounts.
  useEffect(() => (isLoading ? Loading.waiting() : undefined), [isLoading]);

  if (refusal) {
    return (
      <View style={styles.refusal}>
        <RefusalNotice refusal={refusal} load={load} style={styles.sheet} />
      </View>
    );
  }
  // As high as the refusal and the empty notice, so that the sheet doesn't jump between these
  // states.
  if (isLoading) return <View style={styles.empty} />;
  if (!data?.length) {
    return (
      <View style={styles.empty}>
        <Text style={styles.emptyText}>该货品没有可售卖的批次</Text>
      </View>
    );
  }
  return (
    <ScrollView showsVerticalScrollIndicator={false}>
      {data.map((batch, index) => {
        // Ids may be numbers or texts, so both sides are compared as texts: 12 matches '12'.
        const isCurrent = String(batch.id) === String(batchId);
        return (
          <DimPressArea
            key={batch.id}
            accessibilityRole="radio"
            aria-checked={isCurrent}
            style={[styles.row, index > 0 && styles.line, isCurrent && styles.currentRow]}
            onPress={() => onChoose(batch)}
          >
            <Text numberOfLines={1} style={[styles.name, isCurrent && styles.current]}>
              {`${batch.personName ?? ''} ${fixedZeroTo4Bit(batch.carNo, 4)}`}
            </Text>
            {isCurrent ? (
              <Image source={img.greenConfirmImg} style={styles.tick} />
            ) : (
              <Text style={styles.choose}>选择</Text>
            )}
          </DimPressArea>
        );
      })}
    </ScrollView>
  );
}

/** Asks which batch the goods are taken from. */
export function showBatchSelectPopup<Goods extends BatchGoods>(
  goods: Goods,
  onValueChange: (goods: Goods, batch: InSaleBatch) => void,
): void {
  // With || an id of 0 or '' also gives way to productId.
  const goodsId = goods.batchItemId || (goods.productId as GoodsId | undefined);
  if (!goodsId) {
    Toast.show('未找到货品标识，请重试');
    return;
  }
  // The popup is hidden before the caller is told, so that hiding can't hit something that
  // onValueChange opens. The goods are those passed at opening, even if the cart has changed
  // since.
  const choose = (batch: InSaleBatch) => {
    checkAndHiddenPopup();
    onValueChange(goods, batch);
  };
  showPopupWithContent(
    <PopupContainer title="选择批次" autoScroll={false}>
      <BatchList goodsId={goodsId} batchId={goods.batchId} onChoose={choose} />
    </PopupContainer>,
  );
}

const styles = StyleSheet.create({
  empty: { ...bs.setHeight(520), ...bs.rowCenterC },
  refusal: bs.setHeight(520),
  sheet: { backgroundColor: color.background_white_common },
  emptyText: { ...bs.setFont(32), color: color.text_placeholder },
  row: { ...bs.setHeight(112), ...bs.rowSbC, ...bs.setPaddingHorizontal(32) },
  line: { ...bs.setBorderTopWidth(2), borderTopColor: color.border_common },
  currentRow: { backgroundColor: color.lightGreenEDFAF3 },
  name: { flex: 1, ...bs.setFont(32), color: color.text_normal_black },
  current: { fontWeight: '700', color: color.text_green },
  tick: bs.setSquareImageStyle(40),
  choose: { ...bs.setFont(32), color: color.text_green },
});
