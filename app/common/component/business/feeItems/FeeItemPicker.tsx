/*
 * Draws the tiles from which a form's user picks one dictionary item, under a heading with a
 * button to the page that manages the items. The parent owns the selection: a tap hands the item
 * to `onValueChange`, and the tile lights up only once the parent passes a matching `value`.
 * `useFeeItems` supplies the items, the refusal and the callbacks as its `picker`; the title and
 * the value are passed separately.
 */
import { Image, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Text } from '@/common/component/typography/Text';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import type { Id, Maybe } from '@/core/api/types';
import type { ApiFailure } from '@/core/http/ApiResult';
import { isSameKey } from '@/login/config/roleGroup';
import type { DictionaryItem } from './dictionaries';

export interface FeeItemPickerProps {
  title: string;
  /** Undefined until they have come. */
  data?: readonly DictionaryItem[];
  /** The `id` of the chosen item, or its `code`. */
  value?: Maybe<Id>;
  /**
   * Called for a tap on the chosen tile, too; `useFeeItems` ignores that by comparing ids.
   */
  onValueChange: (item: DictionaryItem) => void;
  /** Opens the page on which the stall keeps these items. */
  addFee: () => void;
  headerStyle?: StyleProp<ViewStyle>;
  /** Why there are no items, and another try. */
  refusal?: ApiFailure;
  /**
   * Needed for the refusal to be shown: with a `refusal` alone the list area is drawn instead.
   */
  load?: () => void;
}

/**
 * A stored fee may name its item by either key, so both are tried. The null check comes first:
 * without it an item that has no `code` could match a missing `value`.
 */
const isChosen = ({ id, code }: DictionaryItem, value: Maybe<Id>): boolean =>
  value != null && (isSameKey(id, value) || isSameKey(code, value));

/** What a fee, an expense or an income is for. */
export function FeeItemPicker({
  title,
  data,
  value,
  onValueChange,
  addFee,
  headerStyle,
  refusal,
  load,
}: FeeItemPickerProps) {
  // An empty `data` differs from an undefined one: it draws neither tiles nor the loading text,
  // just the bare area.
  return (
    <View>
      <View style={[styles.heading, headerStyle]}>
        <Text style={styles.title}>{title}</Text>
        <DimPressArea accessibilityRole="button" hitSlop={12} style={styles.manage} onPress={addFee}>
          <Image source={img.iconSettingGreen} resizeMode="contain" style={styles.icon} />
          <Text style={styles.manageText}>管理</Text>
        </DimPressArea>
      </View>
      {refusal && load ? (
        <View style={styles.refusalArea}>
          <RefusalNotice refusal={refusal} load={load} style={styles.refusal} />
        </View>
      ) : (
        <ScrollView
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          style={styles.area}
          contentContainerStyle={styles.tiles}
        >
          {!data && <Text style={styles.loading}>正在加载...</Text>}
          {data?.map((item) => {
            const chosen = isChosen(item, value);
            return (
              <DimPressArea
                key={item.id}
                accessibilityRole="radio"
                accessibilityLabel={item.value}
                aria-checked={chosen}
                style={[styles.tile, chosen && styles.chosenTile]}
                onPress={() => onValueChange(item)}
              >
                <Text numberOfLines={1} style={[styles.name, chosen && styles.chosenName]}>
                  {item.value}
                </Text>
              </DimPressArea>
            );
          })}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * In design units four tiles of 158 and three gaps of 18 make 686, or 750 with the padding of 32
 * on both sides. The smallest area height of 88 is one row of tiles, 64, plus the 24 below it, and
 * the loading text is as tall as a tile.
 */
const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    ...bs.setHeight(88),
    ...bs.setPaddingHorizontal(32),
  },
  title: { ...f.hb3, color: color.text_main_color },
  manage: { flexDirection: 'row', alignItems: 'center' },
  icon: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(8) },
  manageText: { ...f.h2, color: color.text_green },
  // What stands below stays where it is when the items come.
  area: { minHeight: bs.setHeight(88).height, maxHeight: bs.setHeight(320).height },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: bs.setWidth(18).width,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingBottom(24),
  },
  tile: {
    ...bs.setWidth(158),
    ...bs.setHeight(64),
    ...bs.setBorderRadius(8),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#EEEEEE',
  },
  chosenTile: { backgroundColor: color.background_green_common },
  name: { ...f.h2, color: color.text_main_color },
  chosenName: { fontWeight: 'bold', color: 'white' },
  loading: { ...f.h2, lineHeight: bs.setHeight(64).height, color: color.text_placeholder },
  refusalArea: bs.setHeight(240),
  refusal: { backgroundColor: 'transparent' },
});
