import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { DividerLine } from '@/common/component/display/DividerLine';
import { FoundList } from '@/common/component/listView/FoundList';
import { SwipeItem } from '@/common/component/listView/SwipeItem';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { SupplierModel } from '@/core/api/supplierApi';
import type { ApiFailure } from '@/core/http/ApiResult';
import { num } from '@/core/num';
import { isStallSaleMethodMixed } from '@/core/saleType';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { SaleMethodTabs, type TabKey } from '../SaleMethodTabs';
import { findSuppliers, sumUnpaid } from './foundSuppliers';
import { SupplierRow } from './SupplierRow';

interface SupplierManageListProps {
  selected: number;
  select: (saleType: TabKey) => void;
  /** Missing until they have come. */
  suppliers?: readonly SupplierModel[];
  isLoading: boolean;
  refusal?: ApiFailure;
  reload: () => void;
  open: (supplier: SupplierModel) => void;
  deleteSupplier: (personId: number) => void;
}

const none: readonly SupplierModel[] = [];
const rowKey = ({ personId }: SupplierModel) => String(personId);
const Separator = () => <DividerLine />;

/** The suppliers whom a search has found, and what they are owed together. */
export function SupplierManageList({
  selected,
  select,
  suppliers = none,
  isLoading,
  refusal,
  reload,
  open,
  deleteSupplier,
}: SupplierManageListProps) {
  const [condition, setCondition] = useState('');
  const [canDelete] = useState(() => checkPermission(Permission.PERMISSION_SUPPLIER_DELETE));
  const hasTabs = isStallSaleMethodMixed();
  const found = useMemo(() => findSuppliers(suppliers, condition), [suppliers, condition]);
  const unpaid = useMemo(() => sumUnpaid(found), [found]);

  const renderItem = useCallback(
    ({ item }: { item: SupplierModel }) => {
      const row = <SupplierRow supplier={item} onPress={open} />;
      return canDelete ? <SwipeItem deleteItem={() => deleteSupplier(item.personId)}>{row}</SwipeItem> : row;
    },
    [canDelete, open, deleteSupplier],
  );
  return (
    <>
      <View style={[styles.bar, hasTabs && styles.tabbed]}>
        {hasTabs && <SaleMethodTabs selected={selected} onChange={({ key }) => select(key)} />}
        <SearchHeader
          placeholderText="请输入货主姓名或电话"
          limitWidth={hasTabs ? 465 : undefined}
          showBottomBorder={false}
          style={hasTabs && styles.search}
          changeText={setCondition}
          onValueChange={setCondition}
        />
      </View>
      {found.length > 0 && (
        <View style={styles.totals}>
          <Text style={styles.total}>
            总未付：<Text style={styles.unpaid}>{num.removeZero(unpaid)}</Text>元
          </Text>
          <Text style={styles.total}>共{found.length}个货主</Text>
        </View>
      )}
      <FoundList
        key={`${selected} ${condition}`}
        data={found}
        {...{ condition, isLoading, refusal, reload }}
        renderItem={renderItem}
        keyExtractor={rowKey}
        ItemSeparatorComponent={Separator}
      />
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...bs.rowStartC,
    ...bs.setBorderBottomWidth(1.5),
    borderColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  tabbed: bs.setPaddingLeft(32),
  // The hint just fits, and the box ends with the rows.
  search: { ...bs.setPaddingLeft(16), ...bs.setPaddingRight(19) },
  totals: { ...bs.rowSbC, ...bs.setHeight(72), ...bs.setPaddingHorizontal(32) },
  total: { ...bs.setFont(28), color: color.text_subtitle },
  unpaid: { fontWeight: '500', color: color.text_importantAmount },
});
