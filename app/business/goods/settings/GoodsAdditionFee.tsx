/*
 * Edits the additional fees of goods, level by level, on a copy that useLevelSettings keeps and
 * hands back on save. The configuration of a level's pack kind decides which fees it has. Each fee
 * becomes either a switch or a text field, and an edit goes through change with the level's
 * formId, so that it lands on that level alone. The page counts as valid only while every text
 * field of every shown level passes its check.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SwitchImage } from '@/common/component/texts/SwitchImage';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import type { Operand } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import { type GoodsFormLevel, getNumberUnit } from '../fields/GoodsFormLevel';
import { GoodsInputItemRenderType as Type } from '../fields/GoodsInputItemRenderType';
import { GoodsTextField } from '../fields/GoodsTextField';
import { findFault, type GoodsCheck, toText } from '../fields/goodsChecks';
import { type GoodsField, getCustomBatchItemConfigObj } from '../fields/goodsFields';
import type { StallUnit } from '../models';
import { getUnitByRule } from '../units/packUnits';
import { GoodsSettingPage } from './GoodsSettingPage';
import { LevelBlocks } from './LevelBlocks';
import { type LevelSettingsParams, useLevelSettings } from './useLevelSettings';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    /**
     * The units of the stall's library, from which the count unit of a level is looked up.
     */
    GoodsAdditionFee: LevelSettingsParams & { allUnitsData: readonly StallUnit[] };
  }
}

/**
 * Decides both how a field is drawn and whether it is checked: switches hold no text, so
 * validation passes over them.
 */
const isSwitch = ({ type }: GoodsField): boolean => type === Type.boolean || type === Type.switch;

/**
 * The ice weight is checked by the rules of a price, all other fees by those of a fee. The field
 * and the page's isValid both ask here, so they can't disagree about what is wrong.
 */
const checkOf = ({ key }: GoodsField): GoodsCheck => (key === 'iceWeight' ? 'price' : 'fee');

/**
 * The key may name a field of any type in the level, hence the cast. It holds only for fields that
 * aren't switches, so test isSwitch first.
 */
const textOf = (level: GoodsFormLevel, { key }: GoodsField): string => toText(level[key] as Operand);

/** The fees that a new line at the counter begins with. */
export function GoodsAdditionFee({ navigation, route }: ScreenProps<'GoodsAdditionFee'>) {
  const { productName, allUnitsData } = route.params;
  const { levels, change, handBack } = useLevelSettings(route.params);
  // The function itself is passed, not its result, so React calls it once on mount and the fields
  // stay the same for as long as the page is open.
  const [config] = useState(getCustomBatchItemConfigObj);
  // A level without a pack kind is looked up as kind 0. A kind without configured fees gives an
  // empty list, not an error.
  const feesOf = ({ packKind }: GoodsFormLevel) => config[packKind ?? 0]?.additionConfigKeyList ?? [];
  // Levels without fees get no block. They still belong to levels, so they are handed back with
  // the others.
  const shown = levels.filter((level) => feesOf(level).length > 0);

  const unitOf = ({ key, type, unitRule }: GoodsField, level: GoodsFormLevel) => {
    const countUnit = getNumberUnit(level, allUnitsData);
    // Ice is weighed for each piece, so its unit joins two: with kg as the weight unit and box as
    // the count unit it reads kg/box.
    if (key === 'iceWeight') return `${configManager.getWeightUnit()}/${countUnit}`;
    // A field with a type of its own shows no unit; for the others the field's unitRule decides
    // what is made of the count unit.
    return type ? undefined : getUnitByRule(unitRule, countUnit);
  };

  return (
    <GoodsSettingPage
      navigation={navigation}
      title="附加费设置"
      value={levels}
      isValid={shown.every((level) =>
        feesOf(level).every((fee) => isSwitch(fee) || !findFault(checkOf(fee), textOf(level, fee))),
      )}
      handBack={handBack}
    >
      <LevelBlocks productName={productName} levels={shown}>
        {(level, levelIndex) =>
          feesOf(level).map((fee, index) =>
            isSwitch(fee) ? (
              <View key={fee.key} style={styles.row}>
                <Text style={styles.title}>{fee.desc}</Text>
                <SwitchImage
                  accessibilityLabel={fee.desc}
                  value={level.isIncludeTrade === true}
                  valueChange={(isIncludeTrade) => change({ isIncludeTrade }, level.formId)}
                />
              </View>
            ) : (
              <GoodsTextField
                key={fee.key}
                title={fee.desc}
                value={textOf(level, fee)}
                check={checkOf(fee)}
                unit={unitOf(fee, level)}
                autoFocus={levelIndex === 0 && index === 0}
                // The limits are told without a name.
                describe={(fault) => (fault.includes('99') ? `${fee.desc}${fault}` : fault)}
                onChange={(text) => change({ [fee.key]: text }, level.formId)}
              />
            ),
          )
        }
      </LevelBlocks>
    </GoodsSettingPage>
  );
}

const styles = StyleSheet.create({
  row: { ...bs.rowStartC, ...bs.setHeight(104) },
  title: { ...bs.setWidth(144), ...bs.setFont(32), color: color.text_main_color },
});
