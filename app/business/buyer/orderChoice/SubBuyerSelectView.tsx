/*
 * Lets the user tick sub-buyers in a draft of the choice and passes that draft on when the button
 * at the foot is pressed. The ticks live in local state that starts from `checked`, so the
 * caller's list stays untouched until then. A press on a row or on its box goes through the same
 * toggle.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { BottomButton } from '@/common/component/button/VRNButton';
import { DividerLine } from '@/common/component/display/DividerLine';
import { SquareCheckBox } from '@/common/component/display/SquareCheckBox';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { LinkedBuyer } from '@/core/api/buyerApi';

interface SubBuyerSelectViewProps {
  data: readonly LinkedBuyer[];
  checked: readonly LinkedBuyer[];
  changeSubBuyer: (checked: readonly LinkedBuyer[]) => void;
}

/** The body of a sheet in which sub-buyers are ticked. Only 确定 hands the choice over. */
export function SubBuyerSelectView({ data, checked, changeSubBuyer }: SubBuyerSelectViewProps) {
  // `checked` counts for the first render alone; a later value would not replace the draft while
  // the sheet stays mounted.
  const [chosen, setChosen] = useState(checked);
  // Buyers are compared by `personID`, not as objects, so a tick still matches after the list has
  // been loaded again and consists of new objects.
  const isChosen = ({ personID }: LinkedBuyer) => chosen.some((buyer) => buyer.personID === personID);
  // Builds a new array in both cases, as the caller's list is readonly and React needs a new
  // reference to draw again. From [A, B] a press on A leaves [B], and one more gives [B, A]: the
  // order is that of ticking, not that of `data`.
  const toggle = (buyer: LinkedBuyer) =>
    setChosen(
      isChosen(buyer) ? chosen.filter(({ personID }) => personID !== buyer.personID) : [...chosen, buyer],
    );
  return (
    <>
      <ScrollView style={styles.list} alwaysBounceVertical={false}>
        {data.map((buyer, index) => (
          <View key={buyer.personID}>
            {index > 0 && <DividerLine />}
            <DimPressArea style={styles.row} onPress={() => toggle(buyer)}>
              <SquareCheckBox isCheck={isChosen(buyer)} onPress={() => toggle(buyer)} />
              <Text numberOfLines={1} style={styles.name}>
                {buyer.buyerName}
              </Text>
            </DimPressArea>
          </View>
        ))}
      </ScrollView>
      <View style={styles.foot}>
        <BottomButton title="确定" onPress={() => changeSubBuyer(chosen)} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  list: { ...bs.setMinHeight(224), ...bs.setMaxHeight(780), flexGrow: 0 },
  row: { ...bs.setHeight(112), ...bs.setPaddingHorizontal(32), ...bs.rowStartC },
  name: { ...bs.setFont(32), ...bs.setMarginLeft(24), flexShrink: 1, color: color.text_normal_black },
  foot: { ...bs.setPaddingHorizontal(32), ...bs.setPaddingVertical(16) },
});
