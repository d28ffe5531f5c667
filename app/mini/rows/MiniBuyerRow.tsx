/*
 * Shows the buyer's name, what the buyer owes and an arrow in one row, and a press on it calls
 * `goSelectBuyer`. The row loads nothing itself: `debt` has the form that `useBuyerDebt` returns.
 * When `reload` is there, its button stands beside the press area and not inside it, so asking
 * again for the debt doesn't also open the choice of a buyer.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { debtText } from '@/common/component/business/buyerDebt/debtText';
import { ReloadButton } from '@/common/component/business/buyerDebt/ReloadButton';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { Maybe } from '@/core/api/types';
import { rowStyles } from './rowStyles';
import type { BuyerDebt } from './useBuyerDebt';

interface MiniBuyerRowProps {
  buyerName?: Maybe<string>;
  debt: BuyerDebt;
  goSelectBuyer: () => void;
}

/** Whose order or credit slip it is, and the way to choose another buyer. */
export function MiniBuyerRow({ buyerName, debt: { amount, reload }, goSelectBuyer }: MiniBuyerRowProps) {
  // An empty name still counts as chosen; only null and undefined bring up the prompt with its
  // hint style.
  const isChosen = buyerName !== undefined && buyerName !== null;
  // `useBuyerDebt` gives a `reload` only after a refused request, so its presence doubles as the
  // sign that the amount may be out of date.
  const owed = debtText('下欠', { amount, isOld: reload !== undefined });
  return (
    <View style={styles.row}>
      <DimPressArea accessibilityRole="button" style={[rowStyles.row, styles.buyer]} onPress={goSelectBuyer}>
        <Text style={rowStyles.title}>买家</Text>
        <Text style={[rowStyles.value, styles.name, !isChosen && styles.hint]} numberOfLines={1}>
          {isChosen ? buyerName : '请选择买家'}
        </Text>
        {owed && <Text style={styles.credit}>{owed}</Text>}
        <Image source={img.iconRightArrowGray} style={rowStyles.arrow} />
      </DimPressArea>
      {reload && <ReloadButton load={reload} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...bs.rowStartC, backgroundColor: color.background_white_common },
  buyer: { flex: 1 },
  name: { flex: 1, textAlign: 'right' },
  hint: { fontWeight: 'normal', color: color.text_placeholder },
  credit: { ...bs.setFont(28), ...bs.setMarginLeft(16), flexShrink: 0, color: color.text_importantAmount },
});
