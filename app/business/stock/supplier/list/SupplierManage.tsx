import { useState } from 'react';
import { useContactsRequest } from '@/common/component/business/contacts/useContactsRequest';
import { ShowDisabledTitle } from '@/common/component/managetitle/ShowDisabledTitle';
import { PageContainer } from '@/common/component/page/PageContainer';
import { color } from '@/common/style/color';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { SupplierManageBody } from './SupplierManageBody';

const Title = () => <ShowDisabledTitle type="SUPPLIER" />;

/** The stall's suppliers. */
export function SupplierManage({ navigation }: PageProps) {
  const [canAdd] = useState(() => checkPermission(Permission.PERMISSION_SUPPLIER_ADD));
  const requestContacts = useContactsRequest(navigation, { titleName: '导入货主' });
  const importContacts = () =>
    requestContacts(() => navigatorTool.setProps({ navigation }).push('SupplierImport'));
  return (
    <PageContainer
      title={Title}
      ItemsColor={color.text_green}
      showBottomLine
      leftItem={{ layout: 'back' }}
      rightItem={canAdd ? { title: '导入通讯录', onPress: importContacts } : null}
    >
      <SupplierManageBody navigation={navigation} importContacts={importContacts} />
    </PageContainer>
  );
}
