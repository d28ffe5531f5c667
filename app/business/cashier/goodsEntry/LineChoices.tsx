/*
 * Draws the row of choices for one goods line: up to two weighing switches and the choice of a
 * sale rule. It keeps no state: the values to show come in as props, and each press goes to the
 * CellListModel. Configuration, the kind of pack and the cash type decide which parts appear, and
 * with nothing to offer the row is left out altogether. The rules show either as check boxes
 * within the row or as a drop-down that opens a popup.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { SquareCheckBox } from '@/common/component/display/SquareCheckBox';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { getSelectRows, showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { SwitchImage } from '@/common/component/texts/SwitchImage';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { CashType } from '@/core/CashType';
import { configManager } from '@/login/config/configManager';
import { isSameKey, type Key } from '@/login/config/roleGroup';
import { isPad } from '@/platform/flags';
import type { CellListModel, CellListSettings } from './CellListModel';

/**
 * The component is memoized on these props, so a change inside the model alone does not redraw it.
 * That is why the switch positions and the chosen rule are passed beside the model.
 */
interface LineChoicesProps {
  model: CellListModel;
  rules: CellListSettings['rules'];
  ruleId: Key | undefined;
  packKind: Key;
  truckWeightOn: boolean;
  averageWeightOn: boolean;
  cashType?: CashType;
  isHideTruckWeight?: boolean;
}

/** How the line is weighed and sold: the switches and the sale rule. */
export const LineChoices = memo(function LineChoices({
  model,
  rules,
  ruleId,
  packKind,
  truckWeightOn,
  averageWeightOn,
  cashType,
  isHideTruckWeight,
}: LineChoicesProps) {
  // Returned goods get neither switch, whatever the configuration says; the sale rules stay open
  // to them.
  const isReturn = cashType === CashType.returnGood;
  const hasTruckSwitch = !isReturn && !isHideTruckWeight && configManager.getEnableTruckWeight(packKind);
  const hasAverageSwitch = !isReturn && configManager.getNonFixedProductSupportPackWeight(packKind);
  // In this mode the rules are laid out as check boxes, even a single one. Both the box and the
  // row around it choose the rule, so a press on either has the same effect.
  const isMini = configManager.getIsShouJiJiJianBan();
  // One rule is no choice, so outside the mini mode it takes two rules or a switch to make the row
  // worth its space.
  if (!hasTruckSwitch && !hasAverageSwitch && !isMini && rules.length < 2) return null;

  return (
    <View style={styles.row}>
      {hasTruckSwitch && (
        <LineSwitch name="地磅" isOn={truckWeightOn} change={(on) => model.switchTruckWeight(on)} />
      )}
      {hasAverageSwitch && (
        <LineSwitch name="均重" isOn={averageWeightOn} change={(on) => model.switchAverageWeight(on)} />
      )}
      {isMini ? (
        <>
          <Text style={styles.text}>售卖方式：</Text>
          {rules.map(({ id, desc }) => (
            <DimPressArea key={id} style={styles.rule} onPress={() => model.chooseRule(id)}>
              <SquareCheckBox isCheck={isSameKey(id, ruleId)} onPress={() => model.chooseRule(id)} />
              <Text style={[styles.text, styles.ruleText]}>{desc}</Text>
            </DimPressArea>
          ))}
        </>
      ) : (
        rules.length > 1 && <RuleDropDown model={model} rules={rules} ruleId={ruleId} />
      )}
    </View>
  );
});

/**
 * Holds no position of its own: it draws isOn and passes the wanted value to change.
 */
function LineSwitch({ name, isOn, change }: { name: string; isOn: boolean; change: (on: boolean) => void }) {
  return (
    <View style={styles.switch}>
      <Text style={styles.text}>{name}</Text>
      <SwitchImage value={isOn} accessibilityLabel={name} valueChange={change} style={styles.switchImage} />
    </View>
  );
}

function RuleDropDown({ model, rules, ruleId }: Pick<LineChoicesProps, 'model' | 'rules' | 'ruleId'>) {
  // Stays undefined when ruleId fits none of the rules; the button then has no text and the popup
  // opens with nothing chosen.
  const selected = rules.find(({ id }) => isSameKey(id, ruleId));
  // The rows are built at the press, from the rules and the selection of the latest render.
  const open = () =>
    showPopupWithContent(
      <PopupContainer title="选择售卖方式">
        {getSelectRows({
          data: rules.map(({ id, desc }) => ({ label: desc, value: id })),
          value: selected?.id,
          onChange: (id) => model.chooseRule(id),
        })}
      </PopupContainer>,
    );
  return (
    <DimPressArea
      accessibilityRole="button"
      accessibilityLabel="选择售卖方式"
      style={styles.dropDown}
      onPress={open}
    >
      <Text numberOfLines={1} style={[styles.text, styles.dropDownText]}>
        {selected?.desc}
      </Text>
      <Image source={img.iconBottomTriangleGray} style={styles.arrow} />
    </DimPressArea>
  );
}

/**
 * The auto margin of dropDown takes up the free width, which pushes it to the far end of the row,
 * away from the switches.
 */
const styles = StyleSheet.create({
  row: { ...bs.rowStartC, ...bs.setHeight(isPad ? 76 : 88), ...bs.setPaddingHorizontal(32) },
  text: { ...bs.setFont(30), color: color.text_normal_black },
  switch: { ...bs.rowStartC, ...bs.setMarginRight(40) },
  switchImage: bs.setMarginLeft(12),
  rule: { ...bs.rowStartC, ...bs.setMarginRight(32), height: '100%' },
  ruleText: bs.setMarginLeft(12),
  dropDown: {
    ...bs.rowSbC,
    ...bs.setWidth(268),
    ...bs.setHeight(64),
    ...bs.setPaddingHorizontal(20),
    ...bs.setBorderRadius(8),
    ...bs.setBorderWidth(2),
    borderColor: color.text_gray,
    backgroundColor: color.background_white_common,
    marginLeft: 'auto',
  },
  dropDownText: { flexShrink: 1 },
  arrow: bs.setSquareImageStyle(32),
});
