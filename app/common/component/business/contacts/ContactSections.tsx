/*
 * Draws contacts of any type in a sectioned list. The caller decides what a row looks like, and
 * `emptyView` stands in when there are no sections. A button in a row takes its tap while the
 * keyboard is open, and dragging the list closes the keyboard.
 */
import { type ReactElement, useCallback } from 'react';
import { SectionList, StyleSheet } from 'react-native';
import { renderNameHeader } from '@/common/component/form/AutoNameSectionListView';
import { useListRows } from '@/common/component/listView/ListRow';
import { listWindow } from '@/common/component/listView/listWindow';
import { color } from '@/common/style/color';

interface ContactSectionsProps<Contact> {
  sections: readonly { title: string; data: readonly Contact[] }[];
  renderContact: (contact: Contact) => ReactElement;
  emptyView: ReactElement;
}

/** Contacts under the first letters of their names. */
export function ContactSections<Contact>({
  sections,
  renderContact,
  emptyView,
}: ContactSectionsProps<Contact>) {
  // Unwraps the list's item. It stays the same function as long as `renderContact` does.
  const draw = useCallback(({ item }: { item: Contact }) => renderContact(item), [renderContact]);
  return (
    <SectionList
      {...listWindow}
      sections={sections}
      renderItem={useListRows<Contact>(draw, undefined, undefined)}
      renderSectionHeader={renderNameHeader}
      keyExtractor={(_contact, index) => String(index)}
      ListEmptyComponent={emptyView}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

/**
 * `flexGrow` stretches short content to the height of the list, so that the empty view has the
 * whole area.
 */
const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.background_white_common },
  content: { flexGrow: 1 },
});
