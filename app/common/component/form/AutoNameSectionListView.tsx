/*
 * Gives the self-loading section list a ready-made header. Loading, refreshing and the handle in
 * `ref` all stay with `AutoSectionListView`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { AutoSectionListView, type AutoSectionListViewProps, type ListSection } from './AutoSectionListView';

/**
 * True as soon as one character lies in the range: "W" gives false and a size of 36, "A组" gives
 * true and 28. An empty title counts as letters.
 */
const hasIdeograph = (text: string) => /[\u4e00-\u9fa5]/.test(text);

/** Letters stand larger than words. */
function NameHeader({ title = '' }: { title?: string }) {
  return (
    <View style={styles.header}>
      <Text style={[styles.title, bs.setFont(hasIdeograph(title) ? 28 : 36)]}>{title}</Text>
    </View>
  );
}

export const renderNameHeader = ({ section }: { section: ListSection<unknown> }) => (
  <NameHeader title={section.title} />
);

/** A list in sections with a grey header above each. */
export function AutoNameSectionListView<Row>(props: AutoSectionListViewProps<Row>) {
  // The props come after the default header, so a caller's own `renderSectionHeader` replaces it.
  return <AutoSectionListView renderSectionHeader={renderNameHeader} {...props} />;
}

const styles = StyleSheet.create({
  header: {
    ...bs.setHeight(48),
    ...bs.setPaddingHorizontal(32),
    ...bs.setBorderBottomWidth(1.5),
    justifyContent: 'center',
    alignItems: 'flex-start',
    backgroundColor: color.background_page_common,
    borderBottomColor: color.border_common,
  },
  title: { color: color.text_main_title },
});
