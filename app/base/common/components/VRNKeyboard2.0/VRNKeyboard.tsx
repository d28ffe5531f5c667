import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePressGround } from '@/common/component/press/PressGround';
import { useIsSettled } from '@/common/component/press/useIsSettled';
import { bs } from '@/common/style/bs';
import type { CashType } from '@/core/CashType';
import { useOwnName } from '@/core/navigation/useOwnName';
import { configManager } from '@/login/config/configManager';
import { boardTouches } from './boardTouches';
import { listen } from './channel';
import { Key } from './Key';
import { KeyboardModel } from './KeyboardModel';
import { KeyPresses } from './KeyPresses';
import type { KeyboardType } from './keyboardTypes';
import { keyboardMetrics } from './keyLists';
import { placeKeys } from './keyPlaces';
import { rightColumn } from './rightColumn';
import type { KeyItem, KeyType, Level } from './types';

export {
  AUDIO_ORDER_KEYBOARD_TYPE,
  CALUTOR_KEYBOARD_TYPE,
  GOODS_INPUT_ACCUMULATION_KEYBOARD_TYPE,
  MINI_ORDER_KEYBOARD_TYPE,
} from './keyboardTypes';
export { KeyBgType, type KeyItem, KeyType } from './types';

export interface VRNKeyboardProps {
  /** Decides the right column. */
  keyboardType?: KeyboardType;
  /** Names the channel that the keyboard shares with its fields. */
  keyboradTag: string;
  /** The field that is typed into first. */
  defaultTouchLevel?: Level;
  /** The fields in the order of 下一项. */
  touchLevelList?: readonly Level[];
  /** Kinds and labels of keys that are disabled. */
  disenableAction?: readonly KeyType[];
  disenableVal?: readonly string[];
  /** The confirm key's label at goods entry and in spoken orders. */
  confirmText?: string;
  /** The confirm key's label beside 累加. */
  defaultSureText?: string;
  cashType?: CashType;
  /** Hears of each key before the fields do. */
  onKeyClickListener?: (key: KeyItem, touchLevel: string) => void;
  /** In design units, like the three below. */
  left?: number;
  paddingTop?: number;
  paddingBottom?: number;
  marginBottom?: number;
}

const none: readonly never[] = [];

/** The number keyboard. It sends keys; the fields of the same tag keep the text. */
export function VRNKeyboard(props: VRNKeyboardProps) {
  const { keyboardType = 'goodsInput', touchLevelList = none, cashType, onKeyClickListener } = props;
  const { left = 0, paddingTop = 0, paddingBottom = 155, marginBottom = -133 } = props;
  const places = useKeyPlaces(props, keyboardType);
  const keyboradTag = useOwnName(props.keyboradTag);
  const settings = { keyboardType, keyboradTag, touchLevelList, cashType, onKeyClickListener };

  const [model] = useState(() => new KeyboardModel(settings, props.defaultTouchLevel));
  const isSettled = useIsSettled();
  const { isOpen } = usePressGround();
  const press = (key: KeyItem) => {
    if (isOpen()) model.press(key);
  };
  const [presses] = useState(() => new KeyPresses(places, press, isSettled));
  const touches = useMemo(() => boardTouches(presses), [presses]);
  useLayoutEffect(() => {
    model.settings = settings;
    presses.places = places;
  });
  useEffect(() => listen(keyboradTag, model.hear), [keyboradTag, model]);
  // Owners draw it with each key that is typed.
  const board = useMemo(
    () => (
      <View testID="keys" {...touches} style={[styles.board, touches.style]}>
        {places.map((place) => (
          <Key key={place.key.keyValue} place={place} presses={presses} />
        ))}
      </View>
    ),
    [touches, places, presses],
  );

  return (
    <View
      style={[
        styles.strip,
        {
          ...bs.setLeft(left),
          ...bs.setPaddingTop(paddingTop),
          ...bs.setPaddingBottom(paddingBottom),
          ...bs.setMarginBottom(marginBottom),
        },
      ]}
    >
      {board}
    </View>
  );
}

/** The keys and their places. They stay the same objects while nothing about them changes. */
function useKeyPlaces(props: VRNKeyboardProps, keyboardType: KeyboardType) {
  const { confirmText, defaultSureText, cashType, disenableAction = none, disenableVal = none } = props;
  const refunds = configManager.getEnableRefund();
  // Owners write the lists anew at each drawing.
  const disabledKinds = disenableAction.join();
  const disabledLabels = disenableVal.join();
  return useMemo(() => {
    const kinds = disabledKinds.split(',');
    const labels = disabledLabels.split(',');
    return placeKeys(
      rightColumn({ keyboardType, confirmText, defaultSureText, cashType, refunds }),
      ({ keyType, keyValue }) => !kinds.includes(keyType) && !labels.includes(keyValue),
    );
  }, [keyboardType, confirmText, defaultSureText, cashType, refunds, disabledKinds, disabledLabels]);
}

const styles = StyleSheet.create({
  strip: { width: '100%', backgroundColor: '#E5E8EF' },
  board: { width: '100%', height: keyboardMetrics.boardHeight },
});
