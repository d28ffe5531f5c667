/*
 * Joins three parts of the import: `useContacts` reads the phone, `useContactImport` runs the
 * import of a contact, and the list below draws what the store holds. The buyers already known are
 * loaded through `getBuyerData`, which gets the contacts as well.
 */
import { useContactImport } from '@/common/component/business/contacts/useContactImport';
import { useContacts } from '@/common/component/business/contacts/useContacts';
import { PageContainer } from '@/common/component/page/PageContainer';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { useAppDispatch } from '@/core/store/hooks';
import { BuyerCategoryAction } from '../actions/BuyerCategoryAction';
import { isBuyer } from '../actions/contactImport';
import type { BuyerContactEntry } from '../state';
import { BuyerContactImportList } from './BuyerContactImportList';

/** Makes buyers of the phone's contacts, one at a time. */
export function BuyerImport({ navigation }: PageProps) {
  const dispatch = useAppDispatch();
  const contacts = useContacts();
  // While the contacts are being read, or after a refusal, `contacts` is a string; the actions get
  // an empty array instead.
  const read = typeof contacts === 'object' ? contacts : [];
  const { importContact, isSending } = useContactImport<BuyerContactEntry>({
    contacts,
    loadKnown: () => dispatch(BuyerCategoryAction.getBuyerData(read)),
    isKnown: (contact) => dispatch(isBuyer(contact)),
    // `isFocused` is handed over uncalled, so it tells whether the page is in front at the time it
    // is asked.
    add: ({ name, phone }) =>
      dispatch(BuyerCategoryAction.importCreateBuyer(name, phone, read, navigation.isFocused)),
  });
  const goBack = () => navigatorTool.close({ navigation });

  return (
    <PageContainer
      title="导入买家"
      showBottomLine
      leftItem={{ layout: 'back', onPress: goBack }}
      blockSideslipBack={isSending}
    >
      <BuyerContactImportList
        isReading={contacts === 'reading'}
        isRefused={contacts === 'refused'}
        importCreateBuyer={importContact}
        goBack={goBack}
      />
    </PageContainer>
  );
}
