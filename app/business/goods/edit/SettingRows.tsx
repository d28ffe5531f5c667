import type { BasketKind } from '@/core/api/cashierApi';
import { NOT_LOADED } from '@/core/figure';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { useSteady } from '@/core/useSteady';
import { configManager } from '@/login/config/configManager';
import type { GoodsFieldConfig } from '../fields/goodsFields';
import type { SideList } from '../fields/useSideList';
import type { StallUnit } from '../models';
import { SettingRow } from '../settings/SettingRow';
import { describeAllFees, describeBaskets, describeRules, describeStock } from '../settings/summaries';
import type { LevelSettingsParams } from '../settings/useLevelSettings';
import type { GoodsForm } from './goodsForm';

interface SettingRowsProps extends Pick<PageProps, 'navigation'> {
  form: GoodsForm;
  config: GoodsFieldConfig;
  units: SideList<StallUnit>;
  baskets: SideList<BasketKind>;
  update: (change: (form: GoodsForm) => GoodsForm) => void;
}

/** The ways to what else can be set for the goods. */
export function SettingRows({ navigation, form, config, units, baskets, update }: SettingRowsProps) {
  const { productName, levels, goodsImgList, remark, showStore } = form;
  const sharesStock = form.existLevel && form.uniteStock === true;
  const has = (list: 'additionConfigKeyList' | 'stockConfigKeyList' | 'basketConfigKeyList') =>
    levels.some(({ packKind }) => (config[packKind ?? 0]?.[list].length ?? 0) > 0);

  const tool = () => navigatorTool.setProps({ navigation });
  const params: LevelSettingsParams = {
    productName,
    productLevelCmdList: levels,
    onChange: (changed) => update((current) => ({ ...current, levels: changed })),
  };
  // Fees are told with a unit.
  const openFees = useSteady(() =>
    units.use((allUnitsData) => tool().push('GoodsAdditionFee', { ...params, allUnitsData })),
  );
  const openRules = useSteady(() => tool().push('GoodsSaleRule', params));
  const openStock = useSteady(() => tool().push('GoodsStock', { ...params, sharesStock }));
  const openBaskets = useSteady(() =>
    baskets.use((basketData) => tool().push('GoodsBasket', { ...params, basketData })),
  );
  const openShop = useSteady(() =>
    tool().push('GoodsSmallShop', {
      goodsImgList,
      remark,
      showStore,
      onChange: (settings) => update((current) => ({ ...current, ...settings })),
    }),
  );

  return (
    <>
      {has('additionConfigKeyList') && (
        <SettingRow title="附加费设置" summary={describeAllFees(levels, config)} onPress={openFees} />
      )}
      <SettingRow title="售卖方式设置" summary={describeRules(levels)} onPress={openRules} />
      {has('stockConfigKeyList') && (
        <SettingRow title="库存设置" summary={describeStock(levels, sharesStock)} onPress={openStock} />
      )}
      {has('basketConfigKeyList') && (
        <SettingRow
          title="筐子设置"
          summary={baskets.rows ? describeBaskets(levels, baskets.rows) : NOT_LOADED}
          onPress={openBaskets}
        />
      )}
      {configManager.getOpenOnlineShop() && (
        <SettingRow
          title="小店设置"
          summary={showStore ? '小店展示货品' : '小店不展示货品'}
          onPress={openShop}
        />
      )}
    </>
  );
}
