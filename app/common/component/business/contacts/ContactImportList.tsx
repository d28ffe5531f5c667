/*
 * Shows contacts under headings, narrows them by a search text and offers a button for each one
 * that isn't added yet. It reads and stores no contacts itself: the caller passes the entries
 * twice, flat and in sections, along with the checks and the `add` callback. A search goes through
 * the flat list and groups its hits again, while an empty search shows the ready sections. When
 * access is refused, a hint about the system settings takes the place of the search field.
 */
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { EmptyDataView } from '@/base/common/components/VRNSearch/EmptyDataView';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BottomButton, NormalButton } from '@/common/component/button/VRNButton';
import { BottomBar } from '@/common/component/page/BottomBar';
import { FetchingView } from '@/common/component/page/FetchingView';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import math from '@/core/math';
import { strSplit } from '@/core/orderDisplay';
import { getAppName } from '@/platform/brand';
import { isiOS } from '@/platform/flags';
import { ContactRow } from './ContactRow';
import { ContactSections } from './ContactSections';
import type { ContactEntry } from './contactEntries';

interface ContactImportListProps {
  /** What the contacts become. */
  who: '买家' | '货主';
  /** Of the search. */
  placeholder: string;
  /** Each letter narrows the list; else the search key does. */
  findsWhileTyping?: boolean;
  contacts: readonly ContactEntry[];
  /** The same under the first letters of their names. */
  allSections: readonly { title: string; data: readonly ContactEntry[] }[];
  isReading: boolean;
  isRefused: boolean;
  /**
   * Asked with the full name, not the shortened one on the row. The number plays no part, so
   * contacts of the same name get the same answer.
   */
  isAdded: (name: string) => boolean;
  isPhoneTaken: (phone: string) => boolean;
  add: (contact: ContactEntry) => void;
  goBack: () => void;
}

/**
 * In characters: a name of 9 is drawn whole, and one of 10 goes through `strSplit` with 8.
 */
const LONGEST_NAME = 9;

const getWayToSettings = (who: string) =>
  isiOS
    ? `请在设置-隐私-通讯录列表中允许${getAppName()}访问通讯录权限，以正常使用通讯录导入${who}。`
    : `请在设置-应用-${getAppName()}-权限中开启通讯录权限，以正常使用通讯录导入${who}。`;

/** The phone's contacts; those whom the stall doesn't know yet can be added. */
export function ContactImportList({
  who,
  placeholder,
  findsWhileTyping = false,
  contacts,
  allSections,
  isReading,
  isRefused,
  isAdded,
  isPhoneTaken,
  add,
  goBack,
}: ContactImportListProps) {
  const [searched, setSearched] = useState('');
  // Whitespace goes everywhere, not only at the ends: '13 8' searches for '138'. Nothing but
  // blanks becomes '', which brings the full list back.
  const search = (text: string) => setSearched(text.replace(/\s/g, ''));
  const sections = useMemo(() => {
    if (searched === '') return allSections;
    // One unbroken piece of the name or of the number is enough. Letters have to match in case.
    const found = contacts.filter(({ name, phone }) => name.includes(searched) || phone.includes(searched));
    return math.transformDataToArray(found, 'name');
  }, [allSections, contacts, searched]);

  // Its identity changes only with the caller's three callbacks, so callbacks that stay the same
  // between renders keep the row renderer the same too.
  const renderContact = useCallback(
    (contact: ContactEntry) => {
      const { name, phone } = contact;
      // A taken number only makes the button faint. It can still be pressed, so that the tap can
      // tell why nobody is added.
      const isTaken = isPhoneTaken(phone);
      return (
        <ContactRow
          // Its place in the list is kept for whoever a search finds next, and the finger on 添加 means this one.
          key={`${name} ${phone}`}
          name={name.length > LONGEST_NAME ? strSplit(name, LONGEST_NAME - 1) : name}
          phone={phone}
        >
          {isAdded(name) ? (
            <Text style={styles.added}>已添加</Text>
          ) : (
            <NormalButton
              title="添加"
              theme="green"
              style={[styles.add, isTaken && styles.faint]}
              onPress={() => (isTaken ? Toast.show('该号码已存在') : add(contact))}
            />
          )}
        </ContactRow>
      );
    },
    [isAdded, isPhoneTaken, add],
  );

  // An empty list shows `FetchingView` as long as the contacts are being read. After that it shows
  // the empty view of type 0 without a search, and of type 1 when the search found nobody.
  return (
    <>
      {isRefused ? (
        <Text style={styles.notice}>{getWayToSettings(who)}</Text>
      ) : (
        <SearchHeader
          placeholderText={placeholder}
          changeText={findsWhileTyping ? search : undefined}
          onValueChange={search}
        />
      )}
      <ContactSections
        sections={sections}
        renderContact={renderContact}
        emptyView={isReading ? <FetchingView /> : <EmptyDataView emptyType={searched === '' ? 0 : 1} />}
      />
      <BottomBar>
        <BottomButton title="完成" viewStyle={styles.done} onPress={goBack} />
      </BottomBar>
    </>
  );
}

const styles = StyleSheet.create({
  notice: {
    ...bs.setFont(28),
    ...bs.setPaddingHorizontal(48),
    ...bs.setPaddingVertical(32),
    textAlign: 'center',
    color: color.text_subtitle,
  },
  added: { ...bs.setFont(28), ...bs.setWidth(128), textAlign: 'center', color: color.text_disable },
  add: { ...bs.setWidth(128), ...bs.setHeight(60), ...bs.setBorderRadius(8) },
  faint: { opacity: 0.4 },
  done: { flex: 1 },
});
