import { type ComponentProps, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Toast } from '../../../base/common/components/VRNToast/Toast';
import { KeyboardAwareScroll } from '../../../common/component/form/KeyboardAwareScroll';
import { blockFlow } from '../../../common/component/listView/blockFlow';
import { DimPressArea } from '../../../common/component/press/DimPressArea';
import { img } from '../../../common/resources/images';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import type { StallSaleMethod } from '../../../core/enums';
import { navigatorTool } from '../../../core/navigation/navigatorTool';
import { configManager } from '../../../login/config/configManager';
import { checkPermission } from '../../../login/permissions/checkPermission';
import { Permission } from '../../../login/permissions/permissionKeys';
import { GoodsCategoryInputItem } from '../categories/GoodsCategoryInputItem';
import { GoodsTextField } from '../fields/GoodsTextField';
import { OptionButtonGroup } from '../fields/OptionButtonGroup';
import { RadioOptionGroup } from '../fields/RadioOptionGroup';
import { SaleTypeSwitch } from '../manage/SaleTypeSwitch';
import { getSaleTypeList } from '../manage/saleTypes';
import type { GoodsCategoryModel } from '../models';
import { ExplainedRow } from './ExplainedRow';
import { GoodsLevel, type LevelActions } from './GoodsLevel';
import { getSaleTypeData } from './goodsEditModel';
import {
  addLevel,
  followsFirstLevel,
  type GoodsForm,
  gradeGoods,
  isStockSettled,
  type Step,
  whyLevelStays,
  whyStatusStays,
} from './goodsForm';
import { SameNameGoods } from './SameNameGoods';
import { SettingRows } from './SettingRows';
import type { useSameName } from './useSameName';

interface GoodsFormBodyProps extends ComponentProps<typeof SettingRows> {
  categories: readonly GoodsCategoryModel[];
  /** The catalogue doesn't have the goods yet. */
  isNew: boolean;
  routeSaleType?: StallSaleMethod;
  /** Does what may be refused, and tells why it is. */
  take: (step: (form: GoodsForm) => Step) => void;
  chooseStock: (uniteStock: boolean) => void;
  levelActions: LevelActions;
  sameName: ReturnType<typeof useSameName>;
  onNewCategory: (categoryName: string) => void;
}

const gradings = [
  { key: false, name: '不分级' },
  { key: true, name: '分级' },
];
const stocks = [
  { value: false, name: '不共用' },
  { value: true, name: '共用' },
];

const readStall = () => ({
  packKinds: getSaleTypeData().map(({ key, groupName }) => ({ key, name: groupName })),
  saleTypes: getSaleTypeList(true, '货品'),
  canGrade: configManager.getEnableMoreLevel(),
  canEnable: checkPermission(Permission.PERMISSION_GOODS_ENABLE),
});

/** All that can be entered for goods, from top to bottom. */
export function GoodsFormBody({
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
  const { navigation, form, config, units, update } = rest;
  const [{ packKinds, saleTypes, canGrade, canEnable }] = useState(readStall);
  const { productName, saleType, existLevel, uniteStock, levels } = form;

  const changeName = (name: string) => {
    update((current) => ({ ...current, productName: name }));
    sameName.forget();
  };
  const sort = () => {
    if (levels.length < 2) {
      Toast.show('两个及以上等级才能排序');
      return;
    }
    const data = levels.map(({ level, packKind, packWeight, productStatus }) => ({
      ...{ productName, level, packKind, productStatus },
      packWeight: { number: packWeight },
    }));
    navigatorTool.setProps({ navigation }).push('SortGoodsAndBatch', { tag: 'GoodsAdd', data });
  };

  return (
    <KeyboardAwareScroll gap={80} style={styles.page}>
      <View style={styles.block}>
        {isNew && (
          <SaleTypeSwitch
            typeList={saleTypes}
            selectedType={saleType}
            routeSaleType={routeSaleType}
            onChange={(chosen) => update((current) => ({ ...current, saleType: chosen }))}
            style={styles.saleType}
          />
        )}
        <GoodsTextField
          title="货品名称"
          placeholder="请输入货品名称(必填)"
          value={productName}
          check="name"
          autoFocus={isNew}
          onChange={changeName}
          onBlur={() => void sameName.find(productName, saleType)}
        />
        {sameName.goods.length > 0 && <SameNameGoods goods={sameName.goods} onChoose={sameName.choose} />}
        <GoodsCategoryInputItem
          value={form.categoryId}
          classData={categories}
          onChange={(categoryId) =>
            update((current) => ({ ...current, categoryId: categoryId ?? undefined }))
          }
          afterUpdateClass={onNewCategory}
        />
        {canGrade && (
          <ExplainedRow
            title="是否分级"
            tip="如果货品需要分成多个等级销售，可选择“分级”，如：精品、一般、次级；大、中、小等"
            text={isNew ? undefined : existLevel ? '分级' : '不分级'}
          >
            {isNew && (
              <OptionButtonGroup
                data={gradings}
                value={existLevel}
                onClick={({ key }) => update((current) => gradeGoods(current, key))}
              />
            )}
          </ExplainedRow>
        )}
        {existLevel && (
          <ExplainedRow
            title="库存管理"
            tip="入库时若各个等级货品分开入库，请选择“不共用”，若作为一个货品入库请选择“共用”"
            text={isStockSettled(form) ? (uniteStock ? '共用' : '不共用') : undefined}
          >
            {!isStockSettled(form) && (
              <RadioOptionGroup options={stocks} value={uniteStock} onClick={chooseStock} />
            )}
          </ExplainedRow>
        )}
      </View>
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
              unitData={units}
              followsFirst={followsFirstLevel(form, index)}
              stays={whyLevelStays(form, level) !== undefined}
              status={isNew || !canEnable ? undefined : whyStatusStays(form, level) ? 'fixed' : 'free'}
              actions={levelActions}
            />
          ))}
        </View>
        {existLevel && (
          <DimPressArea accessibilityRole="button" style={styles.add} onPress={() => take(addLevel)}>
            <Image source={img.greenAddImg} style={styles.icon} />
            <Text style={styles.green}>新增货品等级</Text>
          </DimPressArea>
        )}
        <SettingRows {...rest} />
      </View>
    </KeyboardAwareScroll>
  );
}

const none: [] = [];

const white = { backgroundColor: color.background_white_common };

const styles = StyleSheet.create({
  page: { flex: 1 },
  block: { ...white, ...bs.setPaddingHorizontal(32), ...bs.setPaddingVertical(12) },
  saleType: bs.setMarginVertical(12),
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
