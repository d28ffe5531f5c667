/*
 * Shows the phone's contacts in sections by name and passes the chosen one to `takeContact`, which
 * makes a buyer or a supplier of it for the page described in the route's params. The same rows
 * serve the list and the search, and each reports the page it stands on, so that leaving can close
 * that one as well. The `hasLeft` ref joins the steps: it is set on leaving, and both later
 * presses and late answers check it.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { EmptyDataView } from '@/base/common/components/VRNSearch/EmptyDataView';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { ContactRow } from '@/common/component/business/contacts/ContactRow';
import { ContactSections } from '@/common/component/business/contacts/ContactSections';
import { createContactEntry, getJoinedName } from '@/common/component/business/contacts/contactEntries';
import { useContacts } from '@/common/component/business/contacts/useContacts';
import { renderNameHeader } from '@/common/component/form/AutoNameSectionListView';
import { useSending } from '@/common/component/loading.screen/useSending';
import { FetchingView } from '@/common/component/page/FetchingView';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useHasLeft } from '@/common/component/page/useHasLeft';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { check } from '@/core/check';
import { hasSpecialSign } from '@/core/hasSpecialSign';
import math from '@/core/math';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch } from '@/core/store/hooks';
import { type ClosedWithContact, type ContactAskingPage, takeContact } from './takeContact';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    AddContact: ContactAskingPage;
  }
}

type NamedContact = { buyerName: string; phone: string };

/**
 * A name of 12 characters is shown, and sent, as its first 9.
 */
const LONGEST_NAME = 9;
/** Whole characters: half of a rare one would be a broken name. */
const cutName = (name: string) => Array.from(name).slice(0, LONGEST_NAME).join('');

/**
 * Plain strings that nothing ties to `NamedContact`: renaming a field there means changing it here
 * too.
 */
const searchKeys = ['buyerName', 'phone'];

interface ContactChoiceProps {
  contact: NamedContact;
  /** Gets the page on which the row stands, too: the list or the search. */
  choose: (contact: NamedContact, pressed: PageNavigation) => void;
}

function ContactChoice({ contact, choose }: ContactChoiceProps) {
  // Taken from the hook rather than from `AddContact`, because the hook gives the navigation of
  // the screen on which this row is drawn.
  const navigation = useNavigation<PageNavigation>();
  return (
    <DimPressArea accessibilityRole="button" onPress={() => choose(contact, navigation)}>
      <ContactRow name={cutName(contact.buyerName)} phone={contact.phone}>
        <Text style={styles.choose}>选择</Text>
      </ContactRow>
    </DimPressArea>
  );
}

/** Takes a buyer or a supplier from the phone's contacts for the page that asks for one. */
export function AddContact({ navigation, route }: ScreenProps<'AddContact'>) {
  const { params } = route;
  const dispatch = useAppDispatch();
  const hasLeft = useHasLeft();
  const { send, isSending } = useSending();
  const contacts = useContacts();

  const sections = useMemo(() => {
    // Until the contacts have been read this is a string such as 'reading', which gives no
    // sections.
    if (typeof contacts !== 'object') return [];
    // A contact without a name is left out, since it would have nothing to be listed under or
    // saved as.
    const named = contacts.filter((contact) => getJoinedName(contact) !== '').map(createContactEntry);
    const entries = named.map(({ name, phone }): NamedContact => ({ buyerName: name, phone }));
    return math.transformDataToArray(entries, 'buyerName');
  }, [contacts]);

  const choose = useCallback(
    ({ buyerName, phone }: NamedContact, pressed: PageNavigation) => {
      // Once the screen is being left, another press must not send a second contact.
      if (hasLeft.current) return;
      // The full name is tested, not the cut one: a bracket as the twelfth character refuses the
      // contact although `cutName` would have dropped it.
      if (hasSpecialSign(buyerName) || /[（）]/.test(buyerName)) {
        Toast.show('导入名称中不能有特殊字符');
        return;
      }
      const leave = (lowest: ClosedWithContact) => {
        // Set before anything closes, so that whatever asks during the closing already finds the
        // screen left.
        hasLeft.current = true;
        navigatorTool.closeThrough({ navigation, route }, lowest);
        // The contact may have been found on the search page above.
        navigatorTool.close({ navigation: pressed });
      };
      // An unusable number doesn't stop the choice; the contact goes on with an empty phone.
      const usablePhone = check.isPhoneNumber(phone) ? phone : '';
      // `hasLeft` goes along as a function, so that it is read when the answer comes and not at
      // the press. `isSending` blocks the back swipe in the meantime.
      void send(() =>
        dispatch(takeContact(cutName(buyerName), usablePhone, params, leave, () => hasLeft.current)),
      );
    },
    [dispatch, navigation, route, params, send],
  );
  const renderContact = useCallback(
    (contact: NamedContact) => <ContactChoice contact={contact} choose={choose} />,
    [choose],
  );

  return (
    <PageContainer
      title="手机联系人"
      showBottomLine
      leftItem={{ layout: 'back' }}
      blockSideslipBack={isSending}
    >
      <SearchHeader
        placeholderText="请输入姓名或电话搜索"
        navigation={navigation}
        onValueChange={() => undefined}
        options={{
          data: sections,
          isSectionData: true,
          isSectionShow: true,
          searchKeys,
          renderItem: ({ item }: { item: NamedContact }) => renderContact(item),
          renderSectionHeader: renderNameHeader,
        }}
      />
      <ContactSections
        sections={sections}
        renderContact={renderContact}
        emptyView={contacts === 'reading' ? <FetchingView /> : <EmptyDataView />}
      />
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  choose: { ...bs.setFont(30), color: color.text_green },
});
