import { useCallback, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { SupplierRef } from '@/business/stock/models';
import { changeShipperNameWithLastProducts } from '@/business/stock/stockIn/changeShipperName';
import { NewContactMenu } from '@/common/component/business/contacts/NewContactMenu';
import { useContactsRequest } from '@/common/component/business/contacts/useContactsRequest';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { useLoadSign } from '@/common/component/loading.screen/useLoadSign';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { useLeave } from '@/common/component/page/useLeave';
import { apiService } from '@/core/api/apiService';
import { STALL_SALE_MANAGE_TYPE, STALL_SALE_METHOD } from '@/core/enums';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch } from '@/core/store/hooks';
import { useLoad } from '@/core/useLoad';
import { useSteady } from '@/core/useSteady';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { useFillSwitches } from './fillSwitches';
import { PickerHeader } from './PickerHeader';
import { type PickerRow, readPickerRows } from './pickerRows';
import { SupplierPickerRow } from './SupplierPickerRow';

const { mixed, consignment_sale } = STALL_SALE_METHOD;

const rowKey = ({ id }: PickerRow) => String(id);

/** Finds, adds or changes the supplier for goods that come in. */
export function AddBatchShipper({ navigation, route: { params } }: ScreenProps<'addBatchShipper'>) {
  const isForBatch = params.managerType === STALL_SALE_MANAGE_TYPE.sale_batch;
  const editBatchMode = params.managerType === STALL_SALE_MANAGE_TYPE.sale_batch && params.editBatchMode;
  const isForPutStock = 'onChosen' in params;
  const hasTabs = params.stallSaleMethod === mixed;

  const dispatch = useAppDispatch();
  const { hasLeft, leave } = useLeave(navigation);
  const [selected, setSelected] = useState(hasTabs ? consignment_sale : params.stallSaleMethod);
  const [condition, setCondition] = useState('');
  const [canAdd] = useState(() => checkPermission(Permission.PERMISSION_SUPPLIER_ADD));
  const [canEdit] = useState(() => checkPermission(Permission.PERMISSION_SUPPLIER_EDIT));
  const fill = useFillSwitches(isForBatch);

  const loaded = useLoad(
    () => apiService.getSupplierListDropDown({ saleType: selected, enable: true }),
    [selected],
  );
  const { data, isLoading, refusal, load } = useLoadSign(navigation, loaded);
  const { rows, chips } = useMemo(
    () => readPickerRows(data, data !== undefined && !isForBatch),
    [data, isForBatch],
  );
  const shown = useMemo(() => rows.filter(({ name }) => name.includes(condition)), [rows, condition]);

  const tool = () => navigatorTool.setProps({ navigation });
  const choose = (supplier: SupplierRef) => {
    // A tap while the page slides out must not choose again, nor close the page below.
    if (hasLeft.current) return;
    if ('onChosen' in params) {
      params.onChosen(supplier);
      leave();
    } else if ('onGoodsChosen' in params) {
      tool().push('GoodsSelect', {
        transitionType: 'forVertical',
        navMode: true,
        tag: 'SaleGoodAdd',
        stallSaleMethod: selected,
        supplier,
        enableFillLastProducts: fill.products,
        onChosen: params.onGoodsChosen,
      });
    } else {
      fill.keepBoth();
      void dispatch(
        changeShipperNameWithLastProducts({
          value: supplier.name,
          id: supplier.personId,
          enableFillLastProducts: fill.products,
          enableFillLastStocks: fill.stocks,
          stallSaleMethod: selected,
          editBatchMode,
        }),
      );
      leave();
    }
  };
  const steadyChoose = useSteady(choose);
  const edit = ({ personId }: PickerRow) =>
    tool().push('ModifySupplierFormPage', { tag: 'EditSupplier', personId, routeSaleType: selected });

  const newcomer = {
    tag: 'NewBatchAddSupplier' as const,
    routeSaleType: selected,
    // As if his row had been tapped.
    onAdded: steadyChoose,
  };
  const requestContacts = useContactsRequest(navigation, { titleName: '导入货主', guidesAtOnce: true });
  const addFromContacts = () => requestContacts(() => tool().push('AddContact', newcomer));

  const steadyEdit = useSteady(edit);
  const offersEdit = canEdit && !editBatchMode && !isForPutStock;
  const renderItem = useCallback(
    ({ item }: { item: PickerRow }) => (
      <SupplierPickerRow row={item} choose={steadyChoose} edit={offersEdit ? steadyEdit : undefined} />
    ),
    [steadyChoose, steadyEdit, offersEdit],
  );
  const emptyView = refusal ? (
    <RefusalNotice refusal={refusal} load={load} />
  ) : (
    <EmptyPage desc="您还未添加任何货主" />
  );
  return (
    <PageContainer
      title="选择货主"
      showBottomLine
      leftItem={{ layout: 'back' }}
      rightItem={
        canAdd
          ? {
              customContent: (
                <NewContactMenu
                  title="添加新货主"
                  add={() => tool().push('ModifySupplierFormPage', newcomer)}
                  addFromContacts={addFromContacts}
                />
              ),
            }
          : null
      }
    >
      {!editBatchMode && (
        <PickerHeader
          isForBatch={isForBatch}
          tab={hasTabs ? { selected, select: setSelected } : undefined}
          chips={chips}
          condition={condition}
          search={setCondition}
          fill={fill}
        />
      )}
      <AutoLoadFlatList
        data={shown}
        renderItem={renderItem}
        keyExtractor={rowKey}
        ListEmptyComponent={isLoading ? null : emptyView}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </PageContainer>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 }, content: { flexGrow: 1 } });
