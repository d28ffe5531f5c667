/*
 * Lets the weights of one line be entered on a sheet with a keyboard of its own. Typing goes
 * through `changeWeight` into a private live copy, so the caller's line isn't touched meanwhile.
 * The confirm key has the copy finished and checked against the fields asked for; a fault becomes
 * a toast and the popup stays, otherwise `onChange` gets the finished line. Closing by the icon
 * drops the copy.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { sendFocus } from '@/base/common/components/VRNKeyboard2.0/channel';
import { keyboardMetrics } from '@/base/common/components/VRNKeyboard2.0/keyLists';
import { KeyType, VRNKeyboard } from '@/base/common/components/VRNKeyboard2.0/VRNKeyboard';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { PressBarrier } from '@/common/component/press/PressBarrier';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';
import type { MemoReplenishItem } from '@/core/api/memoApi';
import { useOwnName } from '@/core/navigation/useOwnName';
import { configManager } from '@/login/config/configManager';
import { getSupplierText } from './batches';
import { LiveValue, useLiveValue } from './LiveValue';
import { VRNModalContainer } from './VRNModalContainer';
import { WeightInputCell } from './WeightInputCell';
import { getWeighingCells } from './weighing';
import { changeWeight, findWeightFault, finishWeights, getWeightFields } from './weightEntry';

interface WeightEditPopupProps {
  good: MemoReplenishItem;
  /** Asks for gross and tare. */
  enableTrunk: boolean;
  /** Asks for the average weight of a piece. */
  enableNonFixedProductSupportPackWeight: boolean;
  /** Gets the line with its new weights; `good` stays as it is. */
  onChange: (good: MemoReplenishItem) => void;
}

/**
 * Links the input cells to this popup's keyboard; both must carry the same tag.
 */
const KEYBOARD = 'goodsInput';
/**
 * Shared with the table's cells, so a weight has the same limit wherever it is typed. It has eight
 * digits, as many as the input cell's `maxLength` lets in.
 */
export const HIGHEST_FIGURE = 99999999;

/** Takes the weights of a line that the table has no cells for. */
export function WeightEditPopup({
  good: start,
  enableTrunk,
  enableNonFixedProductSupportPackWeight,
  onChange,
}: WeightEditPopupProps) {
  // Made once from the first `good`, so a new drawing of the parent doesn't overwrite what has
  // been typed.
  const [copy] = useState(() => new LiveValue(start));
  const good = useLiveValue(copy, (value) => value);
  // What is asked for doesn't change while somebody types.
  const [{ cells, modes, weightUnit, fields, touchList }] = useState(() => {
    // Cells, modes and unit are kept beside the fields because `changeWeight` needs them with each
    // text; taken from one moment, they always match the fields on the sheet.
    const cells = getWeighingCells(start);
    const modes = { isTruckOn: enableTrunk, isAverageOn: enableNonFixedProductSupportPackWeight };
    const weightUnit = configManager.getWeightUnit();
    const fields = getWeightFields(start, cells, modes, weightUnit);
    return { cells, modes, weightUnit, fields, touchList: fields.map(({ touchLevel }) => touchLevel) };
  });

  const keyboard = useOwnName(KEYBOARD);
  // `touchList` comes from state and stays the same array, so the effect doesn't run again after
  // each digit and pull the focus back to the first field.
  useEffect(() => sendFocus(keyboard, touchList[0]), [keyboard, touchList]);

  const confirm = () => {
    // Read from the copy and not from `good`, which may lack a digit typed just before the confirm
    // key. The finished line isn't written back, so after a fault the fields still show what was
    // typed.
    const finished = finishWeights(copy.current);
    const fault = findWeightFault(finished, fields);
    if (fault) Toast.show(fault);
    else onChange(finished);
  };

  return (
    <>
      <VRNModalContainer title={start.productName ?? ''}>
        {start.supplierName ? <Text style={styles.supplier}>{getSupplierText(start)}</Text> : null}
        <View style={styles.fields}>
          {fields.map(({ key, touchLevel, title, unit }) => (
            <WeightInputCell
              key={key}
              title={title}
              value={good[key]}
              afterText={unit}
              maxValue={HIGHEST_FIGURE}
              touchLevel={touchLevel}
              keyboradTag={KEYBOARD}
              style={styles.field}
              onChange={(text) =>
                copy.change((before) => changeWeight(before, key, text, cells, modes, weightUnit))
              }
            />
          ))}
        </View>
        <View style={styles.keyboardSpace} />
      </VRNModalContainer>
      {/* In its place from the start: on the rising sheet, quick fingers would hit other keys, or none. */}
      <PressBarrier style={styles.keyboard}>
        <VRNKeyboard
          keyboardType="goodsInput"
          keyboradTag={KEYBOARD}
          defaultTouchLevel={touchList[0]}
          touchLevelList={touchList}
          onKeyClickListener={({ keyType }) => {
            // The other keys need nothing from the popup here; typed text arrives through the
            // cells' `onChange`.
            if (keyType === KeyType.DEFAULT_SURE) confirm();
          }}
        />
      </PressBarrier>
    </>
  );
}

/**
 * The keyboard is placed absolutely and takes up no room, so `keyboardSpace` adds its height and a
 * small gap to the sheet. Without it the keyboard would cover the fields.
 */
const styles = StyleSheet.create({
  supplier: {
    ...bs.setPaddingHorizontal(32),
    ...bs.setMarginBottom(8),
    ...bs.setFont(28),
    color: color.text_subtitle,
  },
  fields: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: bs.setHeight(24).height,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(24),
  },
  field: bs.setWidth(330),
  keyboardSpace: { height: keyboardMetrics.boardHeight + bs.setHeight(22).height },
  keyboard: { position: 'absolute', right: 0, bottom: safeArea.bottom, left: 0 },
});
