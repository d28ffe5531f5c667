/*
 * Lays out the editable form: the head with what the levels share, the levels themselves, and the
 * setting rows below. It keeps no entries of its own; changes go up through update, or through
 * take where a step may be refused, and return as a new form. Callbacks for the head are kept
 * steady, because the head is memoised and would otherwise be drawn again with every key typed in
 * a level. Sorting happens on another screen, whose result is applied to the form as it is by
 * then.
 */
import { type ComponentProps, type Ref, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { type FormScroll, KeyboardAwareScroll } from '@/common/component/form/KeyboardAwareScroll';
import { blockFlow } from '@/common/component/listView/blockFlow';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { StallSaleMethod } from '@/core/enums';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { useSteady } from '@/core/useSteady';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import type { SideList } from '../fields/useSideList';
import type { GoodsCategoryModel } from '../models';
import { GoodsHead } from './GoodsHead';
import { GoodsLevel, type LevelActions } from './GoodsLevel';
import { getSaleTypeData } from './goodsEditModel';
import {
  addLevel,
  followsFirstLevel,
  type GoodsForm,
  isStockSettled,
  type Step,
  sortLevels,
  whyLevelStays,
  whyStatusStays,
} from './goodsForm';
import { SettingRows } from './SettingRows';
import type { useSameName } from './useSameName';

/**
 * Extends the props of SettingRows, so that the rest of the props can be passed to it whole. A
 * prop added there must then be given by the page, too.
 */
interface GoodsFormBodyProps extends ComponentProps<typeof SettingRows> {
  scroll: Ref<FormScroll>;
  categories: SideList<GoodsCategoryModel>;
  /** The catalogue doesn't have the goods yet. */
  isNew: boolean;
  /**
   * Missing for a copy even if the page was opened with one, so the sale type of a copy isn't tied
   * to the route.
   */
  routeSaleType?: StallSaleMethod;
  /** Does what may be refused, and tells why it is. */
  take: (step: (form: GoodsForm) => Step) => void;
  chooseStock: (uniteStock: boolean) => void;
  levelActions: LevelActions;
  sameName: ReturnType<typeof useSameName>;
  onNewCategory: (categoryName: string) => Promise<void>;
}

/**
 * Read once for each mounted form. The pack kinds are reshaped into key and name, the form that
 * the option buttons of a level take.
 */
const readStall = () => ({
  packKinds: getSaleTypeData().map(({ key, groupName }) => ({ key, name: groupName })),
  canEnable: checkPermission(Permission.PERMISSION_GOODS_ENABLE),
});

/** All that can be entered for goods, from top to bottom. */
export function GoodsFormBody({
  scroll,
  categories,
  isNew,
  routeSaleType,
  take,
  chooseStock,
  levelActions,
  sameName,
  onNewCategory,
  ...rest
}: GoodsFormBodyProps) {
  // These are read here but stay in rest, which goes on to SettingRows; taking them out in the
  // parameters would withhold them from it.
  const { navigation, form, config, units, update } = rest;
  const [{ packKinds, canEnable }] = useState(readStall);
  const { productName, saleType, existLevel, uniteStock, levels } = form;

  // A key in a level leaves the head as it is.
  const changeName = useSteady((name: string) => {
    // Changes the current form instead of the one from this render, so an edit made in between
    // isn't lost. Then the goods found for the old name are dropped, as they no longer fit what is
    // typed.
    update((current) => ({ ...current, productName: name }));
    sameName.forget();
  });
  // Runs when the name field is left, not with each key, and again when the user taps the retry
  // line in the head.
  const findSameName = useSteady(() => void sameName.find(productName, saleType));
  const chooseSameName = useSteady(sameName.choose);
  const shareStock = useSteady(chooseStock);
  const addCategory = useSteady(onNewCategory);

  const sort = () => {
    // The sort link is dimmed with fewer than two levels but can still be pressed; the toast then
    // says why nothing happens.
    if (levels.length < 2) {
      Toast.show('两个及以上等级才能排序');
      return;
    }
    // The sorting screen gets a reduced copy with the weight wrapped as an object: a packWeight of
    // 10 goes out as { number: 10 }. The formId isn't passed, so nothing there can refer to it.
    const data = levels.map(({ level, packKind, packWeight, productStatus }) => ({
      productName,
      level,
      packKind,
      productStatus,
      packWeight: { number: packWeight },
    }));
    navigatorTool.setProps({ navigation }).push('SortGoodsAndBatch', {
      tag: 'GoodsAdd',
      data,
      // The order comes back later and is applied to the form of that moment, so the levels keep
      // their entries and only an order travels back.
      onSorted: (order) => update((current) => sortLevels(current, order)),
    });
  };

  // Levels are keyed by formId, not by place, so a field keeps its state when levels are sorted or
  // removed. Graded goods count from 1, the third level showing 3; others get no number. A level
  // without a pack kind takes the fields of kind 0. Status is left out for new goods and without
  // the right to enable, which hides the link; otherwise a reason from whyStatusStays makes it
  // 'fixed'.
  return (
    <KeyboardAwareScroll ref={scroll} gap={80} style={styles.page}>
      <GoodsHead
        {...{ productName, saleType, existLevel, uniteStock, categories, isNew, routeSaleType, update }}
        storedName={form.storedName}
        categoryId={form.categoryId}
        isStockSettled={isStockSettled(form)}
        sameNames={sameName.goods}
        hasUnknownNames={sameName.isUnknown}
        onName={changeName}
        onNameLeft={findSameName}
        onSameName={chooseSameName}
        onStock={shareStock}
        onNewCategory={addCategory}
      />
      <View style={styles.levels}>
        {existLevel && (
          <View style={styles.head}>
            <Text style={styles.headText}>等级</Text>
            <DimPressArea
              accessibilityRole="button"
              style={[styles.sort, levels.length < 2 && styles.dimmed]}
              onPress={sort}
            >
              <Image source={img.sortIcon} resizeMode="contain" style={styles.icon} />
              <Text style={styles.green}>排序</Text>
            </DimPressArea>
          </View>
        )}
        <View style={blockFlow}>
          {levels.map((level, index) => (
            <GoodsLevel
              key={level.formId}
              level={level}
              number={existLevel ? index + 1 : undefined}
              fields={config[level.packKind ?? 0]?.mainConfigKeyList ?? none}
              packKinds={packKinds}
              units={units}
              followsFirst={followsFirstLevel(form, index)}
              stays={whyLevelStays(form, level) !== undefined}
              status={isNew || !canEnable ? undefined : whyStatusStays(form, level) ? 'fixed' : 'free'}
              actions={levelActions}
            />
          ))}
        </View>
        {existLevel && (
          <DimPressArea
            accessibilityRole="button"
            clickInterval={300}
            style={styles.add}
            onPress={() => take(addLevel)}
          >
            <Image source={img.greenAddImg} style={styles.icon} />
            <Text style={styles.green}>新增货品等级</Text>
          </DimPressArea>
        )}
        <SettingRows {...rest} />
      </View>
    </KeyboardAwareScroll>
  );
}

/**
 * One shared array for levels whose pack kind has no fields. A new [] in each render would be a
 * changed prop and defeat the memo of GoodsLevel.
 */
const none: [] = [];

const white = { backgroundColor: color.background_white_common };

const styles = StyleSheet.create({
  page: { flex: 1 },
  levels: { ...white, ...bs.setMarginTop(16), ...bs.setMarginBottom(32) },
  head: { ...bs.rowSbC, ...bs.setPaddingHorizontal(32), ...bs.setMinHeight(96) },
  headText: { ...bs.setFont(34), fontWeight: '700', color: color.text_main_color },
  sort: { ...bs.rowCenterC, ...bs.setPaddingVertical(20) },
  dimmed: { opacity: 0.4 },
  icon: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(8) },
  green: { ...bs.setFont(32), color: color.text_green },
  add: {
    ...bs.rowCenterC,
    ...bs.setHeight(88),
    ...bs.setMarginHorizontal(32),
    ...bs.setMarginVertical(24),
    ...bs.setBorderWidth(2),
    ...bs.setBorderRadius(8),
    borderColor: color.border_green,
  },
});
