import { useCallback, useEffect } from 'react';
import { useContacts } from '@/common/component/business/contacts/useContacts';
import { useSending } from '@/common/component/loading.screen/useSending';
import { PageContainer } from '@/common/component/page/PageContainer';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { useAppDispatch } from '@/core/store/hooks';
import { BuyerCategoryAction } from '../actions/BuyerCategoryAction';
import type { BuyerContactEntry } from '../state';
import { BuyerContactImportList } from './BuyerContactImportList';

/** Makes buyers of the phone's contacts, one at a time. */
export function BuyerImport({ navigation }: PageProps) {
  const dispatch = useAppDispatch();
  const { send, isSending } = useSending();
  const contacts = useContacts();

  useEffect(() => {
    if (typeof contacts === 'object') void dispatch(BuyerCategoryAction.getBuyerData(contacts));
  }, [contacts, dispatch]);

  const importCreateBuyer = useCallback(
    ({ name, phone }: BuyerContactEntry) => {
      if (typeof contacts !== 'object') return;
      void send(() => dispatch(BuyerCategoryAction.importCreateBuyer(name, phone, contacts)));
    },
    [contacts, dispatch, send],
  );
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
        importCreateBuyer={importCreateBuyer}
        goBack={goBack}
      />
    </PageContainer>
  );
}
