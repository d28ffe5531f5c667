/*
 * Draws one configured field of a level and reports each edit as a partial change of that level.
 * The type of the field picks the control, and types without a case of their own end in the text
 * input that serves the level's name and its price. No value is kept here: what is shown comes
 * from the level, and what is entered goes out through onChange. Choices of a unit go through
 * units.use, which hands the stall's list to a callback.
 */
import { StyleSheet, Text } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { PACK_KIND } from '@/core/enums';
import { NOT_LOADED } from '@/core/figure';
import { configManager } from '@/login/config/configManager';
import type { StallUnit } from '../models';
import { UnitSelectButton } from '../units/UnitSelectButton';
import { type GoodsFormLevel, isSold } from './GoodsFormLevel';
import { getGoodsItemInputType, GoodsInputItemRenderType as Type } from './GoodsInputItemRenderType';
import { GoodsTextField } from './GoodsTextField';
import { toText } from './goodsChecks';
import type { GoodsField } from './goodsFields';
import { pickUnit } from './pickUnit';
import { SelectBox } from './SelectBox';
import { UnitListInputItem } from './UnitListInputItem';
import type { SideList } from './useSideList';

export interface GoodsInputItemProps {
  data: GoodsField;
  level: GoodsFormLevel;
  /** The goods are graded. */
  existLevel: boolean;
  units: SideList<StallUnit>;
  onChange: (change: Partial<GoodsFormLevel>) => void;
}

/** Asks by what the goods are counted. */
export const pickNumberUnit = (
  title: string,
  { level, units, onChange }: Pick<GoodsInputItemProps, 'level' | 'units' | 'onChange'>,
): void =>
  units.use((all) =>
    pickUnit({
      title,
      data: all.filter(({ unitType }) => unitType === 1),
      value: level.numberUnit,
      // Only the key and the name go into the level; the other fields of the stall's unit stay out
      // of the form.
      onClick: ({ unitKey, unitName }) => onChange({ numberUnit: { unitKey, unitName } }),
    }),
  );

/** What a fixed pack weighs, and what it is. */
function GoodsPackInputItem(props: GoodsInputItemProps) {
  // The box reads as a weight, the weight unit, a slash and the counting unit. Weight and counting
  // unit change separately, so each onChange carries one of them and leaves the other alone. An
  // unset weight shows as empty text.
  const { data, level, onChange } = props;
  return (
    <GoodsTextField
      title={data.desc}
      placeholder={data.placeholder}
      value={String(level.packWeight ?? '')}
      stored={level.stored?.packWeight}
      check="packWeight"
      onChange={(packWeight) => onChange({ packWeight })}
    >
      <Text style={styles.weightUnit}>{configManager.getWeightUnit()}/</Text>
      <UnitSelectButton
        unitName={level.numberUnit?.unitName}
        onPress={() => pickNumberUnit(data.desc, props)}
      />
    </GoodsTextField>
  );
}

function GoodsTextInputItem({ data, level, existLevel, units, onChange }: GoodsInputItemProps) {
  const { desc, placeholder, unit } = data;
  // Chosen by key and not by type, since the name and the price share this input. Goods that
  // aren't graded have no name to ask for, so the field vanishes.
  if (data.key === 'level') {
    return existLevel ? (
      <GoodsTextField
        title={desc}
        placeholder={placeholder}
        value={level.level}
        stored={level.stored?.level}
        check="level"
        onChange={(name) => onChange({ level: name })}
      />
    ) : null;
  }
  // Only this pack kind has its price told per counting unit: with 箱 chosen, the box ends in 元/箱.
  const isCounted = level.packKind === PACK_KIND.ding_zhuang;
  // False for other pack kinds, and undefined or empty while no unit is chosen; each of these lets
  // usualUnit take over.
  const countUnit = isCounted && level.numberUnit?.unitName;
  // As long as the units aren't loaded, a price of this pack kind shows a bare 元. Otherwise the
  // unit from the field's configuration stands there.
  const usualUnit = isCounted && !units.rows ? '元' : unit;
  return (
    <GoodsTextField
      title={desc}
      placeholder={placeholder}
      unit={countUnit ? `元/${countUnit}` : usualUnit}
      value={toText(level.unitPrice)}
      stored={level.stored?.unitPrice}
      check="price"
      onChange={(unitPrice) => onChange({ unitPrice })}
    />
  );
}

/** One field of a level, in the way that its type asks for. */
export function GoodsInputItem(props: GoodsInputItemProps) {
  const { data, level, units, onChange } = props;
  // A missing type is mapped to additionInput, which has no case here, so it reaches the default
  // together with types this switch doesn't know.
  switch (getGoodsItemInputType(data.type)) {
    case Type.packWeight:
      // What has been sold tells its weight beside its pack kind.
      return isSold(level) ? null : <GoodsPackInputItem {...props} />;
    case Type.numberUnit:
      // Without rows the box says that they aren't loaded, but it can still be pressed, as
      // units.use takes the request either way.
      return (
        <SelectBox
          title={data.desc}
          text={level.numberUnit?.unitName}
          placeholder={units.rows ? undefined : NOT_LOADED}
          onPress={() => pickNumberUnit(data.desc, props)}
        />
      );
    // Edits the same packWeight as the fixed pack does, but under the check for averages, and with
    // the counting unit as plain text.
    case Type.averageWeight:
      return (
        <GoodsTextField
          title={data.desc}
          unit={`${configManager.getWeightUnit()}/${level.numberUnit?.unitName ?? ''}`}
          value={toText(level.packWeight)}
          stored={level.stored?.packWeight}
          check="averageWeight"
          onChange={(packWeight) => onChange({ packWeight })}
        />
      );
    // Sold goods keep this control, as their prices can still change. Any edit also sets hasUnits,
    // which marks the list as the goods' own and no longer the one to begin with.
    case Type.unitList:
      return (
        <UnitListInputItem
          value={level.unitList}
          stored={level.stored?.unitList}
          units={units}
          isSold={isSold(level)}
          onChange={(unitList) => onChange({ unitList, hasUnits: true })}
        />
      );
    default:
      return <GoodsTextInputItem {...props} />;
  }
}

const styles = StyleSheet.create({
  weightUnit: { ...bs.setFont(32), ...bs.setPaddingRight(12), flexShrink: 0, color: color.text_main_color },
});
