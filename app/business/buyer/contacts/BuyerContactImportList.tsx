import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { EmptyDataView } from '../../../base/common/components/VRNSearch/EmptyDataView';
import { SearchHeader } from '../../../base/common/components/VRNSearch/SearchHeader';
import { Toast } from '../../../base/common/components/VRNToast/Toast';
import { ContactRow } from '../../../common/component/business/contacts/ContactRow';
import { ContactSections } from '../../../common/component/business/contacts/ContactSections';
import { BottomButton, NormalButton } from '../../../common/component/button/VRNButton';
import { BottomBar } from '../../../common/component/page/BottomBar';
import { FetchingView } from '../../../common/component/page/FetchingView';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import { check } from '../../../core/check';
import math from '../../../core/math';
import { strSplit } from '../../../core/orderDisplay';
import { useAppSelector } from '../../../core/store/hooks';
import { getAppName } from '../../../platform/brand';
import { isiOS } from '../../../platform/flags';
import type { BuyerContactEntry } from '../state';

interface BuyerContactImportListProps {
  isReading: boolean;
  isRefused: boolean;
  importCreateBuyer: (contact: BuyerContactEntry) => void;
  goBack: () => void;
}

const LONGEST_NAME = 9;

const getWayToSettings = () =>
  isiOS
    ? `请在设置-隐私-通讯录列表中允许${getAppName()}访问通讯录权限，以正常使用通讯录导入买家。`
    : `请在设置-应用-${getAppName()}-权限中开启通讯录权限，以正常使用通讯录导入买家。`;

/** The phone's contacts; those who are no buyers yet can be made ones. */
export function BuyerContactImportList({
  isReading,
  isRefused,
  importCreateBuyer,
  goBack,
}: BuyerContactImportListProps) {
  const contacts = useAppSelector((state) => state.buyerList.buyerContactData);
  const allSections = useAppSelector((state) => state.buyerList.buyerContactList);
  const names = useAppSelector((state) => state.buyerList.buyerNameList);
  const phones = useAppSelector((state) => state.buyerList.buyerPhoneList);
  const known = useMemo(() => ({ names: new Set(names), phones: new Set(phones) }), [names, phones]);

  const [searched, setSearched] = useState('');
  const sections = useMemo(() => {
    if (searched === '') return allSections;
    const found = contacts.filter(({ name, phone }) => name.includes(searched) || phone.includes(searched));
    return math.transformDataToArray(found, 'name');
  }, [allSections, contacts, searched]);

  const renderContact = useCallback(
    (contact: BuyerContactEntry) => {
      const { name, phone } = contact;
      const isPhoneTaken = known.phones.has(phone);
      const press = () => {
        if (isPhoneTaken) Toast.show('该号码已存在');
        else if (check.isPhoneNumber(phone)) importCreateBuyer(contact);
        else Toast.show('不支持该号码导入');
      };
      return (
        <ContactRow name={name.length > LONGEST_NAME ? strSplit(name, LONGEST_NAME - 1) : name} phone={phone}>
          {known.names.has(name) ? (
            <Text style={styles.added}>已添加</Text>
          ) : (
            <NormalButton
              title="添加"
              theme="green"
              style={[styles.add, isPhoneTaken && styles.faint]}
              onPress={press}
            />
          )}
        </ContactRow>
      );
    },
    [known, importCreateBuyer],
  );

  return (
    <>
      {isRefused ? (
        <Text style={styles.notice}>{getWayToSettings()}</Text>
      ) : (
        <SearchHeader
          placeholderText="请输入买家姓名或电话搜索"
          onValueChange={(text) => setSearched(text.replace(/\s/g, ''))}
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
