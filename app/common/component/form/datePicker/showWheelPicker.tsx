import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { openPopup, popupCloser } from '@/common/component/popup/popupLayer';
import { WheelColumn } from './WheelColumn';
import { Wheels } from './Wheels';

/** A record for each row of the first wheel: its label, and what the second wheel offers beside it. */
export type WheelData = readonly Readonly<Record<string, readonly string[]>>[];

/** What stands in the middle of the two wheels. */
export type WheelChoice = readonly [first: string, second: string];

/** An open picker. */
export interface WheelPicker {
  hide(): void;
}

export interface WheelPickerOptions {
  title: string;
  data: WheelData;
  /** What isn't offered gives way to what comes next, or else last. */
  selected: readonly string[];
  onConfirm: (choice: WheelChoice) => void;
  /** Called for every other end: 取消, the back key, `hide`, another popup. */
  onCancel: () => void;
}

/** Labels of one wheel are alike in length and rise, so that they compare as texts. */
const nearest = (labels: readonly string[], wished = ''): number => {
  const index = labels.findIndex((label) => label >= wished);
  return index < 0 ? labels.length - 1 : index;
};

function PickerSheet({ title, data, selected, onConfirm, onCancel }: WheelPickerOptions) {
  const [[first, second], choose] = useState(selected);
  const firstLabels = data.map((row) => Object.keys(row)[0] ?? '');
  const row = nearest(firstLabels, first);
  const secondLabels = data[row]?.[firstLabels[row]] ?? [];
  const place = nearest(secondLabels, second);

  const isConfirmed = useRef(false);
  const end = useRef(onCancel);
  useEffect(
    () => () => {
      if (!isConfirmed.current) end.current();
    },
    [],
  );
  const confirm = () => {
    isConfirmed.current = true;
    onConfirm([firstLabels[row], secondLabels[place]]);
    return true;
  };

  return (
    <PopupContainer title={title} autoScroll={false} confirm={confirm}>
      <Wheels>
        <WheelColumn
          flex={3}
          labels={firstLabels}
          index={row}
          onChange={(next) => choose([firstLabels[next], second])}
        />
        <WheelColumn
          flex={2}
          labels={secondLabels}
          index={place}
          onChange={(next) => choose([firstLabels[row], secondLabels[next]])}
        />
      </Wheels>
    </PopupContainer>
  );
}

/** Two wheels, of which the first decides what the second offers. */
export function showWheelPicker(options: WheelPickerOptions): WheelPicker {
  openPopup(
    <View style={styles.dim}>
      <PickerSheet {...options} />
    </View>,
  );
  return { hide: popupCloser() };
}

const styles = StyleSheet.create({
  dim: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.7)', overflow: 'hidden' },
});
