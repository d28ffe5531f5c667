/*
 * Feeds the shared contact list with the buyers' side of the store: the contacts, their sections,
 * and the names and phones already in use. The last two become lookup functions for the rows, and
 * a pressed contact goes to `importCreateBuyer` only if its number passes.
 */
import { useCallback, useMemo } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { ContactImportList } from '@/common/component/business/contacts/ContactImportList';
import { check } from '@/core/check';
import { useAppSelector } from '@/core/store/hooks';
import type { BuyerContactEntry } from '../state';

interface BuyerContactImportListProps {
  isReading: boolean;
  isRefused: boolean;
  importCreateBuyer: (contact: BuyerContactEntry) => void;
  goBack: () => void;
}

const isOneOf = (texts: readonly string[]) => {
  // The set is built once for each list of texts, so a row's lookup needn't walk through all the
  // buyers.
  const known = new Set(texts);
  return (text: string) => known.has(text);
};

/** The phone's contacts; those who are no buyers yet can be made ones. */
export function BuyerContactImportList({ importCreateBuyer, ...rest }: BuyerContactImportListProps) {
  const contacts = useAppSelector((state) => state.buyerList.buyerContactData);
  const allSections = useAppSelector((state) => state.buyerList.buyerContactList);
  const names = useAppSelector((state) => state.buyerList.buyerNameList);
  const phones = useAppSelector((state) => state.buyerList.buyerPhoneList);
  const isAdded = useMemo(() => isOneOf(names), [names]);
  const isPhoneTaken = useMemo(() => isOneOf(phones), [phones]);
  const add = useCallback(
    (contact: BuyerContactEntry) => {
      // Stricter than `AddContact`, which takes a contact without its unusable number: here the
      // toast is all that happens.
      if (check.isPhoneNumber(contact.phone)) importCreateBuyer(contact);
      else Toast.show('不支持该号码导入');
    },
    [importCreateBuyer],
  );
  return (
    <ContactImportList
      {...rest}
      who="买家"
      placeholder="请输入买家姓名或电话搜索"
      contacts={contacts}
      allSections={allSections}
      isAdded={isAdded}
      isPhoneTaken={isPhoneTaken}
      add={add}
    />
  );
}
