/*
 * Shows the stalls as a radio list and keeps the marked row in local state until the button is
 * pressed. The open stall, taken from the user info, is marked at first, and a tap on a row only
 * moves the mark. The button compares the mark with the open row, hands over a different stall and
 * closes the popup either way.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { BottomButton } from '@/common/component/button/VRNButton';
import { DividerLine } from '@/common/component/display/DividerLine';
import { popupCloser } from '@/common/component/popup/popupLayer';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { LabelText } from '@/common/component/texts/ListTexts';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { StallChoice } from '@/core/api/sessionApi';
import { UserInfoManager } from '@/login/UserInfoManager';

interface StallSwitchListProps {
  data: readonly StallChoice[];
  onClick: (stall: StallChoice) => void;
}

/** The stalls of the account. A tap marks one, 确定 hands it over if it isn't the open one. */
export function StallSwitchList({ data, onClick }: StallSwitchListProps) {
  // The ids come as text or as numbers, so they are compared as numbers. If the open stall isn't
  // in the list this is -1, and no row is marked.
  const current = data.findIndex(
    ({ stallId }) => Number(stallId) === UserInfoManager.getInstance().getStallId(),
  );
  const [selectedIndex, setSelectedIndex] = useState(current);
  const confirm = () => {
    const close = popupCloser();
    const chosen = data[selectedIndex];
    // With the open stall at 0 and the mark at 1, `data[1]` is handed over; with the mark still at
    // 0 nothing is. An index of -1 finds no stall, which the first condition catches.
    if (chosen && selectedIndex !== current) onClick(chosen);
    close();
  };
  return (
    <View>
      <ScrollView style={styles.list} alwaysBounceVertical={false}>
        {data.map(({ stallId, stallName }, index) => {
          const selected = index === selectedIndex;
          return (
            <View key={stallId}>
              {index > 0 && <DividerLine />}
              <DimPressArea
                accessibilityRole="radio"
                aria-checked={selected}
                style={styles.row}
                onPress={() => setSelectedIndex(index)}
              >
                <LabelText style={[styles.name, selected && styles.selectedName]}>{stallName}</LabelText>
                {selected && <Image source={img.greenConfirmImg} style={styles.tick} />}
              </DimPressArea>
            </View>
          );
        })}
      </ScrollView>
      <BottomButton title="确定" viewStyle={styles.foot} style={styles.button} onPress={confirm} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: bs.setMaxHeight(780),
  row: { ...bs.rowSbC, ...bs.setHeight(112), ...bs.setPaddingHorizontal(32) },
  name: { ...bs.setFont(32), flexShrink: 1, fontWeight: '400' },
  selectedName: { fontWeight: '500', color: color.text_green },
  tick: bs.setSquareImageStyle(40),
  foot: { ...bs.setPaddingVertical(24), alignItems: 'center' },
  button: bs.setWidth(686),
});
