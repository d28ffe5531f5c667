import { useEffect, useMemo, useState } from 'react';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import { appContext } from '@/core/context/appContext';
import type { CallerProps } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { preparePinyin } from '@/core/pinyin';
import { useAppDispatch } from '@/core/store/hooks';
import { useLoad } from '@/core/useLoad';
import { getRelevancyList } from '../actions/subBuyers';
import type { BuyerCategory } from '../state';
import type { BindBuyerPhoneParams, ModifyBuyerParams, NewBuyerParams } from './AddBuyerFormParams';
import { BuyerForm, type BuyerFormProps } from './BuyerForm';
import { readBuyerInfo, readBuyerRecord, readCategory } from './SavedBuyer';
import { useBuyerCategory } from './useBuyerCategory';

/** The one form for buyers: new ones, changes, and the phone of a buyer who has bound the mini program. */
export function AddBuyerFormPage({ navigation, route: { params } }: ScreenProps<'AddBuyerFormPage'>) {
  switch (params.tag) {
    case 'modifyBuyer':
      return <ModifiedBuyer navigation={navigation} params={params} />;
    case 'bindBuyerPhone':
      return <BoundBuyer navigation={navigation} params={params} />;
    default:
      return <NewBuyer navigation={navigation} params={params} />;
  }
}

interface Opening<Params> extends Pick<CallerProps, 'navigation'> {
  params: Params;
}

function NewBuyer({ navigation, params: { buyerInfo = {}, ...caller } }: Opening<NewBuyerParams>) {
  const { name, phone, plateNumber } = buyerInfo;
  return (
    <OpenForm
      navigation={navigation}
      formName="AddBuyer"
      canEditName
      firstField="buyerName"
      newValues={{ buyerName: name, buyerPhone: phone, plateNumber }}
      firstCategory={readCategory(buyerInfo)}
      askingPage={caller.tag === 'addBuyer' ? undefined : caller}
    />
  );
}

const firstFields = { 1: 'creditAlarm', 2: 'creditRemindTime' } as const;

function ModifiedBuyer({ navigation, params }: Opening<ModifyBuyerParams>) {
  const { tag, buyerInfo, alarmFlag, canEditBuyer = false } = params;
  const [saved] = useState(() => readBuyerInfo(buyerInfo));
  return (
    <OpenForm
      navigation={navigation}
      formName={`${tag}${appContext.personId}`}
      saved={saved}
      canEditName={canEditBuyer}
      firstField={alarmFlag ? firstFields[alarmFlag] : 'buyerName'}
      firstCategory={saved.category}
    />
  );
}

function BoundBuyer({ navigation, params: { tag, buyerInfo } }: Opening<BindBuyerPhoneParams>) {
  const { data, refusal, load } = useLoad(() => apiService.fetchBuyerInfo(buyerInfo.buyerId ?? 0));
  const saved = useMemo(() => data && readBuyerRecord(data), [data]);
  if (!saved) {
    return (
      <PageContainer
        title="修改买家"
        showBottomLine
        ItemsColor={color.text_green}
        leftItem={{ layout: 'back' }}
        loading={data === undefined && !refusal}
      >
        {refusal ? <RefusalNotice refusal={refusal} load={load} /> : <EmptyPage />}
      </PageContainer>
    );
  }
  return (
    <OpenForm
      navigation={navigation}
      formName={`${tag}${appContext.personId}`}
      saved={saved}
      canEditName={false}
      firstCategory={saved.category}
    />
  );
}

type LoadedByForm = 'category' | 'setCategory' | 'buyerNames' | 'loadBuyerNames' | 'dispatch';

interface OpenFormProps extends Omit<BuyerFormProps, LoadedByForm> {
  firstCategory?: BuyerCategory;
}

function OpenForm({ firstCategory, saved, ...form }: OpenFormProps) {
  const dispatch = useAppDispatch();
  const [category, setCategory] = useBuyerCategory(firstCategory);
  const { data, load } = useLoad(() => apiService.getAllCustomerName());
  const buyerNames = useMemo(() => (data ?? []).filter((name) => name != null), [data]);
  const buyerId = saved?.buyerId;
  useEffect(() => {
    void preparePinyin();
    if (buyerId) void dispatch(getRelevancyList({ buyerUid: buyerId }));
  }, [dispatch, buyerId]);
  return (
    <BuyerForm
      {...form}
      saved={saved}
      category={category}
      setCategory={setCategory}
      buyerNames={buyerNames}
      loadBuyerNames={load}
      dispatch={dispatch}
    />
  );
}
