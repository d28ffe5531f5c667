/*
 * Lets the user choose or clear the sale rule of each level of goods. The rows of the popup are
 * the rules that configManager has for the level's pack kind, so two levels may be offered
 * different ones. A choice is stored as calculateId in the page's copy of the levels, which goes
 * back to the caller on save.
 */
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { getSelectRows, showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { configManager } from '@/login/config/configManager';
import type { GoodsFormLevel } from '../fields/GoodsFormLevel';
import { SelectBox } from '../fields/SelectBox';
import { GoodsSettingPage } from './GoodsSettingPage';
import { LevelBlocks } from './LevelBlocks';
import { findRule } from './summaries';
import { type LevelSettingsParams, useLevelSettings } from './useLevelSettings';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    GoodsSaleRule: LevelSettingsParams;
  }
}

const TITLE = '售卖方式设置';

/** By which rule the counter sells each level. */
export function GoodsSaleRule({ navigation, route }: ScreenProps<'GoodsSaleRule'>) {
  const { levels, change, handBack } = useLevelSettings(route.params);

  // A level without a pack kind is offered the rules of kind 0. findRule gives both the marked row
  // here and the text in the box, so the two agree.
  const pick = (level: GoodsFormLevel) =>
    showPopupWithContent(
      <PopupContainer title={TITLE}>
        {getSelectRows({
          data: configManager
            .getRules(level.packKind ?? 0)
            .map(({ id, desc }) => ({ label: desc, value: id })),
          value: findRule(level)?.id,
          // Only the id is kept; the description is looked up again on each render. Clearing the
          // box stores '' in the same field.
          onChange: (calculateId) => change({ calculateId }, level.formId),
        })}
      </PopupContainer>,
    );

  return (
    <GoodsSettingPage navigation={navigation} title={TITLE} value={levels} handBack={handBack} isBackPlain>
      <LevelBlocks productName={route.params.productName} levels={levels}>
        {(level) => (
          <SelectBox
            text={findRule(level)?.desc}
            placeholder="请选择"
            onPress={() => pick(level)}
            onClear={() => change({ calculateId: '' }, level.formId)}
          />
        )}
      </LevelBlocks>
    </GoodsSettingPage>
  );
}
