import { StyleSheet, Text, View } from 'react-native';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { askOnPage } from '@/core/navigation/askOnPage';

interface SimilarNames {
  /** The name that is about to be saved. */
  buyerName: string;
  /** Nothing when the names of the others couldn't be had. */
  similarNames?: readonly string[];
  /** Whether the form is on show. */
  isOnShow: () => boolean;
  confirmTitle: '新增' | '修改';
  pressConfirm: () => void;
  pressCancel: () => void;
}

/** Asks whether to save a name that somebody could take for another buyer's. Without such a name it is saved at once. */
export function checkSimilarBuyerName({ buyerName, similarNames, isOnShow, ...buttons }: SimilarNames): void {
  const undone = `买家“${buyerName}”还没有保存`;
  if (!similarNames) {
    const { confirmTitle, pressConfirm } = buttons;
    // Cancelling leads back to the form, for another try.
    askOnPage({
      isOnShow,
      undone,
      message: `未能核对是否已有相似买家，仍要${confirmTitle}吗？`,
      confirmTitle,
      pressConfirm,
    });
    return;
  }
  if (similarNames.length === 0) {
    buttons.pressConfirm();
    return;
  }
  // An empty cell keeps the last name in its column.
  const cells = similarNames.length % 2 === 0 ? similarNames : [...similarNames, ''];
  askOnPage({
    ...buttons,
    isOnShow,
    undone,
    scrollsItself: true,
    message: (
      <View style={styles.message}>
        <Text style={styles.name}>买家姓名：{buyerName}</Text>
        <Text style={styles.hint}>系统存在相似买家，请注意是否重复</Text>
        <AutoLoadFlatList
          data={cells}
          numColumns={2}
          keyExtractor={(_name, index) => String(index)}
          renderItem={({ item }) => (
            <View style={styles.cell}>
              <Text numberOfLines={2} style={styles.similarName}>
                {item}
              </Text>
            </View>
          )}
          style={styles.box}
        />
      </View>
    ),
  });
}

const styles = StyleSheet.create({
  message: {
    ...bs.setMaxHeight(880),
    flexShrink: 1,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
  },
  name: { ...f.h3, fontWeight: 'bold', color: color.text_main_color },
  hint: { ...f.h2, ...bs.setMarginTop(8), ...bs.setMarginBottom(24), color: color.text_placeholder },
  box: {
    ...bs.setMaxHeight(600),
    flexGrow: 0,
    flexShrink: 1,
    ...bs.setBorderTopWidth(1.5),
    borderTopColor: color.border_common,
  },
  cell: { flex: 1, ...bs.setPaddingVertical(16), ...bs.setPaddingRight(16) },
  similarName: { ...f.h3, color: color.text_main_color },
});
