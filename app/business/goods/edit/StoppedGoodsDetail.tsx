import { Fragment, type ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { BasketLabel } from '@/common/component/labels/BasketLabel';
import { GoodsLabel, GoodsLevelLabel } from '@/common/component/labels/GoodsLabel';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import { type GoodsFormLevel, getStockUnit } from '../fields/GoodsFormLevel';
import { toText } from '../fields/goodsChecks';
import { getFeeName } from '../fields/goodsFields';
import { findRule, forbidsOverselling } from '../settings/summaries';
import type { GoodsForm } from './goodsForm';

interface LineProps {
  title: string;
  text?: string;
  /** In place of the text, or behind it. */
  children?: ReactNode;
}

const Line = ({ title, text, children }: LineProps) => (
  <View style={styles.line}>
    <Text style={styles.title}>{title}</Text>
    <View style={styles.value}>
      {text !== undefined && <Text style={styles.text}>{text}</Text>}
      {children}
    </View>
  </View>
);

const describeStock = (level: GoodsFormLevel): string => {
  const { storageType, warningNum } = level;
  if (!storageType) return '';
  if (!forbidsOverselling(level)) return '允许库存超卖';
  return warningNum ? `不允许库存超卖 | 库存预警:${warningNum}${getStockUnit(level)}` : '不允许库存超卖';
};

const feeKeys = ['tradeFee', 'billFee', 'packFee', 'iceWeight'] as const;

function Prices({ level }: { level: GoodsFormLevel }) {
  const { packKind, unitList, unitPrice, numberUnit } = level;
  if (packKind !== PACK_KIND.chai_bao) {
    const { saleUnit = '' } = configManager.getUnitWithData({ packKind, numberUnit: numberUnit?.unitName });
    return <Line title="销售单价" text={`${unitPrice || 0}元/${saleUnit}`} />;
  }
  return unitList.map((unit, index) => {
    const whole = unitList[index - 1];
    return (
      <Fragment key={unit.level}>
        <Line
          title={whole ? '拆包换算' : '主单位'}
          text={whole ? `1${whole.unitName}=${unit.factor || 0}${unit.unitName}` : unit.unitName}
        />
        <Line title={whole ? '拆包单价' : '销售单价'} text={`${unit.price || 0}元/${unit.unitName}`} />
      </Fragment>
    );
  });
}

function Fees({ level }: { level: GoodsFormLevel }) {
  const fees = feeKeys.filter((key) => num.plus(level[key], 0) > 0);
  if (fees.length === 0 && !level.isIncludeTrade) return null;
  return (
    <Line title="附加费" text={fees.map((key) => `${getFeeName(key)} ${level[key]}  `).join('')}>
      {level.isIncludeTrade && <Text style={styles.included}>包</Text>}
    </Line>
  );
}

interface StoppedGoodsDetailProps {
  form: GoodsForm;
  categoryName: string;
}

/** Disabled goods, to be read only. */
export function StoppedGoodsDetail({ form, categoryName }: StoppedGoodsDetailProps) {
  const { productName, existLevel, levels } = form;
  const weightUnit = configManager.getWeightUnit();
  return (
    <ScrollView style={styles.page}>
      <View style={styles.card}>
        <Image source={img.goodsStopUse} style={styles.stamp} />
        <View style={styles.besideStamp}>
          <Line title="货品名称">
            <Text numberOfLines={2} style={[styles.text, styles.name]}>
              {productName}
            </Text>
            {existLevel && <GoodsLevelLabel />}
          </Line>
          <Line title="货品分类" text={categoryName} />
        </View>
        {levels.map((level) => (
          <View key={level.formId} style={styles.level}>
            <Line title="包装类型">
              <GoodsLabel size="big" goodsKindType={level.packKind} packWeight={toText(level.packWeight)} />
              {Number(level.basketType || 0) !== 0 && (
                <BasketLabel
                  basketType={level.basketType}
                  basketName={level.basketName}
                  style={styles.basket}
                />
              )}
            </Line>
            {existLevel && (
              <Line title="货品等级">
                <Text style={[styles.text, level.level.length > 16 && styles.longName]}>{level.level}</Text>
              </Line>
            )}
            {level.packKind === PACK_KIND.fei_ding_zhuang && toText(level.packWeight) !== '' && (
              <Line
                title="平均重量"
                text={`${level.packWeight}${weightUnit}/${level.numberUnit?.unitName ?? ''}`}
              />
            )}
            <Prices level={level} />
            <Fees level={level} />
            <Line title="售卖方式" text={level.calculateId ? (findRule(level)?.desc ?? '') : '默认'} />
            {!configManager.getIsShouJiJiJianBan() && <Line title="库存设置" text={describeStock(level)} />}
            {configManager.getOpenOnlineShop() && (
              <Line title="上架小店" text={form.showStore ? '已上架' : '未上架'} />
            )}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  card: {
    ...bs.setMarginTop(16),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    backgroundColor: color.background_white_common,
  },
  stamp: { position: 'absolute', ...bs.setTop(16), ...bs.setRight(32), ...bs.setSquareImageStyle(132) },
  besideStamp: bs.setPaddingRight(148),
  line: { flexDirection: 'row', ...bs.setPaddingVertical(14) },
  title: { ...bs.setWidth(144), ...bs.setFont(32), color: color.text_subtitle },
  value: { flex: 1, ...bs.rowStartC },
  text: { flexShrink: 1, ...bs.setFont(32), color: color.text_main_color },
  name: { ...bs.setMarginRight(12), fontWeight: '700' },
  longName: bs.setFont(26),
  level: {
    ...bs.setMarginTop(16),
    ...bs.setPaddingTop(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: color.border_common,
  },
  basket: bs.setMarginLeft(12),
  included: {
    ...bs.setFont(24),
    ...bs.setPaddingHorizontal(6),
    ...bs.setBorderRadius(4),
    overflow: 'hidden',
    color: color.text_white,
    backgroundColor: color.bgIncludeTrade,
  },
});
