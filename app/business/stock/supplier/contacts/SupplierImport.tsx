/*
 * Joins the reading of the phone's contacts, the store's thunks and the list into one screen.
 * useContacts gives either the contacts or a word for how the reading stands, and useContactImport
 * gets callbacks that load the known suppliers, look a contact up among them and add him. A choice
 * in the list reaches importContact through importSupplier, which packs the sale type into the
 * contact.
 */
import { useCallback } from 'react';
import { useContactImport } from '@/common/component/business/contacts/useContactImport';
import { useContacts } from '@/common/component/business/contacts/useContacts';
import { PageContainer } from '@/common/component/page/PageContainer';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { useAppDispatch } from '@/core/store/hooks';
import { addSupper, getSupplierList, isSupplier } from '../actions/contactImport';
import type { SupplierContactEntry } from '../state';
import { SupplierContactImportList } from './SupplierContactImportList';

/** Makes suppliers of the phone's contacts, one at a time. */
export function SupplierImport({ navigation }: PageProps) {
  const dispatch = useAppDispatch();
  const contacts = useContacts();
  // As long as there is only a word such as 'reading' or 'refused', the thunks below get an empty
  // list.
  const read = typeof contacts === 'object' ? contacts : [];
  // isSending also blocks the side swipe back, so the page isn't swiped away in the middle of an
  // import.
  const { importContact, isSending } = useContactImport<SupplierContactEntry & { saleType: number }>({
    contacts,
    loadKnown: () => dispatch(getSupplierList(read)),
    isKnown: (contact) => dispatch(isSupplier(contact)),
    add: ({ name, phone, saleType }) => dispatch(addSupper(name, phone, saleType, read)),
  });
  const importSupplier = useCallback(
    (contact: SupplierContactEntry, saleType: number) => importContact({ ...contact, saleType }),
    [importContact],
  );
  const goBack = () => navigatorTool.close({ navigation });

  return (
    <PageContainer
      title="导入货主"
      showBottomLine
      leftItem={{ layout: 'back', onPress: goBack }}
      blockSideslipBack={isSending}
    >
      <SupplierContactImportList
        isReading={contacts === 'reading'}
        isRefused={contacts === 'refused'}
        importSupplier={importSupplier}
        goBack={goBack}
      />
    </PageContainer>
  );
}
