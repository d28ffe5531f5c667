/*
 * Lets the user choose a basket for each level of goods from the list that the caller passes in. A
 * press on a level's box opens a popup of rows, and the chosen row is written to that level
 * through change. The choices stay in the page's copy of the levels until handBack returns them on
 * save.
 */
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { getSelectRows, showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import type { BasketKind } from '@/core/api/cashierApi';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import type { GoodsFormLevel } from '../fields/GoodsFormLevel';
import { SelectBox } from '../fields/SelectBox';
import { GoodsSettingPage } from './GoodsSettingPage';
import { LevelBlocks } from './LevelBlocks';
import { findBasket, NO_BASKET } from './summaries';
import { type LevelSettingsParams, useLevelSettings } from './useLevelSettings';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    GoodsBasket: LevelSettingsParams & { basketData: readonly BasketKind[] };
  }
}

const TITLE = '筐子设置';

/**
 * Type 0 shows its name alone. Any other adds its price, with 0 for a missing one: a basket named
 * A at 5 reads "A  5元/个".
 */
const describe = ({ basketName, basketType, basketUnitPrice }: BasketKind): string =>
  Number(basketType) === 0 ? basketName : `${basketName}  ${basketUnitPrice || 0}元/个`;

/** The baskets that the goods leave in. */
export function GoodsBasket({ navigation, route }: ScreenProps<'GoodsBasket'>) {
  const { productName, basketData } = route.params;
  const { levels, change, handBack } = useLevelSettings(route.params);

  // Both sides go through Number because the type may come as text. A level without a basket type
  // counts as 0, so the row of type 0 is marked if the list has one.
  const pick = ({ formId, basketType }: GoodsFormLevel) =>
    showPopupWithContent(
      <PopupContainer title={TITLE}>
        {getSelectRows({
          data: basketData.map((basket) => ({ label: describe(basket), value: Number(basket.basketType) })),
          value: Number(basketType ?? 0),
          onChange: (chosen) => change({ basketType: chosen }, formId),
        })}
      </PopupContainer>,
    );

  return (
    <GoodsSettingPage navigation={navigation} title={TITLE} value={levels} handBack={handBack} isBackPlain>
      <LevelBlocks productName={productName} levels={levels}>
        {(level) => {
          // Finds nothing when the level's type has no match in basketData; the box then shows
          // NO_BASKET.
          const basket = findBasket(basketData, level);
          return <SelectBox text={basket ? describe(basket) : NO_BASKET} onPress={() => pick(level)} />;
        }}
      </LevelBlocks>
    </GoodsSettingPage>
  );
}
