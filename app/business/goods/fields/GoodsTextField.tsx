/*
 * A controlled input: the owner keeps the text, and the field keeps nothing but the message about
 * its fault and its focus. Each change goes to the owner at once and is checked here; leaving the
 * box checks again for the kinds that tellsWhenLeft names, and the save event checks in any case.
 * A fault that isn't empty shows as the message of the row, in the border and in the mark on the
 * input.
 */
import { type ReactNode, useId, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { ClearButton } from '@/common/component/form/ClearButton';
import { useFaultMark } from '@/common/component/form/faultyInputs';
import { inputBorder } from '@/common/component/form/inputBorder';
import { onceAtRest } from '@/common/component/form/onceAtRest';
import { TextBox } from '@/common/component/form/TextBox';
import { TitledRow } from '@/common/component/form/TitledInput';
import { useFocusMark } from '@/common/component/form/useFocusMark';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { useOwnName } from '@/core/navigation/useOwnName';
import type { Operand } from '@/core/num';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { findNewFault, type GoodsCheck, tellsWhenLeft } from './goodsChecks';

/**
 * Adds the event to the typed device events. The name may end in any suffix, and the event carries
 * no data.
 */
declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    /** The form of goods is being saved: each field shows what is wrong with it. */
    [refreshEditGoodsValid: `refreshEditGoodsValid${string}`]: undefined;
  }
}

export interface GoodsTextFieldProps {
  title: string;
  /** In design units. */
  titleWidth?: number;
  placeholder?: string;
  value: string;
  /** What the catalogue has: it is valid as it is. */
  stored?: Operand;
  /**
   * Picks the rule for findNewFault and the keyboard as well: 'name' and 'level' get the default
   * one, all other checks the decimal pad.
   */
  check: GoodsCheck;
  onChange: (text: string) => void;
  onBlur?: () => void;
  autoFocus?: boolean;
  /** Stands before the text, inside the box. */
  prefix?: string;
  /** Stands behind the text, inside the box. */
  unit?: string;
  /** Puts the message into words. */
  describe?: (fault: string) => string;
  /** Stands at the right end of the box. */
  children?: ReactNode;
}

/**
 * SelectBox and the rows of sold units write the same 144 for their titles. A change here alone
 * would put the boxes out of line.
 */
const TITLE = 144;

/** A titled input of the form of goods, which checks its text itself. Its owner keeps the text. */
export function GoodsTextField({
  title,
  titleWidth = TITLE,
  placeholder = `请输入${title}`,
  value,
  stored,
  check,
  onChange,
  onBlur,
  autoFocus,
  prefix,
  unit,
  describe = (fault) => fault,
  children,
}: GoodsTextFieldProps) {
  const barId = useId();
  // A text that is there from the start is checked on the first render. An empty one begins
  // without a fault, so new goods don't open with messages on fields nobody has touched.
  const [fault, setFault] = useState(() => (value ? findNewFault(check, value, stored) : ''));
  const { focused, focusProps } = useFocusMark({
    autoFocus,
    // The owner's onBlur is called whether or not this check tells anything on leaving. The check
    // itself is put off through onceAtRest.
    onBlur: () => {
      if (tellsWhenLeft(check)) onceAtRest(() => setFault(findNewFault(check, value, stored)));
      onBlur?.();
    },
  });
  // The ref goes to the TextBox below. The listener that follows differs from the other checks in
  // two ways: it passes false as the last argument, and it sets the fault directly in the event,
  // without onceAtRest.
  const input = useFaultMark(fault !== '');
  useDeviceEvent(useOwnName('refreshEditGoodsValid'), () =>
    setFault(findNewFault(check, value, stored, false)),
  );

  // Checks the incoming text, because value still holds the old one until the owner has rendered
  // again. The clear button comes this way too, with an empty text.
  const change = (text: string) => {
    onceAtRest(() => setFault(findNewFault(check, text, stored)));
    onChange(text);
  };

  // An empty fault is passed on as it is, so describe gets real faults only and needn't handle an
  // empty string.
  return (
    <TitledRow title={title} titleWidth={titleWidth} message={fault && describe(fault)} style={styles.row}>
      <TextBox
        {...focusProps}
        ref={input}
        accessibilityLabel={title}
        value={value}
        placeholder={placeholder}
        keyboardType={check === 'name' || check === 'level' ? 'default' : 'decimal-pad'}
        barId={barId}
        boxStyle={[styles.box, inputBorder({ focused, isWrong: fault !== '' }, {})]}
        leftView={prefix ? <Text style={styles.prefix}>{prefix}</Text> : undefined}
        style={[styles.text, prefix ? styles.afterPrefix : null]}
        onChangeText={change}
      >
        {focused && value !== '' && <ClearButton style={styles.clear} onClick={() => change('')} />}
        {unit ? <Text style={styles.unit}>{unit}</Text> : null}
        {children}
      </TextBox>
    </TitledRow>
  );
}

const styles = StyleSheet.create({
  row: bs.setPaddingVertical(12),
  box: {
    flex: 1,
    ...bs.setHeight(80),
    ...bs.setBorderRadius(8),
    backgroundColor: color.background_white_common,
  },
  text: { height: '100%', ...bs.setFont(32), ...bs.setPaddingHorizontal(20), color: color.text_main_color },
  prefix: { ...bs.setFont(32), ...bs.setPaddingLeft(20), color: color.text_main_color },
  afterPrefix: bs.setPaddingLeft(4),
  clear: bs.setMarginRight(-4),
  unit: { ...bs.setFont(32), ...bs.setPaddingRight(20), flexShrink: 0, color: color.text_main_color },
});
