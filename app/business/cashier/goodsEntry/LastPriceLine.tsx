/*
 * Shows a row in which the price the buyer paid last stays hidden behind an eye icon. The first
 * press on the eye asks the backend, turns the answer into a text such as "82元/箱" and keeps it in
 * the component's state; later presses only show or hide that text. Pressing the label instead
 * builds a query from the same goods and buyer and hands it to gotoWebPage. The helpers above the
 * component settle which unit key goes along with each of the two requests.
 */
import { memo, useRef, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { FittingText } from '@/common/component/texts/FittingText';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import { CashType } from '@/core/CashType';
import { GOODS_SALE_TYPE, PACK_KIND } from '@/core/enums';
import { toQuery } from '@/core/http/addressQuery';
import { useAppSelector } from '@/core/store/hooks';
import { configManager } from '@/login/config/configManager';
import { cellValue } from '../cart/cells';
import type { EnteredGoods } from '../cart/goodsInputItems';
import type { GoodsEditItemModel } from '../cart/state';

/** What a page in the web view is opened with. */
export interface WebPageParams {
  title: string;
  showHeader: boolean;
  url: string;
}

/** Goods on their way into the cart, or a line of it with its cells. */
export type PanelGoods = EnteredGoods & { productInputInfoList?: readonly GoodsEditItemModel[] };

/** The unit that split packs are sold in. */
function unitKeyOf({ packKind, unitList, unitName }: PanelGoods): string {
  // Number() lets a kind held as text match too. Goods of other kinds have no unit key and get an
  // empty one.
  if (Number(packKind) !== PACK_KIND.chai_bao) return '';
  // The unit is looked up by its name. Without a list, or with no unit of that name, the key is
  // empty.
  return String(unitList?.find((unit) => unit.unitName === unitName)?.key ?? '');
}

/**
 * A cart line may come without unitList, and then its own unitKey cell tells the unit. A list that
 * is there but lacks the name does not fall back on the cell.
 */
const unitKeyToAsk = (goods: PanelGoods): string =>
  Number(goods.packKind) === PACK_KIND.chai_bao && !goods.unitList
    ? String(cellValue(goods.productInputInfoList, 'unitKey', ''))
    : unitKeyOf(goods);

async function askLastPrice(goods: PanelGoods, buyerId: number): Promise<string> {
  const result = await apiService.getLastUnitPrice(buyerId, goods.batchItemId ?? '', unitKeyToAsk(goods));
  // A failed request, a price of 0 and an answer without a sale type all end as "--". That text is
  // not empty, so pressEye keeps it like a price and does not ask again.
  if (result.code !== 200 || !result.data?.unitPrice || !result.data.goodsSaleType) return '--';
  const { unitPrice, goodsSaleType } = result.data;
  const isByWeight = String(goodsSaleType) === GOODS_SALE_TYPE.byWeight;
  return `${unitPrice}元/${isByWeight ? configManager.getWeightUnit() : (goods.numberUnit ?? '')}`;
}

interface LastPriceLineProps {
  goods: PanelGoods;
  gotoWebPage?: (params: WebPageParams) => void;
}

/** What the buyer paid last. It shows once the eye is tapped: the buyer may be looking on. */
export const LastPriceLine = memo(function LastPriceLine({ goods, gotoWebPage }: LastPriceLineProps) {
  const buyerId = useAppSelector(({ cash }) => cash.buyer.buyerId ?? 0);
  const cashType = useAppSelector(({ shop }) => shop.cashType);
  const [isOpen, setIsOpen] = useState(false);
  const [price, setPrice] = useState('');
  // A ref changes at once, without a render. Price is still empty while the answer is on its way,
  // so only this flag stops a second press from sending a second request.
  const isAsked = useRef(false);

  const pressEye = async () => {
    if (price || isOpen) {
      setIsOpen(!isOpen);
    } else if (!isAsked.current) {
      isAsked.current = true;
      setPrice(await askLastPrice(goods, buyerId));
      // Opens only after the text is set, so the row does not unfold with an empty price.
      setIsOpen(true);
    }
  };

  const openPrices = () => {
    const { batchId, batchItemId } = goods;
    // The price page is opened for one batch item; without its id the press does nothing.
    if (!batchItemId) return;
    const query = toQuery({
      batchId: batchId ?? '',
      buyerUid: buyerId,
      productId: batchItemId,
      unitKey: unitKeyOf(goods),
      modifyFLag: cashType === CashType.orderChange,
    });
    // The url holds just a page name and its query, so opening it is up to the callback. Without a
    // callback nothing happens.
    gotoWebPage?.({ title: '售价查询', showHeader: true, url: `app-goods-sale-price?${query}` });
  };

  return (
    <View style={styles.line}>
      <DimPressArea
        accessibilityRole="button"
        accessibilityLabel={isOpen ? '隐藏上次售价' : '显示上次售价'}
        style={styles.eye}
        onPress={pressEye}
      >
        <Image source={isOpen ? img.eyeOpenIcon : img.eyeClosedIcon} style={styles.icon} />
      </DimPressArea>
      <DimPressArea accessibilityRole="button" style={styles.price} onPress={openPrices}>
        <Text style={styles.label}>上次售价</Text>
        {isOpen && <FittingText style={styles.value}>{price}</FittingText>}
        <Image source={img.iconRightArrowGray} style={styles.arrow} />
      </DimPressArea>
    </View>
  );
});

const styles = StyleSheet.create({
  line: { ...bs.rowStartC, flexShrink: 1, height: '100%' },
  eye: { ...bs.rowCenterC, height: '100%', ...bs.setPaddingLeft(32), ...bs.setPaddingRight(12) },
  icon: bs.setSquareImageStyle(44),
  price: { ...bs.rowStartC, flexShrink: 1, height: '100%' },
  label: { ...bs.setFont(28), color: color.text_auxiliary },
  value: {
    flexShrink: 1,
    ...bs.setFont(32),
    ...bs.setMarginLeft(12),
    fontWeight: '700',
    color: color.text_main_color,
  },
  arrow: bs.setSquareImageStyle(32),
});
