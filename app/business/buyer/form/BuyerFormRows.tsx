/*
 * Draws the tappable rows, card titles and gaps of a buyer's form. The category row and the
 * sub-buyer row both turn their data into the props of one shared row, which lays out title,
 * value, note and a trailing control. The category comes from the parent and goes back through
 * callbacks, whereas the sub-buyers are loaded here by buyer id, so that row also has to tell
 * loading, refusal and an empty list apart.
 */
import { Image, Keyboard, StyleSheet, Text, View } from 'react-native';
import { ClearButton } from '@/common/component/form/ClearButton';
import { keepFocus } from '@/common/component/form/keepFocus';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { NOT_LOADED } from '@/core/figure';
import { useLoad } from '@/core/useLoad';
import { getRelevancyList } from '../actions/subBuyers';
import type { BuyerCategory } from '../state';
import type { SavedBuyer } from './SavedBuyer';

// What stands between the fields of the buyer's form.

export const CardTitle = ({ title }: { title: string }) => (
  <View style={styles.cardTitle}>
    <Text accessibilityRole="header" style={styles.cardTitleText}>
      {title}
    </Text>
  </View>
);

export const CardGap = () => <View style={styles.gap} />;

interface ChoiceRowProps {
  title: string;
  /** What is chosen; without it the placeholder shows. */
  value?: string;
  /** Follows the value, and stays whole where that is too long. */
  note?: string;
  placeholder: string;
  onPress: () => void;
  /** Empties the row, where that is possible. */
  clear?: () => void;
}

/**
 * An undefined value counts as nothing chosen, but an empty string is shown as it is, so callers
 * pass undefined to get the placeholder. With `clear` the arrow gives way to the clear button,
 * which stands beside the press area and not inside it, so that clearing doesn't also open the
 * choice.
 */
const ChoiceRow = ({ title, value, note, placeholder, onPress, clear }: ChoiceRowProps) => (
  <View style={styles.row}>
    <Text style={styles.title}>{title}</Text>
    <View style={styles.box}>
      {/* Leaving a field may bring up a message, and the row would slip away from under the finger. */}
      <DimPressArea
        {...keepFocus}
        accessibilityRole="button"
        accessibilityLabel={`${title}：${value ?? placeholder}${note ?? ''}`}
        style={styles.choice}
        onPress={() => {
          // Puts the keyboard away first, so that it doesn't cover what `onPress` brings up.
          Keyboard.dismiss();
          onPress();
        }}
      >
        <Text numberOfLines={1} style={[styles.value, value === undefined && styles.placeholder]}>
          {value ?? placeholder}
        </Text>
        {note && <Text style={[styles.value, styles.note]}>{note}</Text>}
        {!clear && <Image source={img.iconRightArrowGray} style={styles.arrow} />}
      </DimPressArea>
      {clear && <ClearButton focusable onClick={clear} />}
    </View>
  </View>
);

interface CategoryRowProps {
  category?: BuyerCategory;
  choose: () => void;
  clear: () => void;
}

/**
 * `clear` is passed on only with a category, so an empty row ends in the arrow and a filled one in
 * the clear button.
 */
export const CategoryRow = ({ category, choose, clear }: CategoryRowProps) => (
  <ChoiceRow
    title="分类"
    value={category?.categoryName}
    placeholder="请选择买家分类"
    onPress={choose}
    clear={category && clear}
  />
);

const LONGEST_NAME = 12;

/**
 * A name of 12 UTF-16 units stays whole; one of 13 becomes its first 12 and three dots.
 */
const shorten = (name: string) => (name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}...` : name);

interface SubBuyerRowProps extends Pick<SavedBuyer, 'buyerId'> {
  open: () => void;
}

/**
 * With three sub-buyers the row shows the first name and 等3人; with one the note is left out.
 */
export function SubBuyerRow({ buyerId, open }: SubBuyerRowProps) {
  const { data, refusal, load } = useLoad(() => getRelevancyList(buyerId), [buyerId]);
  // Before anything has come the empty array leaves `first` undefined and `others` empty, so
  // neither value nor note shows.
  const [first, ...others] = data ?? [];
  // Nobody is told that there are none as long as that isn't known.
  const missing = refusal ? NOT_LOADED : '正在加载...';
  // A press opens the list even while it is loading or empty. Only a refusal without data turns
  // the press into another load.
  return (
    <ChoiceRow
      title="子买家"
      value={first && shorten(first.buyerName ?? '')}
      note={others.length > 0 ? `等${others.length + 1}人` : undefined}
      placeholder={data ? '暂无子买家' : missing}
      onPress={data || !refusal ? open : load}
    />
  );
}

const styles = StyleSheet.create({
  gap: bs.setHeight(16),
  cardTitle: {
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingTop(24),
    ...bs.setPaddingBottom(8),
    backgroundColor: color.background_white_common,
  },
  cardTitleText: { ...f.h4, fontWeight: 'bold', color: color.text_main_color },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(12),
    backgroundColor: color.background_white_common,
  },
  title: { ...f.h3, ...bs.setWidth(144), color: color.text_main_color },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    ...bs.setHeight(80),
    ...bs.setPaddingHorizontal(16),
    ...bs.setBorderWidth(2),
    ...bs.setBorderRadius(8),
    borderColor: color.text_gray,
  },
  choice: { flex: 1, height: '100%', ...bs.rowEndC },
  arrow: bs.setSquareImageStyle(36),
  value: { ...f.h3, flexShrink: 1, ...bs.setMarginRight(8), color: color.text_main_color },
  note: { flexShrink: 0 },
  placeholder: { color: color.text_placeholder },
});
