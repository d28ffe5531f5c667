/*
 * Edits the units of a split pack as an ordered list: the first is the main unit, and each later
 * one is a part of the one before it, tied to it by a factor. A row reports just the part that
 * changed, and the list component turns that into a whole new list for the owner. Choosing or
 * adding a unit goes through units.use, which hands over the stall's units. Once the goods are
 * sold, the units become plain text and only the price inputs remain.
 */
import { Image, Keyboard, StyleSheet, Text, View } from 'react-native';
import { TitledRow } from '@/common/component/form/TitledInput';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { NOT_LOADED } from '@/core/figure';
import type { SplitPackUnit, StallUnit } from '../models';
import { getExtraUnit, nameWithType, withUnit } from '../units/splitUnits';
import { UnitSelectButton } from '../units/UnitSelectButton';
import { GoodsTextField } from './GoodsTextField';
import { toText } from './goodsChecks';
import { pickUnit } from './pickUnit';
import { SelectBox } from './SelectBox';
import type { SideList } from './useSideList';

interface UnitRowProps {
  unit: SplitPackUnit;
  /** The one that it is a part of; none for the main unit. */
  whole?: SplitPackUnit;
  units: SideList<StallUnit>;
  onChange: (change: Partial<SplitPackUnit>) => void;
}

/**
 * Renames the fields of a stall's unit to those of a split pack. Factor and price aren't among
 * them, so picking another unit brings no new values for these.
 */
const toChange = ({ unitKey, unitType, unitName }: StallUnit) => ({ key: unitKey, type: unitType, unitName });

/** Which unit it is, and how many of it make one of the unit above. */
function UnitFactorInputItem({ unit, whole, units, onChange }: UnitRowProps) {
  // The main unit isn't a part of anything and so has no factor: a plain choice takes the place of
  // the number input.
  if (!whole) {
    // The shown name comes from the loaded rows, found by key. With no match the box has three
    // placeholders: not loaded without rows, a request to choose when the unit has no key, and an
    // empty one when its key isn't among the rows.
    const known = units.rows?.find(({ unitKey }) => unitKey === unit.key);
    return (
      <SelectBox
        title="主单位"
        text={known && nameWithType(known.unitName, known.unitType)}
        placeholder={units.rows ? (unit.key ? '' : '请选择主单位') : NOT_LOADED}
        onPress={() =>
          units.use((all) =>
            pickUnit({
              title: '主单位',
              data: all.map((one) => ({ ...one, unitName: nameWithType(one.unitName, one.unitType) })),
              value: { unitKey: unit.key },
              onClick: ({ unitKey }) => {
                // The names offered were extended with their type for display. Looking the unit up
                // again by key in the untouched list keeps the extended name out of the form.
                const picked = all.find((one) => one.unitKey === unitKey);
                if (picked) onChange(toChange(picked));
              },
            }),
          )
        }
      />
    );
  }
  // Reads as an equation: with 箱 above, a factor of 10 and the unit 个, the box shows 1箱=10个, where
  // 10 can be typed and 个 is the button.
  return (
    <GoodsTextField
      title="拆包换算"
      placeholder=""
      prefix={`1${whole.unitName}=`}
      value={toText(unit.factor)}
      check="factor"
      onChange={(factor) => onChange({ factor })}
    >
      <UnitSelectButton
        unitName={unit.unitName}
        onPress={() =>
          units.use((all) =>
            pickUnit({
              title: '拆包换算',
              data: all,
              value: all.find(({ unitName }) => unitName === unit.unitName),
              // This list is offered with its names unchanged, so the picked unit can be taken as
              // it is.
              onClick: (picked) => onChange(toChange(picked)),
            }),
          )
        }
      />
    </GoodsTextField>
  );
}

/**
 * The same equation as fixed text. A factor that is unset or empty reads as 0.
 */
const SoldUnit = ({ unit, whole }: Pick<UnitRowProps, 'unit' | 'whole'>) => (
  <TitledRow title={whole ? '拆包换算' : '主单位'} titleWidth={144} style={styles.soldRow}>
    <Text style={styles.soldText}>
      {whole
        ? `1${whole.unitName}=${unit.factor || 0}${unit.unitName}`
        : nameWithType(unit.unitName, unit.type)}
    </Text>
  </TitledRow>
);

export interface UnitListInputItemProps {
  value: readonly SplitPackUnit[];
  /** What the catalogue has: its prices are valid as they are. */
  stored?: readonly SplitPackUnit[];
  units: SideList<StallUnit>;
  /** Only the prices can change then. */
  isSold: boolean;
  onChange: (units: SplitPackUnit[]) => void;
}

/** The up to three units of a split pack, each with a price. */
export function UnitListInputItem({ value, stored, units, isSold, onChange }: UnitListInputItemProps) {
  // Reached only from a list of two, so value[1] is there. If getExtraUnit finds no further unit,
  // the list stays as it is.
  const add = () => {
    Keyboard.dismiss();
    units.use((all) => {
      const extra = getExtraUnit(all, value[1].key);
      if (extra) onChange([...value, extra]);
    });
  };
  // The press has nothing to do with the units itself, hence the empty callback. An empty list
  // with rows already loaded passes this by and draws nothing.
  if (value.length === 0 && !units.rows) {
    // The form gives the level its first units once they have come.
    return <SelectBox title="主单位" placeholder={NOT_LOADED} onPress={() => units.use(() => undefined)} />;
  }
  return value.map((unit, index) => {
    // For the first unit this reads value[-1], which is undefined. That is what marks the main
    // unit below, in the title, the check and the card.
    const whole = value[index - 1];
    // Binds the row's index: a row reports { price }, say, and the owner gets the full list.
    const change = (part: Partial<SplitPackUnit>) => onChange(withUnit(value, index, part));
    // Keyed by level and not by the unit's own key, which changes when another unit is picked; a
    // new React key would remount the row and lose its state. Adding is offered under the second
    // of two units and deleting under the third, so these links move the list between two and
    // three.
    return (
      <View key={unit.level}>
        <View style={whole && !isSold && styles.card}>
          {isSold ? (
            <SoldUnit unit={unit} whole={whole} />
          ) : (
            <UnitFactorInputItem unit={unit} whole={whole} units={units} onChange={change} />
          )}
          <GoodsTextField
            title={whole ? '拆包单价' : '销售单价'}
            unit={`元/${unit.unitName}`}
            value={toText(unit.price)}
            stored={stored?.[index]?.price}
            check={whole ? 'splitPrice' : 'mainUnitPrice'}
            onChange={(price) => change({ price })}
          />
        </View>
        {!isSold && index === 1 && value.length === 2 && (
          <DimPressArea accessibilityRole="button" style={styles.link} onPress={add}>
            <Image source={img.greenAddImg} style={styles.icon} />
            <Text style={styles.addText}>增加一级拆包换算</Text>
          </DimPressArea>
        )}
        {!isSold && index === 2 && (
          <DimPressArea
            accessibilityRole="button"
            accessibilityLabel="删除拆包换算"
            style={styles.link}
            onPress={() => onChange(value.slice(0, -1))}
          >
            <Image source={img.deleteRedTrash} style={styles.icon} />
            <Text style={styles.removeText}>删除</Text>
          </DimPressArea>
        )}
      </View>
    );
  });
}

/**
 * The card's margin of -16 cancels its padding of 16: the grey area reaches out to both sides,
 * while its inputs stay in line with the rows outside it.
 */
const styles = StyleSheet.create({
  card: {
    ...bs.setPaddingHorizontal(16),
    ...bs.setPaddingVertical(8),
    ...bs.setMarginHorizontal(-16),
    ...bs.setMarginTop(12),
    ...bs.setBorderRadius(8),
    backgroundColor: color.background_gray,
  },
  link: { alignSelf: 'flex-end', ...bs.rowCenterC, ...bs.setPaddingVertical(20) },
  icon: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(8) },
  addText: { ...bs.setFont(32), color: color.text_green },
  removeText: { ...bs.setFont(32), color: color.text_red_warning },
  soldRow: bs.setPaddingVertical(20),
  soldText: { flexShrink: 1, ...bs.setFont(32), color: color.text_main_color },
});
