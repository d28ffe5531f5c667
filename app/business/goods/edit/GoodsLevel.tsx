/*
 * Draws one level of the goods: its number and links, the pack kind, and the fields that the pack
 * kind calls for. Values come from level, and edits go out through actions with the level or its
 * formId, so nothing is kept here. Sold levels get a read-only pack kind in place of the buttons.
 * The component is memoised, which works only while level, fields, units and actions keep their
 * identity between renders of the form.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TitledRow } from '@/common/component/form/TitledInput';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { PACK_KIND } from '@/core/enums';
import { configManager } from '@/login/config/configManager';
import { type GoodsFormLevel, isSold } from '../fields/GoodsFormLevel';
import { GoodsInputItem, pickNumberUnit } from '../fields/GoodsInputItem';
import type { GoodsField } from '../fields/goodsFields';
import { type ButtonOption, OptionButtonGroup } from '../fields/OptionButtonGroup';
import type { SideList } from '../fields/useSideList';
import type { StallUnit } from '../models';
import { getGoodsPackName } from '../units/packUnits';
import { UnitSelectButton } from '../units/UnitSelectButton';

/** What the user does with a level. The functions stay the same while the form is open. */
export interface LevelActions {
  /**
   * Takes just the values that change, together with the formId that tells which level they belong
   * to; the place of a level would shift with sorting.
   */
  change: (formId: number, values: Partial<GoodsFormLevel>) => void;
  /**
   * Separate from change because the pack kind also decides which fields the level shows.
   */
  changePackKind: (formId: number, packKind: number) => void;
  /**
   * Called even when the link is dimmed, so the function itself must handle levels that can't be
   * taken away.
   */
  remove: (level: GoodsFormLevel) => void;
  /**
   * Gets the level as drawn, whose productStatus tells the direction; it is called for a 'fixed'
   * status, too.
   */
  switchStatus: (level: GoodsFormLevel) => void;
}

interface GoodsLevelProps {
  level: GoodsFormLevel;
  /** Its place among the levels of graded goods; others have none. */
  number?: number;
  /**
   * Chosen by the caller from the pack kind, and drawn in the order given.
   */
  fields: readonly GoodsField[];
  packKinds: readonly ButtonOption<number>[];
  units: SideList<StallUnit>;
  /** The first level decides about its pack kind. */
  followsFirst: boolean;
  /** It can't be taken away. */
  stays: boolean;
  /** Whether it can be disabled and enabled alone; without a word the links don't show. */
  status?: 'free' | 'fixed';
  actions: LevelActions;
}

interface SoldGoodsPackInfoProps {
  /**
   * This shape is handed whole to pickNumberUnit, which gets the level, the units and the way to
   * report a change from it.
   */
  level: GoodsFormLevel;
  units: SideList<StallUnit>;
  onChange: (values: Partial<GoodsFormLevel>) => void;
}

/** Of goods in documents only the unit of a fixed pack can change. */
function SoldGoodsPackInfo(props: SoldGoodsPackInfoProps) {
  const { level } = props;
  // The pack kind is plain text here. For ding_zhuang a second row follows with the weight as text
  // and a button for the unit: a packWeight of 10 with a weight unit of 斤 reads 10斤/ and then the
  // unit's name.
  return (
    <>
      <TitledRow title="包装类型" titleWidth={144} style={styles.textRow}>
        <Text style={styles.text}>{getGoodsPackName(level.packKind)}</Text>
      </TitledRow>
      {level.packKind === PACK_KIND.ding_zhuang && (
        <TitledRow title="货品规格" titleWidth={144} style={styles.unitRow}>
          <Text style={[styles.text, styles.packWeight]}>
            {level.packWeight}
            {configManager.getWeightUnit()}/
          </Text>
          <UnitSelectButton
            unitName={level.numberUnit?.unitName}
            onPress={() => pickNumberUnit('货品规格', props)}
          />
        </TitledRow>
      )}
    </>
  );
}

interface LinkProps {
  title: string;
  label: string;
  /**
   * Changes the look alone; a dimmed link still calls onPress, which lets the handler tell the
   * user why nothing can be done.
   */
  isDimmed: boolean;
  isGreen?: boolean;
  onPress: () => void;
}

/**
 * The title is the short word on the screen. The label adds the level, such as 删除等级2, since
 * several levels repeat the same words and a screen reader couldn't tell them apart.
 */
const Link = ({ title, label, isDimmed, isGreen = false, onPress }: LinkProps) => (
  <DimPressArea accessibilityRole="button" accessibilityLabel={label} style={styles.link} onPress={onPress}>
    <Text style={[styles.linkText, isGreen && styles.green, isDimmed && styles.dimmed]}>{title}</Text>
  </DimPressArea>
);

/** One level on the form of goods. It is drawn again only when it has changed itself. */
export const GoodsLevel = memo(function GoodsLevel({
  level,
  number,
  fields,
  packKinds,
  units,
  followsFirst,
  stays,
  status,
  actions,
}: GoodsLevelProps) {
  // Binds the formId, so that the fields and the unit button only have to name the values they
  // change.
  const change = (values: Partial<GoodsFormLevel>) => actions.change(level.formId, values);
  // Only 1 counts as enabled. With 0 or no status at all the link offers 启用 in green.
  const isEnabled = level.productStatus === 1;
  // The number does three jobs: it shows the head with its links, draws a line above the second
  // and later levels, and tells the fields whether the goods are graded. For ungraded goods it is
  // undefined, so there is neither head nor line, and the level can't be removed or switched here.
  return (
    <View style={[styles.level, number !== undefined && number > 1 && styles.further]}>
      {number !== undefined && (
        <View style={styles.head}>
          <Text style={styles.number}>{number}</Text>
          <Link
            title="删除"
            label={`删除等级${number}`}
            isDimmed={stays}
            onPress={() => actions.remove(level)}
          />
          {status && (
            <>
              <View style={styles.bar} />
              <Link
                title={isEnabled ? '停用' : '启用'}
                label={`${isEnabled ? '停用' : '启用'}等级${number}`}
                isDimmed={status === 'fixed'}
                isGreen={!isEnabled}
                onPress={() => actions.switchStatus(level)}
              />
            </>
          )}
        </View>
      )}
      {isSold(level) ? (
        <SoldGoodsPackInfo level={level} units={units} onChange={change} />
      ) : (
        <View style={styles.packKind}>
          <Text style={styles.packKindTitle}>包装类型</Text>
          <OptionButtonGroup
            data={packKinds}
            value={level.packKind}
            disable={followsFirst}
            onClick={({ key }) => actions.changePackKind(level.formId, key)}
          />
        </View>
      )}
      {fields.map((field) => (
        <GoodsInputItem
          key={field.key}
          data={field}
          level={level}
          existLevel={number !== undefined}
          units={units}
          onChange={change}
        />
      ))}
    </View>
  );
});

/**
 * In linkText the red is the default; green is listed after it in Link and so overrides the colour
 * for enabling, while dimmed adds only opacity and works with both.
 */
const styles = StyleSheet.create({
  level: {
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(12),
    backgroundColor: color.background_white_common,
  },
  further: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: color.border_common },
  // The links reach beyond their words, so that a thumb finds them.
  head: { ...bs.rowStartC, ...bs.setMarginRight(-16) },
  number: { flex: 1, ...bs.setFont(34), fontWeight: '700', color: color.text_main_color },
  link: { ...bs.setPaddingVertical(20), ...bs.setPaddingHorizontal(16) },
  linkText: { ...bs.setFont(30), color: color.text_red_warning },
  green: { color: color.text_green },
  dimmed: { opacity: 0.4 },
  bar: { ...bs.setWidth(2), ...bs.setHeight(28), backgroundColor: color.border_common },
  packKind: bs.setPaddingVertical(12),
  packKindTitle: { ...bs.setFont(32), ...bs.setMarginBottom(16), color: color.text_main_color },
  textRow: bs.setPaddingVertical(20),
  unitRow: bs.setPaddingVertical(12),
  text: { ...bs.setFont(32), color: color.text_main_color },
  packWeight: bs.setMarginRight(16),
});
