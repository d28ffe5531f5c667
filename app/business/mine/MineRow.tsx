/*
 * Draws one pressable row with a title at the left and, if given, a note at the right. An active
 * note turns green and takes the place of the arrow, yet the press still belongs to the whole row.
 * An empty note counts as none.
 */
import { StyleSheet, Text, View } from 'react-native';
import { RedDot } from '@/common/component/display/RedDot';
import { Item } from '@/common/component/rows/Item';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface MineRowProps {
  title: string;
  /** Stands at the right end. */
  note?: string;
  /** The note is what a tap does. */
  isNoteActive?: boolean;
  /**
   * Puts a red dot right behind the title.
   */
  isNew?: boolean;
  onPress: () => void;
}

/** A way on from the tab 我的 and its pages. */
export const MineRow = ({ title, note, isNoteActive = false, isNew = false, onPress }: MineRowProps) => (
  <Item
    arrow={!isNoteActive}
    style={styles.row}
    extra={
      note ? (
        <Text numberOfLines={1} style={[styles.note, isNoteActive && styles.activeNote]}>
          {note}
        </Text>
      ) : undefined
    }
    onClick={onPress}
  >
    <View style={styles.title}>
      <Text style={styles.titleText}>{title}</Text>
      {isNew && <RedDot style={styles.dot} />}
    </View>
  </Item>
);

/**
 * The height is fixed, so the vertical padding is set to 0 to leave all of it to the content.
 */
const styles = StyleSheet.create({
  row: { ...bs.setHeight(96), paddingVertical: 0 },
  title: bs.rowStartC,
  titleText: { ...bs.setFont(32), color: color.text_normal_black },
  dot: bs.setMarginLeft(8),
  note: { ...bs.setFont(26), ...bs.setMarginRight(8), color: color.lightGray999999 },
  activeNote: { color: color.text_green },
});
