/*
 * Draws the header of a goods entry: name, pack label, origin, stock and a close button. The stock
 * comes from one of two places: asked from the backend by batch and batch item, or, with
 * EDIT_STOCK_TYPE, read from the goods handed in. A hook picks between them and returns undefined,
 * null or a stock, and the origin line shows nothing, an unknown mark or the stock text
 * accordingly. Counted quantities only turn into a difference in the EDIT_STOCK_TYPE case.
 */
import { memo, useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { GoodsLabel } from '@/common/component/labels/GoodsLabel';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { inOnePiece } from '@/common/component/texts/inOnePiece';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import type { GoodsStock } from '@/core/api/cashierApi';
import type { Id, Maybe } from '@/core/api/types';
import { UNKNOWN } from '@/core/figure';
import { quietly } from '@/core/http/tellOfFailure';
import { num, type Operand } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { isPad } from '@/platform/flags';
import { shortSupplier } from './shortSupplier';
import { type CountedStock, getStockDescModel, getStockDiff } from './stockText';

/** The header of a stock count, whose goods carry their own stock. */
export const EDIT_STOCK_TYPE = 'EDIT_STOCK_TYPE';

/**
 * Extends the stock type so that the goods themselves can be handed on as a stock when nothing is
 * asked from the backend.
 */
interface HeaderGoods extends GoodsStock {
  productName?: Maybe<string>;
  packWeight?: Operand;
  batchId?: Maybe<Id>;
  batchItemId?: Maybe<Id>;
  supplierName?: Maybe<string>;
  carNo?: Maybe<Id>;
}

export interface GoodsInputHeaderProps {
  goods: HeaderGoods;
  close: () => void;
  type?: typeof EDIT_STOCK_TYPE;
  /** What was counted. */
  inputArr?: CountedStock | null;
}

/** The stock of goods; empty when the backend knows none, null when it didn't answer. */
export async function fetchGoodsStockInfoWithBatchIDAndBatchItemID(
  batchId: Id,
  batchItemId: Id,
): Promise<GoodsStock | null> {
  // Any code other than 200 ends as null, while a 200 with an empty or missing list ends as {}.
  // The difference shows: null is drawn as unknown, {} as a stock of 0.
  const result = await quietly(() => apiService.getProductStockInfo(batchId, batchItemId));
  return result.code === 200 ? (result.data?.[0] ?? {}) : null;
}

/** null when it was asked for in vain, undefined before that and for whoever doesn't see it. */
function useStock({ goods, type }: GoodsInputHeaderProps): GoodsStock | null | undefined {
  const { batchId, batchItemId } = goods;
  // Starts as undefined, so that a stock still on its way can be told from null, a failed request.
  // The permission below is read once per mount; a later change to it shows only after mounting
  // again.
  const [stock, setStock] = useState<GoodsStock | null>();
  const isAsked = type !== EDIT_STOCK_TYPE;
  // The smallest edition shows none.
  const [isAllowed] = useState(
    () => !configManager.getIsShouJiJiJianBan() && checkPermission(Permission.PERMISSION_SHOW_STOCK),
  );
  // Asks again whenever one of the two ids changes. Until the new answer is there, the state keeps
  // the previous stock.
  useEffect(() => {
    if (!isAllowed || !isAsked) return;
    // Missing ids are sent as 0. The fetch gives null for a refused answer, and that null goes
    // into the state like any other result.
    void fetchGoodsStockInfoWithBatchIDAndBatchItemID(batchId ?? 0, batchItemId ?? 0).then(setStock);
  }, [isAllowed, isAsked, batchId, batchItemId]);
  // Comes after the hooks, which must run in the same order on each render.
  if (!isAllowed) return undefined;
  // For EDIT_STOCK_TYPE the state is never filled, so the goods' own figures are returned at once.
  return isAsked ? stock : goods;
}

/** Which goods are entered, where they come from and how much of them there is. */
export const GoodsInputHeader = memo(function GoodsInputHeader(props: GoodsInputHeaderProps) {
  const { goods, close, type, inputArr } = props;
  const stock = useStock(props);
  const isMini = configManager.getIsShouJiJiJianBan();
  // Becomes NaN when the goods have no pack kind.
  const packKind = Number(goods.packKind);
  // Without a batch id above 0 there is no origin, even if a supplier name is present: a missing
  // id gives NaN, and NaN > 0 is false. With a batch, the truck number is left out when it is
  // empty or 0.
  const batch =
    Number(goods.batchId) > 0
      ? `${shortSupplier(goods.supplierName)}${goods.carNo ? num.fillAtLeast4Number(goods.carNo) : ''}`
      : '';

  // On the smallest edition the label and the whole origin line are gone, not just the stock.
  // Elsewhere the line stays even when empty and doubles its height once inputArr is given, to
  // hold the difference.
  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        <View style={styles.nameLine}>
          <Text accessibilityRole="header" style={styles.name}>
            {goods.productName}
          </Text>
          {!isMini && (
            <GoodsLabel
              goodsKindType={packKind}
              packWeight={goods.packWeight}
              size="big"
              style={styles.tag}
            />
          )}
        </View>
        {!isMini && (
          <Text numberOfLines={inputArr ? 2 : 1} style={[styles.origin, inputArr && styles.withDifference]}>
            {batch && `${batch} `}
            {stock === null && `库存：${UNKNOWN}`}
            {stock && <StockText stock={stock} counted={type === EDIT_STOCK_TYPE ? inputArr : null} />}
          </Text>
        )}
      </View>
      <DimPressArea accessibilityRole="button" accessibilityLabel="关闭" style={styles.close} onPress={close}>
        <Image source={img.closeBlack} style={styles.closeIcon} />
      </DimPressArea>
    </View>
  );
});

/**
 * The difference is an empty string when nothing was counted or the pack kind is unknown, and then
 * its caption is left out too.
 */
function StockText({ stock, counted }: { stock: GoodsStock; counted?: CountedStock | null }) {
  const { desc, warning } = getStockDescModel(stock);
  const difference = getStockDiff(stock, counted);
  return (
    <Text style={warning && styles.warning}>
      {`库存：${desc}`}
      {difference && ` ${inOnePiece('盘点差额')}：${difference}`}
    </Text>
  );
}

// A pad's window is low for its width.
const ORIGIN_LINE = isPad ? 36 : 44;

const styles = StyleSheet.create({
  header: { flexDirection: 'row', backgroundColor: color.background_white_common },
  texts: {
    flex: 1,
    justifyContent: 'center',
    ...bs.setPaddingLeft(32),
    ...bs.setPaddingTop(isPad ? 8 : 20),
    ...bs.setPaddingBottom(isPad ? 0 : 12),
  },
  nameLine: bs.rowStartC,
  name: { flexShrink: 1, ...bs.setFont(isPad ? 36 : 44), fontWeight: '700', color: color.text_main_color },
  tag: bs.setMarginLeft(12),
  // There before its text is: the cells below must not move when the stock arrives.
  origin: {
    ...bs.setFont(isPad ? 25 : 28),
    lineHeight: bs.setHeight(ORIGIN_LINE).height,
    ...bs.setHeight(ORIGIN_LINE),
    color: color.text_auxiliary,
  },
  withDifference: bs.setHeight(2 * ORIGIN_LINE),
  warning: { color: color.text_red_warning },
  close: { ...bs.setPaddingHorizontal(32), ...bs.setPaddingTop(24), ...bs.setPaddingBottom(24) },
  closeIcon: bs.setSquareImageStyle(48),
});
