/*
 * Draws radio lists of baskets and reports the choice to the owner, alone or in a popup. A list
 * keeps no state of its own: it marks the value it is given and sends each press upwards as a
 * report. The popup content turns a report into the full array of groups for its owner, and closes
 * the popup only if the report came from a press.
 */
import { useEffect, useEffectEvent } from 'react';
import { Image, ScrollView, StyleSheet, Text } from 'react-native';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { popupCloser } from '@/common/component/popup/popupLayer';
import { showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { cs } from '@/common/style/cs';
import type { Operand } from '@/core/num';

/**
 * Numbers and strings are mixed, so values are compared as strings: 5 and '5' mark the same
 * option.
 */
type Value = number | string;

export interface BasketOption {
  desc: string;
  value: Value;
  /** The deposit for one basket. */
  price?: Operand;
}

export interface BasketOptionGroup {
  key: string;
  type?: string;
  options: readonly BasketOption[];
}

export interface BasketReport {
  key: string;
  value: Value;
  isValid: true;
  /** Whether the user chose the value just now. */
  goBack: boolean;
}

export interface BasketOptionListProps {
  data: BasketOptionGroup;
  value?: Value | null;
  hidePrice?: boolean;
  onChange?: (report: BasketReport) => void;
}

/**
 * The value that stands for no basket. A missing value or the number 0 selects it as well, it is
 * drawn without a price, and it isn't reported at the start.
 */
const NO_BASKET = '0';

/** A choice of one from a list. A value that it starts with is reported once, so that its owner gets today's price. */
export function BasketOptionList({ data, value, hidePrice = false, onChange }: BasketOptionListProps) {
  const selected = String(value || NO_BASKET);
  const report = (chosen: Value, goBack: boolean) =>
    onChange?.({ key: data.key, value: chosen, isValid: true, goBack });
  // An effect event sees the current props without being a dependency, so the effect below can run
  // on mount alone. Reporting on later renders could loop, as the owner may answer a report with a
  // new value.
  const reportStart = useEffectEvent(() => {
    if (value && selected !== NO_BASKET) report(value, false);
  });
  useEffect(() => reportStart(), []);

  return (
    <ScrollView alwaysBounceVertical={false}>
      {data.options.map((option) => {
        const isSelected = String(option.value) === selected;
        // An option without a price shows 0, while the one for no basket shows its description
        // only.
        const hasPrice = !hidePrice && String(option.value) !== NO_BASKET;
        return (
          <DimPressArea
            key={option.value}
            accessibilityRole="radio"
            aria-checked={isSelected}
            style={styles.row}
            onPress={() => report(option.value, true)}
          >
            <Text numberOfLines={1} style={[styles.text, isSelected && styles.selected]}>
              {hasPrice ? `${option.desc}  ${option.price ?? 0}元/个` : option.desc}
            </Text>
            {isSelected && <Image source={img.greenConfirmImg} style={styles.tick} />}
          </DimPressArea>
        );
      })}
    </ScrollView>
  );
}

/** A group without a choice, or the choice in it. */
export type ChosenGroup = BasketOptionGroup | Pick<BasketReport, 'key' | 'value' | 'isValid'>;

export interface BasketSelectProps {
  data: readonly BasketOptionGroup[];
  defaultValue?: Value | null;
  onChange?: (groups: ChosenGroup[]) => void;
}

export function BasketSelectContent({ data, defaultValue, onChange }: BasketSelectProps) {
  const change = ({ key, value, isValid, goBack }: BasketReport) => {
    // Fetched before onChange runs, because the owner's handler may change which popups are open.
    const close = popupCloser();
    // Only the reported group is replaced; the others are passed on as they came in data. With
    // groups a and b, choosing 3 in b gives a unchanged and { key: 'b', value: 3, isValid: true }.
    // An earlier choice in a isn't remembered here.
    onChange?.(data.map((group) => (group.key === key ? { key, value, isValid } : group)));
    if (goBack) close();
  };
  // Each group starts with the same defaultValue, so with two groups and a basket preset, onChange
  // runs twice on mount, without closing the popup.
  return data.map((group) => (
    <BasketOptionList key={group.key} data={group} value={defaultValue} onChange={change} />
  ));
}

/** Asks which baskets a line leaves in. */
export function showGoodsBasketModal4Cash(props: BasketSelectProps): void {
  showPopupWithContent(
    <PopupContainer title="换筐子" autoScroll={false}>
      <BasketSelectContent {...props} />
    </PopupContainer>,
  );
}

const styles = StyleSheet.create({
  row: { ...bs.setHeight(112), ...bs.setMarginHorizontal(32), ...bs.rowSbC, ...cs.borderBottomStyle },
  text: { flexShrink: 1, ...bs.setFont(32), color: color.text_normal_black },
  selected: { fontWeight: '500', color: color.lightGreen01B755 },
  tick: bs.setSquareImageStyle(40),
});
