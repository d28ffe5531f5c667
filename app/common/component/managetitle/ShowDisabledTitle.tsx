/*
 * Draws a list's title with a line below it that tells whether disabled records are shown, and
 * opens a panel with the switch for it. The list type picks the texts and the setting's key from
 * `manageTypes`; `useShowDisabled` loads the value under that key and writes changes. A tap on the
 * line opens the panel once the value is known, or loads again after a refusal. The value stays in
 * the hook, and this component keeps just whether the panel is open.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { NOT_LOADED, UNKNOWN } from '@/core/figure';
import { useLayer } from '../layers/useLayer';
import { DimPressArea } from '../press/DimPressArea';
import { Arrow } from '../tabbar/Arrow';
import { HeaderTitle } from '../typography/HeaderTitle';
import { type ManageType, manageTypes } from './manageTypes';
import { ShowDisabledPanel } from './ShowDisabledPanel';
import { useShowDisabled } from './useShowDisabled';

export interface ShowDisabledTitleProps {
  type: ManageType;
  /** Stands right of the title. */
  extraContent?: ReactNode;
}

/**
 * An undefined value has two readings: the load was refused and can be tried again, or the answer
 * is still awaited.
 */
const describe = (showDisabled: boolean | undefined, isRefused: boolean): string => {
  if (showDisabled === undefined) return isRefused ? NOT_LOADED : UNKNOWN;
  return showDisabled ? '显示全部' : '仅显示启用';
};

/** The title of a management list, with the switch that shows disabled records. */
export function ShowDisabledTitle({ type, extraContent }: ShowDisabledTitleProps) {
  const { config, title, switchTitle, switchNote } = manageTypes[type];
  const { showDisabled, change, retry } = useShowDisabled(config);
  const [panelVisible, setPanelVisible] = useState(false);

  const closePanel = () => setPanelVisible(false);
  // The panel is handed over as a layer rather than drawn inside the title. The check for
  // undefined keeps the switch from ever standing on a guessed value, and it narrows `value` to a
  // boolean.
  useLayer(
    'menu',
    panelVisible && showDisabled !== undefined && (
      <ShowDisabledPanel
        title={switchTitle}
        note={switchNote}
        value={showDisabled}
        onChange={change}
        onClose={closePanel}
      />
    ),
    closePanel,
  );
  // In the press handler a retry goes first. A tap while the first answer is awaited sets the
  // panel to hidden, not to "open later", so it can't spring up by itself when the answer comes.
  return (
    <View style={styles.area}>
      <View style={styles.line}>
        <HeaderTitle style={styles.title}>{title}</HeaderTitle>
        {extraContent}
      </View>
      <DimPressArea
        accessibilityRole="button"
        hitSlop={8}
        style={styles.line}
        onPress={() => (retry ? void retry() : setPanelVisible(showDisabled !== undefined))}
      >
        <Text style={styles.state}>{describe(showDisabled, retry !== undefined)}</Text>
        <Arrow type="grayDown" style={styles.arrow} />
      </DimPressArea>
    </View>
  );
}

const styles = StyleSheet.create({
  area: bs.columnCenterC,
  line: bs.rowCenterC,
  title: { color: color.text_main_title },
  state: { ...bs.setFont(24), color: color.listThreeLevelTextGrayColor },
  arrow: { ...bs.setSquareImageStyle(20), ...bs.setMarginLeft(4) },
});
