/*
 * Shows the stock-ins of own goods as a paged list that can be narrowed by supplier name and date
 * range. The search header and the date picker each write to their own state, and both states go
 * into the request and into the list's `key`. A changed filter therefore mounts a new list instead
 * of adding rows to the old one. A tapped row opens 'ZYStockDetail' with that row's uuid.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { DateRangeSelect } from '@/common/component/business/dateRange/DateRangeSelect';
import { DividerLine } from '@/common/component/display/DividerLine';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { AutoListView } from '@/common/component/listView/AutoListView';
import type { Refuse } from '@/common/component/listView/PagedRows';
import { PageContainer } from '@/common/component/page/PageContainer';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { STALL_SALE_MANAGE_TYPE, STALL_SALE_METHOD } from '@/core/enums';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { getBusinessToday } from '@/core/timeFormat';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { requestStorageListData, type StorageRecordRow } from '../requests';
import { ReceiptRow } from './ReceiptRow';

/** How the own goods without a batch have come in. */
export function StorageRecord({ navigation }: PageProps) {
  // Read once, when the screen mounts, so that all rows agree; a permission that changes while the
  // screen is open has no effect here until it is mounted again.
  const [showsCost] = useState(() => checkPermission(Permission.PERMISSION_PROCUREMENT_COSTS));
  const [supplierName, setSupplierName] = useState('');
  // A bound that isn't set is absent, not 0, so the request carries no key for it. A choice of
  // start 1000 and end 0 becomes { startTime: 1000 }, and 0 and 0 become {}.
  const [range, setRange] = useState<{ startTime?: number; endTime?: number }>({});

  const fetchStorageListData = async (pageNo: number, refuse: Refuse, pageSize: number) => {
    // An empty search leaves `supplierName` out instead of sending ''. The last two parameters are
    // fixed, and they hold this list to own goods without a batch.
    const reply = await requestStorageListData({
      ...range,
      ...(supplierName === '' ? undefined : { supplierName }),
      pageNo,
      pageSize,
      managerType: STALL_SALE_MANAGE_TYPE.sale_goods,
      saleType: STALL_SALE_METHOD.self_support,
    });
    if (reply.code === 200) return reply.data?.pageList;
    // The empty array alone would look like a page without rows, so the refusal has to be reported
    // first.
    refuse(reply);
    return [];
  };
  /** A range that was cleared is told as 0 and 0. */
  const chooseRange = (start: number, end: number) =>
    setRange({
      ...(start > 0 ? { startTime: start } : undefined),
      ...(end > 0 ? { endTime: end } : undefined),
    });

  // The list's `key` joins all filters: 'A' from 1000 without an end gives 'A 1000 undefined'. A
  // new filter has to be added there as well as to the request, or the rows of the former query
  // stay.
  return (
    <PageContainer title="入库记录" showBottomLine leftItem={{ layout: 'back' }}>
      <SearchHeader placeholderText="搜索货主" onValueChange={setSupplierName} />
      <DateRangeSelect
        placeholder="选择时间范围"
        cleanTime
        maxDate={() => getBusinessToday().getTime()}
        icon={img.dateNewPng}
        iconStyle={styles.rangeIcon}
        eventName="storageRecord"
        style={styles.range}
        onSelectDate={chooseRange}
      />
      <AutoListView<StorageRecordRow>
        key={`${supplierName} ${range.startTime} ${range.endTime}`}
        netWork={fetchStorageListData}
        keyExtractor={({ uuid }) => uuid}
        separator={DividerLine}
        emptyView={<EmptyPage desc="暂无可售卖库存，点击下方按钮新增吧" />}
        renderItem={(receipt) => (
          <ReceiptRow
            receipt={receipt}
            searched={supplierName}
            showsCost={showsCost}
            onPress={() =>
              navigatorTool.setProps({ navigation }).push('ZYStockDetail', { uuid: receipt.uuid })
            }
          />
        )}
      />
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  rangeIcon: bs.setSquareImageStyle(32),
  range: {
    ...bs.setHeight(88),
    ...bs.setPaddingHorizontal(32),
    ...bs.setBorderBottomWidth(1.5),
    borderColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
});
