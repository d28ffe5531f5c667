/*
 * Feeds the shared contact list with the phone's contacts and the known suppliers' names and
 * phones from the store, and turns a press on a contact into an import. The names and phones
 * become sets, through which the list asks whether a contact is there already. An import first
 * settles the sale type, by a popup in a mixed stall and by the stall's own method otherwise, then
 * checks the name and hands a trimmed contact to importSupplier.
 */
import { useCallback, useMemo } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { showSaleMethodPopup } from '@/business/stock/showSaleMethodPopup';
import { ContactImportList } from '@/common/component/business/contacts/ContactImportList';
import { check } from '@/core/check';
import { STALL_SALE_METHOD } from '@/core/enums';
import { getStallSaleMethod, isStallSaleMethodMixed } from '@/core/saleType';
import { useAppSelector } from '@/core/store/hooks';
import type { SupplierContactEntry } from '../state';

interface SupplierContactImportListProps {
  isReading: boolean;
  isRefused: boolean;
  importSupplier: (contact: SupplierContactEntry, saleType: number) => void;
  goBack: () => void;
}

const LONGEST_NAME = 9;
/** Whole characters: half of a rare one would be a broken name. */
const cutName = (name: string) => Array.from(name).slice(0, LONGEST_NAME).join('');

/** The phone's contacts; those who are no suppliers yet can be made ones. */
export function SupplierContactImportList({ importSupplier, ...rest }: SupplierContactImportListProps) {
  const known = useAppSelector((state) => state.supplierManage.supplierListPage);
  const { supplierContactData, supplierContactList, supplierNameList, supplierPhoneList } = known;
  const names = useMemo(() => new Set(supplierNameList), [supplierNameList]);
  const phones = useMemo(() => new Set(supplierPhoneList), [supplierPhoneList]);
  // The name is cut before the lookup because importing cuts it too: a contact of eleven
  // characters is kept under his first nine and would not be found by the full name.
  const isAdded = useCallback((name: string) => names.has(cutName(name)), [names]);
  const isPhoneTaken = useCallback((phone: string) => phones.has(phone), [phones]);

  const add = useCallback(
    ({ name, phone }: SupplierContactEntry) => {
      const importAs = (saleType: number) => {
        // The check sees the full name, so a sign after the ninth character refuses the contact as
        // well.
        if (check.nameRegIncluderSpeacialChat(name)) Toast.show('导入名称中不能有特殊字符');
        else {
          // A number that doesn't pass as a phone is sent as an empty one, so the contact can
          // still be added by name.
          importSupplier({ name: cutName(name), phone: check.isPhoneNumber(phone) ? phone : '' }, saleType);
        }
      };
      if (isStallSaleMethodMixed()) showSaleMethodPopup({ title: '选择货主类型', onPress: importAs });
      else importAs(getStallSaleMethod() ?? STALL_SALE_METHOD.consignment_sale);
    },
    [importSupplier],
  );
  return (
    <ContactImportList
      {...rest}
      who="货主"
      placeholder="请输入货主姓名或电话"
      findsWhileTyping
      contacts={supplierContactData}
      allSections={supplierContactList}
      isAdded={isAdded}
      isPhoneTaken={isPhoneTaken}
      add={add}
    />
  );
}
