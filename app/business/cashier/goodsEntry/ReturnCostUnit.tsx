import { Image, StyleSheet } from 'react-native';
import { type PopoverChoice, PopoverMenu } from '@/common/component/popover/PopoverMenu';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import type { ReturnCost } from '@/core/api/cashierApi';
import { PACK_KIND } from '@/core/enums';
import { configManager } from '@/login/config/configManager';
import { isSameKey, type Key } from '@/login/config/roleGroup';
import type { GoodsEditItemModel } from '../cart/state';

/** The measure of a cost by weight. */
const BY_WEIGHT = '2';

interface CostMeasure {
  packKind?: Key | null;
  numberUnit?: string | null;
  unitType?: Key | null;
  unitKey?: Key | null;
  unitList?: ReturnCost['unitList'];
}

/** What a cost is for, such as "元/斤"; empty when the unit is unknown. */
export function returnCostUnit({ packKind, numberUnit, unitType, unitKey, unitList }: CostMeasure): string {
  switch (Number(packKind)) {
    case PACK_KIND.ding_zhuang:
      return `元/${isSameKey(unitType, BY_WEIGHT) ? configManager.getWeightUnit() : (numberUnit ?? '')}`;
    case PACK_KIND.chai_bao: {
      const unit = unitList?.find(({ key }) => isSameKey(key, unitKey));
      return unit ? `元/${unit.unitName}` : '';
    }
    default:
      return `元/${configManager.getWeightUnit()}`;
  }
}

/** What a cost can be for: a count or a weight unit with fixed packs, any unit with split packs. */
export function costUnitChoices({ packKind, numberUnit, unitList }: CostMeasure): PopoverChoice[] {
  switch (Number(packKind)) {
    case PACK_KIND.ding_zhuang:
      return ['0', BY_WEIGHT].map((value) => ({
        value,
        title: returnCostUnit({ packKind, numberUnit, unitType: value }),
      }));
    case PACK_KIND.chai_bao:
      return (unitList ?? []).map(({ key, unitName }) => ({ value: key, title: `元/${unitName}` }));
    default:
      return [];
  }
}

interface CostUnitMenuProps extends CostMeasure {
  cell: GoodsEditItemModel;
  onChange: () => void;
}

/** Chooses what the cost of returned goods is for, where there is a choice. */
export function CostUnitMenu({ cell, packKind, numberUnit, unitList, onChange }: CostUnitMenuProps) {
  return (
    <PopoverMenu
      veritalModel
      itemWidth={156}
      data={costUnitChoices({ packKind, numberUnit, unitList })}
      onSelect={(value) => {
        if (Number(packKind) === PACK_KIND.ding_zhuang) cell.unitType = Number(value);
        else cell.returnUnitKey = String(value);
        onChange();
      }}
    >
      <Image accessibilityLabel="成本单位" source={img.iconBottomTriangleGray} style={styles.arrow} />
    </PopoverMenu>
  );
}

export const hasCostUnitMenu = (measure: CostMeasure): boolean => costUnitChoices(measure).length > 0;

const styles = StyleSheet.create({
  arrow: { ...bs.setSquareImageStyle(36), ...bs.setMargin(10) },
});
