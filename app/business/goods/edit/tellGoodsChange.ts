/*
 * Turns one clash into a line of text for the user. The first part of its path picks the shared
 * fields, the stock setting or a level; for a level, the next part is its key and the rest leads
 * to the field. The text gives the value from the stored record, since that is what the user
 * hasn't seen; only a level that is gone is named from what was entered. Ids become names through
 * the lists passed in.
 */
import { tellField } from '@/common/component/form/tellField';
import type { BasketKind } from '@/core/api/cashierApi';
import { PACK_KIND } from '@/core/enums';
import type { Clash } from '@/core/mergeChanges';
import { configManager } from '@/login/config/configManager';
import { getFeeName } from '../fields/goodsFields';
import type { GoodsCategoryModel, StallUnit } from '../models';
import { findBasket, findRule, forbidsOverselling, NO_BASKET } from '../settings/summaries';
import { getGoodsPackName } from '../units/packUnits';
import type { GoodsRecord, LevelRecord } from './goodsRecord';

/** By which the record names things. What hasn't come is told without its name. */
export interface GoodsNames {
  units?: readonly StallUnit[];
  categories?: readonly GoodsCategoryModel[];
  baskets?: readonly BasketKind[];
}

function tellCommonField({ common }: GoodsRecord, field: string, { categories }: GoodsNames): string {
  switch (field) {
    case 'productName':
      return tellField('货品名称', common.productName);
    case 'categoryId': {
      const category = categories?.find(({ categoryId }) => categoryId === common.categoryId);
      // Without the list, or with a category that isn't in it, the text says only that the
      // category has changed.
      return category ? tellField('货品分类', category.categoryName) : '货品分类已更换';
    }
    case 'goodsImgList':
      return '货品图片已更换';
    case 'showStore':
      return tellField('小店展示货品', common.showStore === true);
    default:
      return tellField('货品描述', common.remark);
  }
}

/**
 * `part` is what follows the field in the path; only `unitPrices` uses it, as the key of the unit
 * whose price differs.
 */
function tellLevelField(level: LevelRecord, [field, part]: readonly string[], names: GoodsNames): string {
  const { packKind, price } = level;
  const nameOf = (unitKey: unknown) => names.units?.find((unit) => unit.unitKey === unitKey)?.unitName ?? '';
  switch (field) {
    case 'level':
      return tellField('货品等级', level.level);
    case 'packKind':
      return tellField('包装类型', getGoodsPackName(packKind));
    case 'packWeight':
      return tellField(
        packKind === PACK_KIND.ding_zhuang ? '货品规格' : '平均重量',
        level.packWeight,
        configManager.getWeightUnit(),
      );
    case 'numberUnitKey':
      return tellField('计数单位', nameOf(level.numberUnitKey));
    // The record pairs the price with its pack kind, and only the price is told. What it is for
    // depends on the kind: the counting unit for `ding_zhuang`, otherwise the weight unit. A
    // missing price reads as 0.
    case 'price': {
      const unit =
        packKind === PACK_KIND.ding_zhuang ? nameOf(level.numberUnitKey) : configManager.getWeightUnit();
      return tellField('销售单价', String(price[0] || 0), `元/${unit}`);
    }
    case 'unitPrices':
      return tellField('销售单价', String(level.unitPrices?.[part] || 0), `元/${nameOf(part)}`);
    case 'tradeFee':
    case 'billFee':
    case 'packFee':
    case 'iceWeight':
    case 'isIncludeTrade':
      return tellField(getFeeName(field), level[field]);
    case 'storageType':
      return forbidsOverselling(level) ? '不允许库存超卖' : '允许库存超卖';
    case 'warningNum':
      return tellField('库存预警值', level.warningNum);
    case 'basketType':
      return tellField('筐子', findBasket(names.baskets ?? [], level)?.basketName || NO_BASKET);
    case 'calculateId':
      return tellField(
        '售卖方式',
        findRule({ packKind: Number(packKind), calculateId: level.calculateId })?.desc,
      );
    // `Number` lets 0 and '0' both count as disabled. A status that is undefined becomes NaN and
    // reads as enabled.
    case 'productStatus':
      return Number(level.productStatus) === 0 ? '已停用' : '已启用';
    // Fields without a case of their own end here, such as `units`, whose differences are too
    // nested for one value.
    default:
      return '拆包换算已修改';
  }
}

/** What somebody else has made of goods, in the words of their form. */
export function tellGoodsChange(
  { path: [part, key, ...field], entered }: Clash,
  stored: GoodsRecord,
  names: GoodsNames,
): string {
  if (part === 'common') return tellCommonField(stored, key, names);
  if (part === 'uniteStock') return tellField('库存管理', stored.uniteStock ? '共用' : '不共用');
  // A path of a single part, such as `existLevel`, points at no particular level.
  if (key === undefined) return '货品等级已修改';
  const level = stored.levels.find((one) => one.key === key);
  // The stored record has no level under this key, so its name can come only from the entered one.
  if (!level) return `等级${(entered as LevelRecord).level ?? ''}已删除`;
  // A path that ends at the key means the level as a whole, so there is no field to name.
  const text = field.length > 0 ? tellLevelField(level, field, names) : '已修改';
  return stored.existLevel ? `${level.level}：${text}` : text;
}
