import { StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';

interface SimilarNames {
  /** The name that is about to be saved. */
  buyerName: string;
  /** Nothing when the names of the others couldn't be had. */
  similarNames?: readonly string[];
  confirmTitle: '新增' | '修改';
  pressConfirm: () => void;
  pressCancel: () => void;
}

/** Asks whether to save a name that somebody could take for another buyer's. Without such a name it is saved at once. */
export function checkSimilarBuyerName({ buyerName, similarNames, ...buttons }: SimilarNames): void {
  if (!similarNames) {
    const { confirmTitle, pressConfirm } = buttons;
    // Cancelling leads back to the form, for another try.
    Modal.showConfirmModal({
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
  Modal.showConfirmModal({
    ...buttons,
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
