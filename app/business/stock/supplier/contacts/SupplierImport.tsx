import { useCallback, useEffect } from 'react';
import { useContacts } from '@/common/component/business/contacts/useContacts';
import { useSending } from '@/common/component/loading.screen/useSending';
import { PageContainer } from '@/common/component/page/PageContainer';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { useAppDispatch } from '@/core/store/hooks';
import { addSupper, getSupplierList } from '../actions/contactImport';
import type { SupplierContactEntry } from '../state';
import { SupplierContactImportList } from './SupplierContactImportList';

/** Makes suppliers of the phone's contacts, one at a time. */
export function SupplierImport({ navigation }: PageProps) {
  const dispatch = useAppDispatch();
  const { send, isSending } = useSending();
  const contacts = useContacts();

  useEffect(() => {
    if (typeof contacts === 'object') void dispatch(getSupplierList(contacts));
  }, [contacts, dispatch]);

  const importSupplier = useCallback(
    ({ name, phone }: SupplierContactEntry, saleType: number) => {
      if (typeof contacts !== 'object') return;
      void send(() => dispatch(addSupper(name, phone, saleType, contacts)));
    },
    [contacts, dispatch, send],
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
