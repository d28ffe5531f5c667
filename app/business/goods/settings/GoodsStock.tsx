/*
 * Lets the user choose whether goods may be sold beyond their stock and, if not, at what stock to
 * warn. useLevelSettings keeps a working copy of the levels; the choice and the warning fields
 * write to it through change, and the route's onChange gets the result only when the page hands it
 * back. The first level decides what the page shows, since the choice is written to all levels at
 * once. With shared stock one field stands for all levels, otherwise LevelBlocks gives each level
 * its own.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { type GoodsFormLevel, getStockUnit } from '../fields/GoodsFormLevel';
import { GoodsTextField } from '../fields/GoodsTextField';
import { findFault, toText } from '../fields/goodsChecks';
import { OptionButtonGroup } from '../fields/OptionButtonGroup';
import { GoodsSettingPage } from './GoodsSettingPage';
import { LevelBlocks } from './LevelBlocks';
import { forbidsOverselling } from './summaries';
import { type LevelSettingsParams, useLevelSettings } from './useLevelSettings';

/**
 * Merges the route into the shared parameter list, so that ScreenProps can type route.params for
 * this page.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    GoodsStock: LevelSettingsParams & { sharesStock: boolean };
  }
}

/**
 * The keys are stored as storageType, so 2 has to remain the value that forbidsOverselling tests
 * for.
 */
const options = [
  { key: 1, name: '允许' },
  { key: 2, name: '不允许' },
];
const WARNING = '库存预警值';

/**
 * findFault answers with a text, and an empty one means that the figure is fine.
 */
const hasFault = ({ warningNum }: GoodsFormLevel): boolean => findFault('warning', toText(warningNum)) !== '';

/** Whether the goods may be sold beyond their stock, and when the counter warns. */
export function GoodsStock({ navigation, route }: ScreenProps<'GoodsStock'>) {
  const { productName, sharesStock, onChange } = route.params;
  const { levels, change } = useLevelSettings(route.params);
  const [first] = levels;
  // Without levels this is false: the page then shows 允许 and no warning field, and renderWarning
  // never gets an undefined first level.
  const warns = first !== undefined && forbidsOverselling(first);
  // Only a fault that the user can see may block saving, and with shared stock that is the first
  // level's.
  const shown = sharesStock ? levels.slice(0, 1) : levels;

  // With shared stock no formId is passed, so change writes the figure to all levels and keeps
  // them alike. A fault text that contains 99 gets the field's title put before it.
  const renderWarning = (level: GoodsFormLevel) => (
    <GoodsTextField
      title={WARNING}
      titleWidth={172}
      value={toText(level.warningNum)}
      check="warning"
      unit={getStockUnit(level)}
      describe={(fault) => (fault.includes('99') ? `${WARNING}${fault}` : fault)}
      onChange={(warningNum) => change({ warningNum }, sharesStock ? undefined : level.formId)}
    />
  );

  return (
    <GoodsSettingPage
      navigation={navigation}
      title="库存设置"
      value={levels}
      isValid={!(warns && shown.some(hasFault))}
      // A fault that doesn't show any more would keep the backend from taking the goods.
      handBack={() =>
        onChange(levels.map((level) => (hasFault(level) ? { ...level, warningNum: '' } : level)))
      }
    >
      <View style={styles.choice}>
        <Text style={styles.title}>是否允许库存超卖</Text>
        <OptionButtonGroup
          data={options}
          value={warns ? 2 : 1}
          style={styles.option}
          onClick={({ key }) => change({ storageType: key })}
        />
      </View>
      {warns && (
        <>
          <View style={styles.notice}>
            <Image source={img.iconWarn} style={styles.icon} />
            <Text style={styles.noticeText}>当库存低于预警值时，将会提示您货品即将售完</Text>
          </View>
          {sharesStock ? (
            <View style={styles.choice}>{renderWarning(first)}</View>
          ) : (
            <LevelBlocks productName={productName} levels={levels}>
              {renderWarning}
            </LevelBlocks>
          )}
        </>
      )}
    </GoodsSettingPage>
  );
}

const styles = StyleSheet.create({
  choice: {
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(24),
    backgroundColor: color.background_white_common,
  },
  title: { ...bs.setFont(32), ...bs.setMarginBottom(20), color: color.text_main_color },
  option: bs.setWidth(144),
  notice: {
    ...bs.rowStartC,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    backgroundColor: color.tipTextAreaBackgroudOrange,
  },
  icon: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(12) },
  noticeText: { flexShrink: 1, ...bs.setFont(26), color: color.tipTextOrangeColor },
});
