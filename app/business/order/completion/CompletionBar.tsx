/*
 * Draws the bar below the line table, with up to three controls: the switches for average weight
 * and truck scale, and the box for everything packed. The settings decide which controls exist,
 * while `switches` tells which are on. The bar keeps no state of its own: presses go to `turn` and
 * `packAll`, and the box follows the live detail.
 */
import { StyleSheet, Text, View } from 'react-native';
import { SquareCheckBox } from '@/common/component/display/SquareCheckBox';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { SwitchImage } from '@/common/component/texts/SwitchImage';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { type LiveValue, useLiveValue } from './LiveValue';
import type { CompletionSettings } from './readCompletionSettings';
import { type CompletionDetail, getAllChecked } from './readDetail';
import type { WeighingSwitches } from './useWeighingSwitches';

interface CompletionBarProps {
  detail: LiveValue<CompletionDetail>;
  settings: CompletionSettings;
  switches: WeighingSwitches;
  packAll: () => void;
}

/** How weights are entered, and whether everything is packed. */
export function CompletionBar({ detail, settings, switches, packAll }: CompletionBarProps) {
  // Subscribes to the answer alone, so typing a figure doesn't redraw the bar while the answer
  // stays the same. It stands before the early return because hooks must run on every drawing.
  const isAllPacked = useLiveValue(detail, getAllChecked);
  const { memoPack, enableTruckWeight, nonFixedProductSupportPackWeight } = settings;
  if (!memoPack && !enableTruckWeight && !nonFixedProductSupportPackWeight) return null;
  // The average switch has two names: its state is read as `openNonFixedProductSupportPackWeight`
  // but turned as `nonFixedProductSupportPackWeight`. The truck switch uses `openTruckWeight` for
  // both.
  const { openTruckWeight, openNonFixedProductSupportPackWeight, turn } = switches;
  return (
    <View style={styles.bar}>
      {nonFixedProductSupportPackWeight && (
        <>
          <Text style={styles.label}>均重</Text>
          <SwitchImage
            accessibilityLabel="均重"
            value={openNonFixedProductSupportPackWeight}
            valueChange={(isOn) => turn('nonFixedProductSupportPackWeight', isOn)}
          />
        </>
      )}
      {enableTruckWeight && (
        <>
          <Text style={styles.label}>地磅</Text>
          <SwitchImage
            accessibilityLabel="地磅"
            value={openTruckWeight}
            valueChange={(isOn) => turn('openTruckWeight', isOn)}
          />
        </>
      )}
      {memoPack && (
        <DimPressArea style={styles.packed} onPress={packAll}>
          <Text style={styles.label}>全部配完</Text>
          <SquareCheckBox isCheck={isAllPacked} onPress={packAll} />
        </DimPressArea>
      )}
    </View>
  );
}

/**
 * The automatic left margin keeps the packed control at the right end, even when no switch stands
 * before it.
 */
const styles = StyleSheet.create({
  bar: {
    ...bs.rowStartC,
    ...bs.setHeight(88),
    ...bs.setPaddingHorizontal(20),
    backgroundColor: color.background_white_common,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: color.border_common,
  },
  label: { ...bs.setFont(30), ...bs.setMarginRight(12), color: color.text_main_color },
  packed: { ...bs.rowStartC, height: '100%', marginLeft: 'auto' },
});
