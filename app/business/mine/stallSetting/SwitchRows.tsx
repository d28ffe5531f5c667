/*
 * Connects the switch descriptions to the store: useOffered chooses which to show and SwitchRow
 * draws one. Filtering makes a new array each time, so useOffered compares with shallowEqual; the
 * same switches in the same order then cause no redraw.
 */
import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { shallowEqual } from 'react-redux';
import { Item } from '@/common/component/rows/Item';
import { SwitchImage } from '@/common/component/texts/SwitchImage';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isOffered, type SettingSwitch } from './settingSwitches';

/** It turns once the backend has taken the change. */
export const SwitchRow = memo(function SwitchRow({ setting }: { setting: SettingSwitch }) {
  const { title, explanation, isOn, turn } = setting;
  const dispatch = useAppDispatch();
  // Nothing is set locally when the person presses. The dispatched change has to reach what isOn
  // reads, so a refused change leaves the old position.
  const value = useAppSelector(() => isOn());
  return (
    <Item
      titleFont={32}
      titleStyle={styles.title}
      style={styles.row}
      subTitle={explanation && <Text style={styles.explanation}>{explanation}</Text>}
      extra={
        <SwitchImage
          accessibilityLabel={title}
          value={value}
          valueChange={(next) => void dispatch(turn(next))}
        />
      }
    >
      {title}
    </Item>
  );
});

/** The switches of a list that the person sees; they follow the stall's configuration. */
export const useOffered = (switches: readonly SettingSwitch[]): SettingSwitch[] =>
  useAppSelector(() => switches.filter(isOffered), shallowEqual);

const styles = StyleSheet.create({
  row: { ...bs.setMinHeight(112), ...bs.setPaddingVertical(20) },
  title: { color: color.text_normal_black },
  explanation: { ...bs.setMarginTop(8), ...bs.setFont(24), color: color.lightGray999999 },
});
