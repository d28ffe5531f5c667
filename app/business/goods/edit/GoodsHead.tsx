/*
 * Shows what holds for the goods as a whole: sale type, name, category, grading and how stock is
 * shared. It is memoised and takes single values instead of the form, so typing in a level doesn't
 * redraw it as long as the callbacks stay the same, too. Simple choices are written through
 * update, while the name, the stock and new categories go to callbacks that do more than set a
 * field. Sale type and grading can be chosen for new goods only.
 */
import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { StallSaleMethod } from '@/core/enums';
import { configManager } from '@/login/config/configManager';
import { GoodsCategoryInputItem } from '../categories/GoodsCategoryInputItem';
import { GoodsTextField } from '../fields/GoodsTextField';
import { OptionButtonGroup } from '../fields/OptionButtonGroup';
import { RadioOptionGroup } from '../fields/RadioOptionGroup';
import type { SideList } from '../fields/useSideList';
import { SaleTypeSwitch } from '../manage/SaleTypeSwitch';
import { getSaleTypeList } from '../manage/saleTypes';
import type { GoodsCategoryModel, ProductVO } from '../models';
import { ExplainedRow } from './ExplainedRow';
import { type GoodsForm, gradeGoods } from './goodsForm';
import { SameNameGoods } from './SameNameGoods';

/**
 * Picks single fields on purpose: the form is a new object after each change, and passing it would
 * undo the memo.
 */
interface GoodsHeadProps
  extends Pick<
    GoodsForm,
    'productName' | 'storedName' | 'categoryId' | 'saleType' | 'existLevel' | 'uniteStock'
  > {
  categories: SideList<GoodsCategoryModel>;
  /** The catalogue doesn't have the goods yet. */
  isNew: boolean;
  routeSaleType?: StallSaleMethod;
  /**
   * Decides whether the stock row shows a plain word or the choice. Once settled, a missing
   * uniteStock reads as 不共用, the same as false.
   */
  isStockSettled: boolean;
  /** What the stall has of the same name. */
  sameNames: readonly ProductVO[];
  /** That couldn't be looked up. */
  hasUnknownNames: boolean;
  /**
   * Takes a function of the current form, not a finished form, so changes that follow quickly
   * build on each other.
   */
  update: (change: (form: GoodsForm) => GoodsForm) => void;
  onName: (name: string) => void;
  /**
   * Serves two places: leaving the name field and tapping the line that says the names couldn't be
   * checked.
   */
  onNameLeft: () => void;
  onSameName: (goods: ProductVO) => void;
  onStock: (uniteStock: boolean) => void;
  onNewCategory: (categoryName: string) => Promise<void>;
}

/**
 * The keys are the values of existLevel itself, so a chosen key goes to gradeGoods as it is.
 */
const gradings = [
  { key: false, name: '不分级' },
  { key: true, name: '分级' },
];
/**
 * Uses value where the gradings use key, because the radio group takes another shape of option
 * than the button group.
 */
const stocks = [
  { value: false, name: '不共用' },
  { value: true, name: '共用' },
];

/**
 * Both answers are taken at mounting. Whether the stall may grade hides the grading row alone:
 * goods that are graded already still show their stock row.
 */
const readStall = () => ({
  saleTypes: getSaleTypeList(true, '货品'),
  canGrade: configManager.getEnableMoreLevel(),
});

/** What all levels of the goods have in common. */
export const GoodsHead = memo(function GoodsHead({
  productName,
  storedName,
  categoryId,
  saleType,
  existLevel,
  uniteStock,
  categories,
  isNew,
  routeSaleType,
  isStockSettled,
  sameNames,
  hasUnknownNames,
  update,
  onName,
  onNameLeft,
  onSameName,
  onStock,
  onNewCategory,
}: GoodsHeadProps) {
  const [{ saleTypes, canGrade }] = useState(readStall);
  // For existing goods the grading row shows its text and no buttons; for new ones it is the
  // reverse. An emptied category arrives as null or undefined and is stored as undefined, so that
  // a missing category has one form only.
  return (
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
        stored={storedName}
        check="name"
        autoFocus={isNew}
        onChange={onName}
        onBlur={onNameLeft}
      />
      {sameNames.length > 0 && <SameNameGoods goods={sameNames} onChoose={onSameName} />}
      {hasUnknownNames && (
        <DimPressArea accessibilityRole="button" style={styles.unknown} onPress={onNameLeft}>
          <Text style={styles.unknownText}>未能核对是否有同名货品，点击重试</Text>
        </DimPressArea>
      )}
      <GoodsCategoryInputItem
        value={categoryId}
        categories={categories}
        onChange={(chosen) => update((current) => ({ ...current, categoryId: chosen ?? undefined }))}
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
          text={isStockSettled ? (uniteStock ? '共用' : '不共用') : undefined}
        >
          {!isStockSettled && <RadioOptionGroup options={stocks} value={uniteStock} onClick={onStock} />}
        </ExplainedRow>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  block: {
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(12),
    backgroundColor: color.background_white_common,
  },
  saleType: bs.setMarginVertical(12),
  unknown: { ...bs.setPaddingVertical(12), ...bs.setMarginLeft(144) },
  unknownText: { ...bs.setFont(28), color: color.text_red_warning },
});
